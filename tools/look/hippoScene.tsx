import { Socket } from '#engine';
import { height, Stage, tablet } from './stage.tsx';

const SPOTS = [
  [-59, 179],
  [68, 155],
  [-50, 12],
  [-11, 107],
  [75, 33],
  [13, -62],
  [-64, -107],
  [61, -128],
  [38, -216],
  [-49, -188],
] as const;

interface Props {
  left: number;
  right: number;
  title: string;
  skin?: string;
  /** The child gives a number, not a sign. */
  numbers?: boolean;
}

function Fruits({ count, suit, grid }: { count: number; suit: string; grid?: boolean }) {
  return (
    <>
      {Array.from({ length: count }, (_, i) => {
        const [x, y] = grid
          ? [(i % 2) * 96 - 48, 150 - Math.floor(i / 2) * 96]
          : SPOTS[[0, 6, 4, 8, 2, 9, 1, 5, 3, 7][i]!]!;
        return <figure source="Figures/npc_fruit" skin={suit} animation="loop_0" x={x} y={y} />;
      })}
    </>
  );
}

function Leaf({
  text,
  size = 100,
  ...place
}: {
  text: string;
  size?: number;
  x: number;
  y: number;
  scale?: number;
}) {
  return (
    <node {...place}>
      <figure source="Figures/npc_leaf" skin="ripple" animation="loop" />
      <figure source="Figures/npc_leaf" animation="loop" />
      <label text={text} size={size} color="#5b3a1e" y={/\d|\?/.test(text) ? 0 : 12} />
    </node>
  );
}

export function hippoScene({ left, right, title, skin = 'shui', numbers = false }: Props) {
  const fruit = skin === 'shui';
  const scale = tablet ? 0.56 : Math.min(1, (height - 322) / 1341);
  const cards = numbers ? Array.from({ length: 10 }, (_, i) => `${i + 1}`) : ['>', '=', '<'];
  return (
    <Stage
      title={title}
      done={1}
      all={5}
      ground={tablet ? 0.71 : 0.708}
      land="Texture/scene-pond/land"
      line={470}
    >
      <figure source="Figures/mpc_monster" animation={numbers ? 'loop_2' : 'loop_2_2'} scale={scale}>
        {[left, right].map((count, side) => (
          <node>
            <Socket part={`npc_frame_${side + 1}`} />
            <figure source="Figures/npc_frame_1" skin={skin} animation="loop" />
            {!fruit && <label text={`${count}`} size={104} color="#5b3a1e" y={-20} />}
          </node>
        ))}
        <node>
          <Socket part="fruit_all" />
          {fruit &&
            [left, right].map((count, side) => (
              <node x={side ? 232 : -232} y={numbers ? 40 : 0}>
                <Fruits count={count} suit={side ? 'suit_4' : 'suit_1'} grid={numbers} />
              </node>
            ))}
          {numbers ? (
            <>
              <label text=">" size={120} color="#f0872a" y={14} />
              <sprite picture="Texture/art/a-next" x={-232} y={-208} scale={0.8}>
                <label text="?" size={84} color="#5fb9e3" />
              </sprite>
              <label text={`${right}`} size={104} color="#5b3a1e" x={232} y={-208} />
            </>
          ) : (
            <sprite picture="Texture/art/a-next" y={0}>
              <label text="?" size={84} color="#5fb9e3" />
            </sprite>
          )}
        </node>
      </figure>
      {cards.map((text, i) =>
        numbers ? (
          <Leaf
            text={text}
            size={116}
            x={((i % 5) - 2) * 148}
            y={(tablet ? -402 : -712 * scale) - Math.floor(i / 5) * (tablet ? 98 : 130 * scale)}
            scale={tablet ? 0.52 : 0.58}
          />
        ) : (
          <Leaf
            text={text}
            size={130}
            x={(i - 1) * 250}
            y={tablet ? -452 : -790 * scale}
            scale={tablet ? 0.82 : 0.98}
          />
        ),
      )}
    </Stage>
  );
}
