import { Label, ref, Sprite } from '#engine';
import { PageHomeNewUnitBoard } from '#script/home/map/pieces/PageHomeNewUnitBoard';

export default (
  <node name="UnitBoard">
    <PageHomeNewUnitBoard plank={ref('Plank', Sprite)} label={ref('Label', Label)} />
    <sprite name="Plank" picture="Texture/home/unit-board" />
    <label name="Label" size={34} wrap={190} y={4} color="#6b3d18" />
  </node>
);
