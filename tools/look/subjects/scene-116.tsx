import { Stage, tablet } from '../stage.tsx';

const scale = tablet ? 0.72 : 1;
const TRAY = tablet ? 262 : 420;
const LAND = { width: 208, height: 540 };

const place = (i: number) => ({ x: i < 5 ? -45 : 45, y: (2 - (i % 5)) * 98 - 30, scale: 0.86 });
/** Two in a row, as on an option. */
const grouped = (i: number, count: number) => {
  const rows = Math.ceil(count / 2);
  return { x: count === 1 ? 0 : (i % 2 ? 1 : -1) * 50, y: ((rows - 1) / 2 - Math.floor(i / 2)) * 96 - 40 };
};

function Herd({ name, count, animation = 'loop_2' }: { name: string; count: number; animation?: string }) {
  return (
    <>
      {Array.from({ length: count }, (_, i) => (
        <figure source={`Figures/npc_${name}`} animation={animation} {...place(i)} />
      ))}
    </>
  );
}

/** Two and how many make five? The child drags a herd onto the free land. */
export default (
  <Stage
    title={'再来几只，\n一共是5只？'}
    done={2}
    all={5}
    ground={0.93}
    land="Texture/scene-farm/land"
    line={tablet ? 330 : 300}
    tray={TRAY}
    cards={[
      { name: 'chick', count: 1 },
      { name: 'cow', count: 3 },
      { name: 'pig', count: 4 },
    ].map(({ name, count }, i) => (
      <sprite
        picture="Texture/art/card"
        width={222}
        height={TRAY - (tablet ? 46 : 84)}
        x={(i - 1) * 240}
        y={4}
      >
        <node scale={tablet ? 0.84 : 0.94} y={6}>
          {Array.from({ length: count }, (_, k) => (
            <figure source={`Figures/npc_${name}`} animation="loop_2" {...grouped(k, count)} />
          ))}
        </node>
      </sprite>
    ))}
  >
    <node y={tablet ? -222 : -372} scale={scale}>
      <sprite picture="Texture/herd/plot" {...LAND} x={-262}>
        <Herd name="chick" count={2} />
      </sprite>
      <label text="+" size={96} color="#f0872a" x={-131} y={8} outlineWidth={8} outlineColor="#ffffff" />
      <sprite picture="Texture/herd/plot-next" {...LAND}>
        <label text="?" size={150} color="#5fb9e3" />
      </sprite>
      <label text="=" size={96} color="#f0872a" x={131} y={8} outlineWidth={8} outlineColor="#ffffff" />
      <sprite picture="Texture/herd/plot" {...LAND} x={262}>
        <Herd name="pig" count={5} />
      </sprite>
    </node>
  </Stage>
);
