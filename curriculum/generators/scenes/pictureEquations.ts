import { ask, type Bounds, draw, formula, generator, has, slipsOf } from '../../arithmetic.ts';
import type { Generator, Question } from '../../question.ts';
import type { Random } from '../../random.ts';
import { blankOf, cards, evenRank, within } from '../screens.ts';

/** Additions and subtractions of two numbers; `variant` "result" 2+3=?, "part" 2+?=5 or ?+3=5, absent both. */
export const pictureEquations: Generator[] = [
  /** "3+?=7" typed below the pictures, whole up to 20. `variant` also "both": ?+?=7, the pictures show 3 and 4. */
  generator(74, { min: 1, max: 10 }, (numbers, random, progress) => {
    const bounds = within(numbers, 1, 20);
    const both =
      bounds.variant === undefined
        ? bounds.ops.includes('+') && random.next() < progress / 3
        : has(bounds, 'both');
    if (both) return bothParts(bounds, random, progress);
    const found = formula(bounds, random, progress);
    return ask(found, blankOf(found, bounds, random, progress));
  }),

  /** "3+?=5|1,2,4": tap the group that is missing. */
  generator(75, { min: 1, max: 10 }, chooseGroup),

  /** "2+?=5|1,3,4": drag the group that is missing. */
  generator(76, { min: 1, max: 10 }, chooseGroup),

  /** "2+?=5|1,3,4": lands with animals, tap or drag the missing herd. */
  generator(116, { min: 1, max: 10 }, chooseGroup),
];

function chooseGroup(numbers: Bounds, random: Random, progress: number): Question {
  const bounds = within(numbers, 1, 10);
  const { topic, answer, slips, below } = evenRank(3, bounds, random, () => {
    const found = formula({ ...bounds, terms: 2 }, random, progress);
    const blank = blankOf(found, bounds, random, progress);
    const { topic, answer } = ask(found, blank);
    return { topic, answer: Number(answer), slips: slipsOf(found, blank) };
  });
  const options = cards(answer, 3, bounds, random, slips, below);
  return { topic: `${topic}|${options.join(',')}`, answer: `${answer}` };
}

function bothParts(bounds: Bounds, random: Random, progress: number): Question {
  // One digit each: the blanks take either number first.
  const whole = { ...bounds, max: Math.min(bounds.max, 18), ops: '+', terms: 2 };
  const { operands, result } = draw(whole, () => {
    const found = formula(whole, random, progress);
    return found.operands.every((n) => n < 10) ? found : null;
  });
  return { topic: `?+?=${result}`, answer: operands.join(',') };
}
