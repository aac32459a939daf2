import { Button, Figure, handler, ref, Sprite } from '#engine';
import { PageHomeNewTreasureBox } from '#script/home/map/pieces/PageHomeNewTreasureBox';

export default (
  <node name="PageHomeNewTreasureBox" width={170} height={170}>
    <PageHomeNewTreasureBox img={ref('img', Sprite)} ske={ref('ske', Figure)} />
    <Button handlers={[handler('/', PageHomeNewTreasureBox, 'onClick')]} />
    <sprite name="img" picture="Texture/PageHomeNewDecoration/img_box_locked" y={22} scale={0.86} />
    <figure name="ske" source="Figures/treasureBox" y={22} active={false} />
  </node>
);
