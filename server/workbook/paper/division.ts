import { beside, type Drawing, INK, moved, shape, together, words } from './drawing.ts';
import { blank } from './formula.ts';

const SIZE = 17.5;
/** Where the rows end. Frames keep clear of the lines between them, for the reader of photographs. */
const ENDS = [34.5, 58.5, 93, 127.5] as const;
/** From the right edge of a number to that of a frame below it. */
const EDGE = 10;
const WIDTH = 56;

interface Rows {
  dividend: number;
  divisor: number;
  quotient: Drawing;
  product: Drawing;
  remainder: Drawing;
}

export const given = (number: number) => words(`${number}`, SIZE);
export const missed = (number: number) => blank([`${number}`]);

/** As it is written at school: the quotient above, what is taken away and what remains below. */
export function writtenDivision({ dividend, divisor, quotient, product, remainder }: Rows): Drawing {
  const rows = [quotient, given(dividend), product, remainder].map((drawing, i) => {
    const middle = ((ENDS[i - 1] ?? 0) + ENDS[i]!) / 2;
    const x = WIDTH - drawing.width - (drawing.blanks ? 0 : EDGE);
    return moved(drawing, x, middle - drawing.height / 2);
  });
  const [top, low, line, end] = ENDS;
  const bracket = `M1 ${top}Q7 ${(top + low) / 2} 0 ${low}`;
  const lines = shape(0, 0, `M1 ${top}H${WIDTH + 4}${bracket}M1 ${line}H${WIDTH + 4}`, {
    stroke: INK,
    thick: 0.9,
  });
  const by = given(divisor);
  return beside(
    [
      together(by.width, end, [moved(by, 0, (top + low - by.height) / 2)]),
      together(WIDTH + 4, end, [...rows, lines]),
    ],
    4,
  );
}
