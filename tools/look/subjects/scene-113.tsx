import { height, Stage, tablet } from '../stage.tsx';

const scale = tablet ? 0.67 : Math.min(1.06, (height - 322) / 1220);
const ROW = 104;
const herds = [
  { name: 'pig', count: 6, x: -188 },
  { name: 'chick', count: 8, x: 188 },
];

/** Which herd is larger? Lines tie the animals into pairs. */
export default (
  <Stage
    title={'哪边的\n动物多？'}
    done={0}
    all={5}
    ground={0.93}
    land="Texture/scene-farm/land"
    line={tablet ? 330 : 300}
  >
    <node y={tablet ? -350 : -575 * scale} scale={scale}>
      {herds.map(({ x }) => (
        <figure source="Figures/herd_frame_1" animation="loop" x={x * (tablet ? 1.12 : 1)} />
      ))}
      {Array.from({ length: 6 }, (_, i) => (
        <figure source="Figures/effect_line" animation="loop" y={(4.5 - i) * ROW} />
      ))}
      {herds.flatMap(({ name, count, x }) =>
        Array.from({ length: count }, (_, i) => (
          <figure
            source={`Figures/npc_${name}`}
            animation="loop_2"
            x={x * (tablet ? 1.12 : 1)}
            y={(4.5 - i) * ROW - 40}
          />
        )),
      )}
    </node>
  </Stage>
);
