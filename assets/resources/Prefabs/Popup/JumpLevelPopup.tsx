import { handler, Label, ref } from '#engine';
import { JumpLevelPopup } from '#script/home/skip/JumpLevelPopup';
import { CreamButton, GreenButton } from '../pieces/buttons.tsx';
import { Panel, Shade, Speaker } from '../pieces/panels.tsx';
import { PopupBody } from '../pieces/popups.tsx';

export default (
  <node name="JumpLevelPopup" width={768} height={1663}>
    <JumpLevelPopup msg={ref('fit/Body/content/msg', Label)} />
    <Shade />
    <PopupBody>
      <Panel name="content" height={560}>
        <Speaker picture="Texture/dialog/mung-happy" />
        <label name="title" text="即将挑战" size={44} color="#9b8672" y={130} />
        <label name="msg" size={56} width={540} height={80} shrink y={50} />
        <label name="tip" text="不要掉以轻心哦！" size={40} y={-40} />
        <CreamButton name="Btn_Close" text="放弃" width={240} x={-140} y={-165} />
        <GreenButton
          name="btn_positive"
          text="开始挑战"
          width={260}
          x={140}
          y={-165}
          handlers={[handler('/', JumpLevelPopup, 'OnClickStartChallenge')]}
        />
      </Panel>
    </PopupBody>
  </node>
);
