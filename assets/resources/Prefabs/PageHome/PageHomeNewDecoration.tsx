import { ref, Sprite } from '#engine';
import { PageHomeNewDecoration } from '#script/home/map/pieces/PageHomeNewDecoration';

export default (
  <node name="PageHomeNewDecoration">
    <PageHomeNewDecoration sprDecoration={ref('sprDecoration', Sprite)} moving={ref('moving', Sprite)} />
    <sprite name="sprDecoration" />
    <sprite name="moving" />
  </node>
);
