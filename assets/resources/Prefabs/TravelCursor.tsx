import { Figure, ref } from '#engine';
import { TravelCursor } from '#script/home/map/pieces/TravelCursor';

export default (
  <node name="TravelCursor" scale={0.74}>
    <TravelCursor ske={ref('ske', Figure)} />
    <sprite picture="Texture/PageHomeNewDecoration/light" scale={1.35} y={32} opacity={215} />
    <figure name="ske" source="Figures/travelCursor" animation="play" y={-70} />
  </node>
);
