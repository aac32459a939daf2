import { Figure, ref } from '#engine';
import { Fireball } from '#script/battle/king/Fireball';

export default (
  <node name="PVPFireball">
    <Fireball spine_huiqui={ref('spine_huiqui', Figure)} spine_bao={ref('spine_bao', Figure)} />
    <figure name="spine_huiqui" source="Figures/fireball" animation="fly" />
    <figure name="spine_bao" source="Figures/fireballHit" active={false} />
  </node>
);
