/*
 * Checks questions about a whole and its two parts, drawn as three circles with the whole first.
 * `circlesOf` reads the circles, `ways` finds each filling of the blanks, and `accepts` compares
 * these with the answer. The picture and equation forms first make sure that both halves of the
 * topic show the same numbers.
 */
import type { Question } from '../question.ts';
import { onlyValue } from './formulas.ts';
import { accepts, blanks, type Checker, must, tokens, whole } from './reading.ts';

/** The numbers of the three circles, null for a blank. */
function circlesOf(text: string): (number | null)[] {
  const parts = tokens(text);
  must(parts.length === 5, 'not three circles');
  return [0, 2, 4].map((i) => (parts[i] === '?' ? null : whole(parts[i]!, 0, 99)));
}

/** Every way to fill the blanks so that circle 0 holds what the other two have together. */
function ways(given: readonly (number | null)[], most: number): number[][] {
  const found: number[][] = [];
  // With two blanks neither part may be 0: a whole of 5 gives 1,4 and 2,3 and 3,2 and 4,1.
  const two = given.filter((n) => n === null).length > 1;
  for (let a = two ? 1 : 0; a <= most; a++) {
    for (let b = two ? 1 : 0; a + b <= most; b++) {
      const all = [a + b, a, b];
      if (given.every((n, i) => n === null || n === all[i]))
        found.push(all.filter((_, i) => given[i] === null));
    }
  }
  return found;
}

export function splitNumber({ topic, answer }: Question): void {
  const given = circlesOf(topic);
  const missing = given.filter((n) => n === null).length;
  must(missing === 1 || missing === 2, 'one or two blanks');
  // A whole of 11 would allow 1,10 beside 2,9, and `accepts` wants readings of one length.
  must(missing === 1 || (given[0] !== null && given[0]! <= 10), 'a part could have two digits');
  accepts(answer, ways(given, 99));
}

/** `whole`: which group of pictures lies in one long row. */
export const splitPictures =
  (whole: 0 | 2): Checker =>
  ({ topic, answer }) => {
    const [shown = '', counted = '', ...more] = topic.split(',');
    const given = circlesOf(shown);
    const groups = circlesOf(counted);
    // Moves the group in the long row to the front, where the circles have their whole.
    groups.unshift(...groups.splice(whole, 1));
    must(more.length === 0 && String(given) === String(groups), 'pictures and circles differ');
    must(blanks(shown) === 1 && blanks(counted) === 1, 'not one blank');
    accepts(answer, ways(given, 10));
  };

export function besideEquation({ topic, answer }: Question): void {
  const [asked = '', diagram = ''] = topic.split(',');
  const [all = 0, first = 0, second = 0] = circlesOf(diagram).map(Number);
  must(all === first + second, 'the parts are not the whole');
  onlyValue(asked, whole(answer, 0, 99));
  // The equation may name the numbers in another order, as 8-3=5 does for 3+5, so both lists are
  // sorted before they are compared.
  const numbers = asked.replace('?', answer).match(/\d+/g)!.map(Number);
  must(
    String(numbers.sort((a, b) => a - b)) === String([all, first, second].sort((a, b) => a - b)),
    'others',
  );
}
