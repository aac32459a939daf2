/*
 * Turns questions of written arithmetic into a formula with a field of squares, or into a division
 * with gaps. The makers take the numbers out of the topic, and sum, product and quotient work out
 * the result anew instead of reading the answer. The size of the field follows from the length of
 * the numbers where it is not fixed, and the way to the result comes from the helpers for columns.
 */
import { evaluate } from '#curriculum/checkers/reading';
import type { Question } from '#curriculum/question';
import { squares } from '../paper/counting.ts';
import { given, missed, writtenDivision } from '../paper/division.ts';
import {
  addedInColumns,
  dividedInColumns,
  multipliedInColumns,
  takenInColumns,
  withPointsBelow,
} from './columns.ts';
import { asked, type Exercise, type Forms, forTypes, numbersOf } from './form.ts';

/** A formula with a field of squares, where it is written down in columns. */
const inSquares = (
  formula: string,
  answer: string,
  columns: number,
  rows: number,
  thought?: string,
): Exercise => ({
  ...asked(formula, answer),
  room: squares(columns, rows),
  thought,
});

const digits = (formula: string) => Math.max(...formula.match(/\d+/g)!.map((n) => n.length));

function sum({ topic }: Question): Exercise {
  // Anything from the equals sign on is dropped and "=?" put back, so the result is always what is
  // asked for.
  const formula = topic.split('=')[0]!;
  const [a = 0, b = 0] = numbersOf(formula);
  const thought = formula.includes('+') ? addedInColumns(a, b) : takenInColumns(a, b);
  return inSquares(`${formula}=?`, `${evaluate(formula)}`, digits(formula) + 2, 4, thought);
}

const product = ({ topic }: Question): Exercise => {
  const formula = topic.split('=')[0]!;
  const [a = 0, b = 0] = numbersOf(formula);
  const result = evaluate(formula);
  const thought = multipliedInColumns(a, b);
  // A second factor above 9 needs a line for each of its digits and one for their sum, hence more
  // rows. 24*13=312 gets 4 columns and 6 rows.
  return inSquares(`${formula}=?`, `${result}`, `${result}`.length + 1, b > 9 ? 6 : 4, thought);
};

function quotient({ topic }: Question): Exercise {
  const [a = 0, b = 0] = numbersOf(topic);
  const [result, rest] = [Math.floor(a / b), a % b];
  // In the order inSquares takes them: columns, rows, thought. Each digit of the quotient needs
  // two rows, for its product and for what is left. 43/8 gives 5, so 4 columns and 4 rows.
  const more = [`${a}`.length + 2, 2 * `${result}`.length + 2, dividedInColumns(a, b)] as const;
  return rest > 0
    ? inSquares(`${a}/${b}=?……?`, `${result},${rest}`, ...more)
    : inSquares(`${a}/${b}=?`, `${result}`, ...more);
}

/** "43/8=?,3,5": the numbers behind tell what is missing, 2 the quotient, 3 and 4 the product, 5 the remainder. */
function gaps({ topic }: Question): Exercise {
  const [dividend = 0, divisor = 1, ...missing] = numbersOf(topic);
  // One listed place is enough to hide the whole number. For "43/8=?,3,5" the quotient 5 is shown,
  // while the product 40 and the remainder 3 are to be filled in.
  const part = (number: number, ...places: number[]) =>
    places.some((place) => missing.includes(place)) ? missed(number) : given(number);
  const [result, rest] = [Math.floor(dividend / divisor), dividend % divisor];
  return {
    picture: writtenDivision({
      dividend,
      divisor,
      quotient: part(result, 2),
      product: part(result * divisor, 3, 4),
      remainder: part(rest, 5),
    }),
    lines: [],
    solved: `${dividend}/${divisor}=${result}${rest > 0 ? `……${rest}` : ''}`,
  };
}

/** "41-19=?-12=?": the first result goes on. */
const chain = ({ topic, answer }: Question): Exercise =>
  inSquares(`${topic.replace('=?', '')}`, answer.split(',').at(-1)!, digits(topic) + 2, 7);

const title = '列竖式计算。';

/** Written arithmetic. */
export const written: Forms = {
  ...forTypes([24, 26], { title, make: sum }),
  27: {
    title,
    // Here the answer is used as it is given, and the field has a fixed size.
    make: ({ topic, answer }) =>
      inSquares(topic, answer, 6, 4, withPointsBelow(topic.split('=')[0]!, answer)),
  },
  28: { title, make: chain },
  ...forTypes([50, 51], { title, make: product }),
  ...forTypes([40, 52], { title, make: quotient }),
  48: { title: '想一想，把竖式填完整。', make: gaps },
};
