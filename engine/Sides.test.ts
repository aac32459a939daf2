/*
 * Runs `spread` on a two-coloured column of several heights: next to the picture both colours stay
 * unmixed, far out they nearly even out.
 */
import { expect, test } from 'vitest';
import { spread } from './Sides.ts';

/** Sky, of which the lower half is a hill, as the graphics card gives it: from below upward. */
const SKY = [135, 213, 255, 255];
const HILL = [116, 200, 80, 255];
const column = (height: number) =>
  Uint8Array.from(Array.from({ length: height }, (_, y) => (y < height / 2 ? HILL : SKY)).flat());

test.each([300, 900, 3000])(
  'beside a picture of %i pixels its colours go on, and grow calm outward',
  (height) => {
    const width = 12;
    const colours = spread(column(height), width);
    const rows = 128;
    const at = (x: number, y: number) => [...colours.subarray(4 * (y * width + x), 4 * (y * width + x + 1))];
    // Four rows off the border between rows 63 and 64: the first column mixes in only one row
    // above and below, so both are still pure.
    const [above, below] = [rows / 2 - 4, rows / 2 + 4];
    for (const y of [0, above]) expect(at(0, y)).toEqual(SKY);
    for (const y of [below, rows - 1]) expect(at(0, y)).toEqual(HILL);
    const blue = (x: number) => at(x, above)[2]! - at(x, below)[2]!;
    // The first column differs by 255 - 80 = 175 in blue, so the last must stay below 35.
    expect(blue(width - 1)).toBeLessThan(blue(0) / 5);
  },
);
