import type { Children, NodeProps } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { INK } from '../../assets/resources/Prefabs/pieces/question/cells.tsx';
import { Bar } from './blocks.tsx';
import { Bowl, places } from './bowlsAndRods.tsx';
import { FOUND } from './cover.tsx';
import { upTo } from './moves.ts';

const MIDDLE = { x: 0, y: 0 };
/** Opacity of what was taken away. */
export const GONE = 95;

interface BeanProps extends NodeProps {
  does?: 'joy' | 'listen' | 'point' | 'talk' | 'wave';
  /** In the hand that it raises. */
  holds?: PicturePath;
  children?: Children;
}

/** Takes part in what happens. */
export function Bean({ holds, does = holds ? 'wave' : 'point', children, ...place }: BeanProps) {
  return (
    <node x={-280} y={-194} scale={0.88} {...place}>
      <figure source="Figures/mascot" animation={does} />
      {holds && <sprite picture={holds} width={70} height={70} x={112} y={202} />}
      {children}
    </node>
  );
}

/** What it says or thinks, beside it. */
export function Says({ children, ...place }: NodeProps & { children: Children }) {
  return (
    <sprite picture="Texture/art/bubble" x={24} y={-60} width={370} height={160} {...place}>
      {children}
    </sprite>
  );
}

interface ThingsProps extends NodeProps {
  of: PicturePath;
  count: number;
  perRow?: number;
  size?: number;
  /** From one to the next. */
  step?: number;
}

/** So many of a kind, in rows around the middle. */
export function Things({ of, count, perRow = count, size = 60, step = size + 6, ...place }: ThingsProps) {
  return (
    <node {...place}>
      {places(count, perRow, MIDDLE, { x: step, y: step }).map((at) => (
        <sprite picture={of} width={size} height={size} {...at} />
      ))}
    </node>
  );
}

/** The same in a bowl. */
export function BowlOf({ width, height, ...things }: ThingsProps & { width: number; height: number }) {
  const { x, y, ...inside } = things;
  return (
    <node x={x} y={y}>
      <Bowl width={width} height={height} />
      <Things y={3} {...inside} />
    </node>
  );
}

/** A box of ten with fruit, of which the last are gone. */
export function TenBox({ apples, pears = 0, gone = 0 }: { apples: number; pears?: number; gone?: number }) {
  const count = apples + pears;
  return (
    <node x={18} y={-104}>
      {places(10, 5, MIDDLE, { x: 77, y: 77 }).map((at, i) => (
        <sprite picture="Texture/art/slot-gold" width={75} height={75} {...at}>
          {i < count && (
            <sprite
              picture={`Texture/fruit/${i < apples ? 'apple' : 'pear'}`}
              width={62}
              height={62}
              opacity={i < count - gone ? 255 : GONE}
            />
          )}
        </sprite>
      ))}
    </node>
  );
}

/** Of blocks, to their pictures. */
const SCALE = 0.64;

type BlocksProps = Parameters<typeof Bar>[0] & { count: number };

/** Height of a line of blocks: tens lie below each other, and ones below them. */
export const lineOf = (nth: number) => 61 - nth * 43;

/** Tens, from this line on. */
export function Tens({ count, colour, line = 0 }: BlocksProps & { line?: number }) {
  return (
    <node x={26}>
      {upTo(count).map((i) => (
        <Bar colour={colour} scale={SCALE} y={lineOf(line + i)} />
      ))}
    </node>
  );
}

/** Ones around this place; ten in a row without a gap look like a ten. */
export function Ones({
  count,
  colour = 'gold',
  perRow = 2,
  gap = 0,
  ...place
}: BlocksProps & { perRow?: number; gap?: number }) {
  const step = 50 * SCALE + gap;
  return (
    <Things
      of={`Texture/art/cube-${colour}`}
      count={count}
      perRow={perRow}
      size={60 * SCALE}
      step={step}
      {...place}
    />
  );
}

/** Distance of columns, and the height of all lines together. */
const [COLUMN, LINES] = [74, 348];

/** A calculation in columns on paper, with a rule above its last line; lines that are worked out are green. */
export function Written({
  lines,
  found = [lines.length - 1],
  children,
}: {
  lines: readonly string[];
  found?: readonly number[];
  children?: Children;
}) {
  const step = LINES / lines.length;
  const height = (line: number) => ((lines.length - 1) / 2 - line) * step;
  const ink = (letter: string) => (/\d/.test(letter) ? INK.given : INK.sign);
  return (
    <node x={12}>
      <sprite picture="Texture/ui/panel" width={316} height={396} />
      {lines.flatMap((text, line) =>
        [...text].map((letter, i) => (
          <label
            text={letter}
            size={step * 0.5 + 42}
            color={found.includes(line) ? FOUND : ink(letter)}
            x={(i - 1) * COLUMN}
            y={height(line)}
          />
        )),
      )}
      <sprite picture="Texture/art/rule" width={236} height={9} y={height(lines.length - 1.5)} />
      {children}
    </node>
  );
}
