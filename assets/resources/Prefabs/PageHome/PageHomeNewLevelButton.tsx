import { Button, Figure, handler, ref, Sprite } from '#engine';
import { PageHomeNewLevelButton } from '#script/home/map/pieces/PageHomeNewLevelButton';
import { Pulse } from '#script/home/map/pieces/Pulse';
import { JumpLevelTip } from '#script/home/skip/JumpLevelTip';
import tip from '../JumpTip.tsx';

const DECORATION = 'Texture/PageHomeNewDecoration/';

export default (
  <node name="PageHomeNewLevelButton" width={168} height={170}>
    <PageHomeNewLevelButton
      img={ref('img', Sprite)}
      skeLevel={ref('skeLevel', Figure)}
      halo={ref('halo')}
      tip={ref('tip/JumpTip', JumpLevelTip)}
    />
    <Button handlers={[handler('/', PageHomeNewLevelButton, 'onClick')]} />
    <node name="halo" active={false}>
      <sprite picture={`${DECORATION}halo`} y={-4} scale={1.1} />
      <sprite picture={`${DECORATION}ring`} y={-6}>
        <Pulse />
      </sprite>
    </node>
    <sprite name="img" picture={`${DECORATION}img_travel_locked`} />
    <figure name="skeLevel" source="Figures/levelPlate" active={false} />
    <node name="tip" y={98}>
      {tip}
    </node>
  </node>
);
