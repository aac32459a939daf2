import { expect, test } from 'vitest';
import { fonts } from './fonts.ts';

test.each([
  // Measured by a browser's canvas with these fonts.
  ['12+7=19', 336],
  ['算一算，填上', 552],
  ['Abc g', 257],
  ['3×4÷6', 258.8],
  ['小明得了5颗', 510.1],
])('"%s" is as wide without a browser as with one', (line, width) => {
  expect(fonts.widthOf(line, 100)).toBeCloseTo(width, 0);
});
