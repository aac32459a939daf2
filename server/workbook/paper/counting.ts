import {
  below,
  beside,
  type Drawing,
  disc,
  INK,
  inRows,
  LINE,
  moved,
  PALE,
  QUIET,
  shape,
  together,
  words,
} from './drawing.ts';
import { roundedBox } from './formula.ts';
import { type Thing, thing } from './things.ts';

const onto = (base: Drawing, ...more: Drawing[]) => together(base.width, base.height, [base, ...more]);

/** In the middle of a rounded box. */
export function boxed(inside: Drawing, width: number, height: number, colour = LINE): Drawing {
  const box = shape(width, height, roundedBox(width, height, 6), {
    stroke: colour,
    thick: 0.8,
    fill: '#ffffff',
  });
  return onto(box, moved(inside, (width - inside.width) / 2, (height - inside.height) / 2));
}

/** Rows of a few, so that they can be counted at a glance. */
export function group(count: number, name: Thing, size: number, perRow = 5): Drawing {
  const all = Array.from({ length: count }, () => thing(name, size));
  return inRows(all, Math.ceil(count / perRow), size * 0.14, 'middle');
}

/** The last ones crossed out: they go away. */
export function leaving(count: number, gone: number, name: Thing, size: number): Drawing {
  const stroke = shape(size, size, `M1 ${size - 1}L${size - 1} 1`, { stroke: INK, thick: 1.3 });
  const all = Array.from({ length: count }, (_, i) =>
    i < count - gone ? thing(name, size) : onto(thing(name, size), stroke),
  );
  return inRows(all, count > 5 ? 2 : 1, size * 0.14);
}

export const array = (rows: number, columns: number, name: Thing, size = 13): Drawing =>
  inRows(
    Array.from({ length: rows * columns }, () => thing(name, size)),
    rows,
    size * 0.2,
  );

/** Bars of ten and single blocks. */
export function blocks(count: number): Drawing {
  const block = 7;
  const bar = shape(
    block,
    10 * block,
    `M0 0H${block}V${10 * block}H0Z${Array.from({ length: 9 }, (_, i) => `M0 ${(i + 1) * block}H${block}`).join('')}`,
    { stroke: INK, thick: 0.7 },
  );
  const single = shape(block, block, `M0 0H${block}V${block}H0Z`, { stroke: INK, thick: 0.7 });
  const tens = beside(
    Array.from({ length: Math.floor(count / 10) }, () => bar),
    4,
  );
  const ones = Array.from({ length: count % 10 }, () => single);
  const columns = [ones.slice(0, 5), ones.slice(5)].filter((column) => column.length > 0);
  return beside(
    [
      tens,
      beside(
        columns.map((column) => below(column, 4)),
        5,
      ),
    ],
    10,
  );
}

/** Beads on the rods of tens and ones. */
export function counter(count: number): Drawing {
  const [high, apart, bead] = [74, 30, 3.3];
  const digits = [Math.floor(count / 10), count % 10];
  const rods = digits.map((_, i) => `M${15 + i * apart} 0V${high}`).join('');
  const beads = digits
    .flatMap((digit, i) =>
      Array.from({ length: digit }, (_, j) => disc(15 + i * apart, high - 3.6 - j * 7.2, bead)),
    )
    .join('');
  const names = digits.map((_, i) => moved(words('十个'[i]!, 10, QUIET), 10 + i * apart, high + 3));
  return onto(
    shape(30 + apart, high + 14, `${rods}M2 ${high}H${28 + apart}`, { stroke: INK, thick: 1.1 }),
    shape(0, 0, beads || 'M0 0', { stroke: INK, fill: '#ffffff', thick: 1 }),
    ...names,
  );
}

/** Boxes of ten: discs that are there, and open ones that come. */
export function tenFrames(there: number, come: number): Drawing {
  const cell = 13;
  const lines = [0, 1, 2].map((i) => `M0 ${i * cell}H${5 * cell}`).join('');
  const columns = [0, 1, 2, 3, 4, 5].map((i) => `M${i * cell} 0V${2 * cell}`).join('');
  const frame = shape(5 * cell, 2 * cell, lines + columns, { stroke: INK, thick: 0.8 });
  const discs = (count: number, fill: string) =>
    shape(
      0,
      0,
      Array.from({ length: count }, (_, i) =>
        disc(((i % 5) + 0.5) * cell, (Math.floor(i / 5) + 0.5) * cell, 4.4),
      ).join('') || 'M0 0',
      { stroke: INK, fill, thick: 0.8 },
    );
  return beside([onto(frame, discs(there, '#8f8a83')), onto(frame, discs(come, '#ffffff'))], 12);
}

