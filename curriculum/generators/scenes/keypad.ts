import { ask, type Bounds, draw, type Formula, formula, generator, rising, write } from '../../arithmetic.ts';
import type { Generator, Question } from '../../question.ts';
import type { Random } from '../../random.ts';
import { blankOf, places, within } from '../screens.ts';

/** First-grade formulas above the keypad. Where `variant` is named: "result" 3+4=?, "part" 3+?=7, absent both. */
export const keypad: Generator[] = [
  /** "8+2-3=": the interim result, then the result. */
  generator(80, { min: 1, max: 20, terms: 3 }, (numbers, random, progress) => {
    const found = formula({ ...within(numbers, 0, 999), terms: 3 }, random, progress);
    return { topic: `${write(found)}=`, answer: `${found.result}` };
  }),

  /** "9?4?2=3": which signs? Answered in codes, 1 for + and 2 for -. `terms` 2-3. */
  generator(81, { min: 1, max: 10, terms: 3 }, (numbers, random, progress) =>
    askSigns({ ...within(numbers, 0, 99), terms: places(numbers, 2, 3) }, random, progress),
  ),

  /** "3,+,?,=,8": the formula in single cells. `variant`. */
  generator(86, { min: 1, max: 10 }, (numbers, random, progress) => {
    const { topic, answer } = askOne(within(numbers, 0, 99), random, progress);
    return { topic: topic.match(/\d+|\D/g)!.join(','), answer };
  }),

  /** "3+?=7": with as many counting sticks as the largest number, up to 20. `variant`. */
  generator(87, { min: 1, max: 10 }, (numbers, random, progress) =>
    askOne(within(numbers, 0, 20), random, progress),
  ),

  /** "8+5=?": additions in two frames of ten; `tables` [9]: nine and another. `variant`. */
  generator(88, { min: 1, max: 18, ops: '+', variant: 'result' }, (numbers, random, progress) =>
    askOne({ ...within(numbers, 1, 20), ops: '+' }, random, progress),
  ),

  /** "13-6=?,1,3": taking away by way of ten, 11-18 less one digit; more of the three steps are missing later on. */
  generator(89, { min: 1, max: 18 }, (numbers, random, progress) => {
    const a = rising(11, within(numbers, 11, 18).max, random, progress);
    const b = random.int(a - 9, 9);
    const steps = [a - 10, b - (a - 10), a - b];
    const blanks = random.pick(
      progress < 0.4
        ? [[3], [1, 3]]
        : [
            [1, 3],
            [2, 3],
            [1, 2, 3],
          ],
    );
    return { topic: `${a}-${b}=?,${blanks.join(',')}`, answer: blanks.map((k) => steps[k - 1]).join(',') };
  }),

  /** "35-8": partial result, then result. `variant` "ones" 35+8, "tens" 35+20; absent both. */
  generator(90, { min: 1, max: 99 }, (numbers, random, progress) => {
    const bounds = { ...within(numbers, 1, 99), terms: 2 };
    return draw(bounds, () => {
      const variant = bounds.variant ?? random.pick(['ones', 'tens']);
      const found = formula({ ...bounds, variant }, random, progress);
      const partial = partialResult(found);
      return partial === null ? null : { topic: write(found), answer: `${partial},${found.result}` };
    });
  }),
];

export function askOne(bounds: Bounds, random: Random, progress: number): Question {
  const found = formula({ ...bounds, terms: 2 }, random, progress);
  return ask(found, blankOf(found, bounds, random, progress));
}

/** Only formulas that no other signs would make true. */
export function askSigns(bounds: Bounds, random: Random, progress: number): Question {
  return draw(bounds, () => {
    const { operands, signs, result } = formula(bounds, random, progress);
    const [a = 0, b = 0, c = 0] = operands;
    const results = operands.length === 2 ? [a + b, a - b] : [a + b + c, a + b - c, a - b + c, a - b - c];
    if (results.filter((n) => n === result).length !== 1) return null;
    return {
      topic: `${operands.join('?')}=${result}`,
      answer: signs.map((sign) => (sign === '+' ? 1 : 2)).join(','),
    };
  });
}

/** What the second number meets first: the ones of the first (with a ten where it must borrow), or its tens. */
function partialResult({ operands, signs }: Formula): number | null {
  const [a = 0, b = 0] = operands;
  const ones = a % 10;
  const part = b % 10 === 0 ? a - ones : signs[0] === '-' && ones < b ? ones + 10 : ones;
  const partial = signs[0] === '-' ? part - b : part + b;
  return part > 0 && part < a && partial > 0 ? partial : null;
}
