import { type Animation, figure, keys, type Motion, once, type Part } from '#engine/figures/art';

/** Height between two clouds of the same side, and how many it takes to cover the longest phone. */
const STEP = 235;
const ROWS = 8;
/** When the clouds have closed, when they open again, and by how much each comes after the one before. */
const CLOSED = 0.85;
const OPEN = 1.1;
const LATER = 0.035;
const LENGTH = 2.1;
/** So that the closed clouds don't look like tiles. */
const SHIFTS = [0, 34, -26, 12, -38, 26, -8];
const SIZES = [1.12, 0.98, 1.2, 1.04, 1.16];

interface Cloud {
  part: Part<never>;
  move: Motion;
}

/** Comes in from its side past its place, hangs there and leaves the same way. */
function cloud(row: number, side: -1 | 1): Cloud {
  const order = row * 2 + (side > 0 ? 1 : 0);
  const size = SIZES[order % SIZES.length]!;
  const big = (row + (side > 0 ? 1 : 0)) % 2 === 0;
  const late = LATER * ((order * 5) % ROWS);
  const outside = 820 * side;
  return {
    part: {
      picture: big ? 'Texture/clouds/bank-1' : 'Texture/clouds/bank-2',
      x: side * (big ? 185 : 215),
      y: (order / 2 - (ROWS - 1) / 2) * STEP + SHIFTS[order % SHIFTS.length]!,
      scaleX: side * size,
      scaleY: size,
    },
    move: keys({
      x: [
        [late, outside],
        [late + 0.52, -16 * side, 'cubicOut'],
        [CLOSED + 0.05, 0],
        [OPEN + late, -14 * side],
        [OPEN + late + 0.7, outside, 'cubicIn'],
      ],
      scale: [
        [late, 0.8],
        [late + 0.45, 1.06, 'sineOut'],
        [CLOSED, 1],
      ],
    }),
  };
}

const clouds = Array.from({ length: ROWS * 2 }, (_, i) => cloud(i >> 1, i % 2 ? 1 : -1));
const names = clouds.map((_, i) => `cloud${i + 1}`);

const animation: Animation<string> = once(
  LENGTH,
  {
    sheet: keys({
      opacity: [
        [0.3, 0],
        [0.75, 1],
        [OPEN + 0.1, 1],
        [OPEN + 0.55, 0],
      ],
    }),
    ...Object.fromEntries(clouds.map(({ move }, i) => [names[i], move])),
  },
  { qiehuan: CLOSED },
);

/** Clouds close over the whole screen and open again; at "qiehuan" nothing below them is seen. */
export default figure({
  parts: {
    sheet: { picture: 'Texture/clouds/sheet', scaleX: 60, scaleY: 120 } as Part<string>,
    ...Object.fromEntries(clouds.map(({ part }, i) => [names[i], part])),
  },
  animations: { animation },
  awaited: { animation: ['qiehuan'] },
});