/** A stretch of the number line with a jump along it. */
export function numberLine(start: number, jumps: readonly number[], width: number): Drawing {
  const stops = [start];
  for (const jump of jumps) stops.push(stops.at(-1)! + jump);
  const low = Math.max(0, Math.min(...stops) - 1);
  const high = Math.max(...stops) + 1;
  const step = width / (high - low);
  const [top, at] = [20, (n: number) => (n - low) * step];
  const ticks = Array.from({ length: high - low + 1 }, (_, i) => `M${i * step} ${top - 3}V${top + 3}`).join(
    '',
  );
  const arcs = jumps.map((jump, i) => {
    const [from, to] = [at(stops[i]!), at(stops[i]! + jump)];
    const back = to < from ? 1 : -1;
    return `M${from} ${top - 4}Q${(from + to) / 2} ${-2 - (i % 2) * 2} ${to} ${top - 4}M${to} ${top - 4}l${back * 5 - 1} -4.5M${to} ${top - 4}l${back * 1.4} -6`;
  });
  const shown = [low, start, high].filter((n, i, all) => all.indexOf(n) === i);
  return onto(
    shape(width, top + 14, `M0 ${top}H${width}${ticks}`, { stroke: INK, thick: 0.9 }),
    shape(0, 0, arcs.join(''), { stroke: QUIET, thick: 1.1 }),
    ...shown.map((n) => {
      const label = words(`${n}`, 9, QUIET);
      return moved(label, at(n) - label.width / 2, top + 4);
    }),
  );
}

/** Some of the equal parts of a whole, shaded. */
export function parts(taken: number, all: number): Drawing {
  const r = 24;
  const corner = (i: number) => {
    const angle = (i / all) * 2 * Math.PI - Math.PI / 2;
    return `${r + r * Math.cos(angle)} ${r + r * Math.sin(angle)}`;
  };
  const large = taken / all > 0.5 ? 1 : 0;
  const shaded = `M${r} ${r}L${corner(0)}A${r} ${r} 0 ${large} 1 ${corner(taken)}Z`;
  const cuts = Array.from({ length: all }, (_, i) => `M${r} ${r}L${corner(i)}`).join('');
  return onto(
    shape(2 * r, 2 * r, shaded, { fill: PALE }),
    shape(0, 0, disc(r, r, r) + cuts, { stroke: INK, thick: 0.9 }),
  );
}

/** A whole above its two parts. Lines stay clear of the frames. */
export function bond(whole: Drawing, first: Drawing, second: Drawing): Drawing {
  const top = Math.max(whole.height, 26);
  const low = Math.max(first.height, second.height, 26);
  const [gap, branch] = [12, 24];
  const width = first.width + gap + second.width;
  const middle = width / 2;
  const lines = [first.width / 2, first.width + gap + second.width / 2]
    .map((x) => `M${middle + (x - middle) * 0.25} ${top + 5}L${x} ${top + branch - 5}`)
    .join('');
  return together(width, top + branch + low, [
    moved(whole, middle - whole.width / 2, (top - whole.height) / 2),
    shape(0, 0, lines, { stroke: INK, thick: 0.9 }),
    moved(first, 0, top + branch + (low - first.height) / 2),
    moved(second, first.width + gap, top + branch + (low - second.height) / 2),
  ]);
}

/** A field of squares, one for a digit. */
export function squares(columns: number, rows: number): Drawing {
  const cell = 20;
  const [width, height] = [columns * cell, rows * cell];
  const lines = [
    ...Array.from({ length: rows + 1 }, (_, i) => `M0 ${i * cell}H${width}`),
    ...Array.from({ length: columns + 1 }, (_, i) => `M${i * cell} 0V${height}`),
  ];
  return shape(width, height, lines.join(''), { stroke: PALE, thick: 0.5, dash: 1.6 });
}
