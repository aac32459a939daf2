import { Figure, ref } from '#engine';
import { FireworkView } from '#script/level/fireworks/FireworkView';

/** A rocket with a tail of sparks; what it bursts into is its figure's. */
export function Firework({
  name,
  figure,
  ...sound
}: Pick<FireworkView, 'clip'> & { name: string; figure: `Figures/firework${string}`; volume?: number }) {
  return (
    <node name={name}>
      <FireworkView FireSp={ref('FireSp', Figure)} trail={ref('Trail')} {...sound} />
      <node name="Trail">
        <sprite picture="Texture/effects/spark-gold" scaleX={1.6} scaleY={3.4} anchorY={1} y={20} />
        <sprite picture="Texture/effects/star-gold" scale={1.2} />
      </node>
      <figure name="FireSp" source={figure} />
    </node>
  );
}
