import { type Bounds, distinct, generator } from '../../arithmetic.ts';
import type { Generator, Question } from '../../question.ts';
import type { Random } from '../../random.ts';
import { places, within } from '../screens.ts';

/** `terms` 2-3 pairs of different numbers up to 10: "3,5|5,3", places on the left, what belongs there on the right. */
export const matching: Generator[] = [
  /** Bottles with as many pictures as the drawer has dots. */
  generator(91, { min: 1, max: 6, terms: 2 }, match),

  /** Bottles with a numeral. */
  generator(92, { min: 1, max: 10, terms: 3 }, match),

  /** Bottles with as many seeds as the field has plots. */
  generator(99, { min: 1, max: 6, terms: 2 }, match),

  /** Seed bags with a numeral. */
  generator(100, { min: 1, max: 10, terms: 2 }, match),
];

function match(numbers: Bounds, random: Random, progress: number): Question {
  const fields = distinct(places(numbers, 2, 3), within(numbers, 1, 10), random, progress);
  // Never the same order, or the child could pair them without counting.
  const turn = random.int(1, fields.length - 1);
  const carriers = [...fields.slice(turn), ...fields.slice(0, turn)];
  return { topic: `${fields.join(',')}|${carriers.join(',')}`, answer: fields.join(',') };
}
