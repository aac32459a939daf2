import { Button, handler } from '#engine';
import { JumpLevelTip } from '#script/home/skip/JumpLevelTip';

export default (
  <node name="JumpTip" width={110} height={90}>
    <JumpLevelTip />
    <Button handlers={[handler('.', JumpLevelTip, 'onClickBtn')]} />
    <sprite name="Bg" picture="Texture/home/jump-tip" />
  </node>
);
