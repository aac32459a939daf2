import { Align, type NodeProps } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { dice } from '../../assets/resources/Texture/land.ts';
import { Actor, HORIZON, height, INK, tablet } from './scene.tsx';

export type Kind = 'chick' | 'pig' | 'cow';

/** Hills with a pen in front; `y` is the pen's middle. */
export function Pasture() {
  return (
    <>
      <sprite picture="Texture/backdrop/sky" type="simple">
        <Align left={0} right={0} top={0} bottom={0} />
      </sprite>
      <sprite picture="Texture/farm-land/meadow">
        <Align top={HORIZON - (tablet ? 100 : 76)} />
      </sprite>
    </>
  );
}

/** The animals' boxes. */
const BOX = { chick: 122, pig: 164, cow: 188 };
const TALL = 150;

export interface Stand {
  kind: Kind;
  at: [x: number, y: number];
  size?: number;
}

/**
 * Spots that don't touch, as the pen finds them: at random, with a hundred tries for each. That works as long as the
 * animals fill little more than a third of the pen, so a crowd is drawn smaller. The front fence hides no feet.
 */
export function scatter(kind: Kind, count: number, seed: number, deep = DEEP): Stand[] {
  const roll = dice(seed);
  const [across, down] = [676, deep - 96];
  const size = Math.max(0.56, Math.min(1, Math.sqrt((0.38 * across * down) / (count * BOX[kind] * TALL))));
  const [width, high] = [size * BOX[kind], size * TALL];
  const spots: [number, number][] = [];
  for (let i = 0; i < count; i++)
    for (let tries = 0; tries <= 100; tries++) {
      const spot: [number, number] = [(roll() - 0.5) * (across - width), (roll() - 0.5) * (down - high)];
      const free = spots.every(([x, y]) => Math.abs(x - spot[0]) > width || Math.abs(y - spot[1]) > high);
      if (!free && tries < 100) continue;
      spots.push(spot);
      break;
    }
  return spots.map(([x, y]) => ({ kind, at: [x, y + 24 - high / 2], size }));
}

/** Who stands further down is nearer, and drawn later. */
export function Pen({
  animals,
  width = 700,
  deep = 440,
  running = false,
  ...place
}: NodeProps & { animals: Stand[]; width?: number; deep?: number; running?: boolean }) {
  return (
    <node name="Pen" {...place}>
      <sprite picture="Texture/pen/yard" width={width} height={deep} />
      <sprite picture="Texture/pen/fence" width={width - 90} height={86} y={deep / 2 + 10} />
      {[...animals]
        .sort((a, b) => b.at[1] - a.at[1])
        .map(({ kind, at: [x, y], size = 0.86 }, i) => (
          <Actor
            source={kind}
            animation={running ? 'in' : 'loop'}
            at={(i * 0.71) % (running ? 0.44 : 3)}
            x={x}
            y={y}
            scale={size}
          />
        ))}
      <sprite picture="Texture/pen/fence" width={width - 20} height={92} y={-deep / 2 + 16} />
    </node>
  );
}

/** The board with a kind's picture and the place for its number. */
export function Board({
  kind,
  text = '',
  animation = 'loop',
  ...place
}: NodeProps & { kind: Kind; text?: string; animation?: string }) {
  return (
    <Actor source="answer-board" animation={animation} at={1} part="content" {...place}>
      <node>
        <sprite picture={`Texture/pen/${kind}` as PicturePath} x={-80} y={8} width={140} height={112} />
        <label text=":" size={70} color={INK.sign} x={8} y={12} />
        <sprite picture={text ? 'Texture/art/a-right' : 'Texture/art/a-next'} x={84} y={6} scale={0.86}>
          <label text={text || '?'} size={text ? 92 : 78} color={text ? INK.right : '#5fb9e3'} />
        </sprite>
      </node>
    </Actor>
  );
}

export function Card({ text, ...place }: NodeProps & { text: string }) {
  return (
    <sprite picture="Texture/art/card" name={`Card${text}`} {...place}>
      <label text={text} size={(place.height ?? 100) * 0.66} color={INK.given} y={3} />
    </sprite>
  );
}

/** Taller where the screen is. */
export const DEEP = 440 + Math.max(0, height - 1365) * 0.42;

export const TRAY = tablet ? 218 : 322;

/** One to ten, in two rows; `held` is missing there. */
export function Cards({ held }: { held?: number }) {
  const size = tablet ? { width: 126, height: 84 } : { width: 124, height: 124 };
  const gap = tablet ? 16 : 18;
  return (
    <node y={-height / 2 + TRAY / 2}>
      {Array.from({ length: 10 }, (_, i) =>
        i + 1 === held ? (
          <node />
        ) : (
          <Card
            text={String(i + 1)}
            {...size}
            x={((i % 5) - 2) * (size.width + gap)}
            y={(0.5 - Math.floor(i / 5)) * (size.height + gap + 6)}
          />
        ),
      )}
    </node>
  );
}
