import { type Bounds, generator, has, rising, sequence } from '../../arithmetic.ts';
import type { Generator, Question } from '../../question.ts';
import type { Random } from '../../random.ts';
import { hideOne, places, within } from '../screens.ts';

/** In all of them `ops` "+" counts up, "-" down, "+-" both; a second number is missing in the later questions. */
export const sequences: Generator[] = [
  /** "2,4,?,8,?": `terms` 3-5 numbers, by steps of `unit`. */
  generator(70, { min: 1, max: 20, terms: 5, unit: 1 }, (numbers, random, progress) => {
    const run = countingRow({ ...within(numbers, 0, 999), terms: places(numbers, 3, 5) }, random, progress);
    return hide(run, 0, run.length - 1, random, progress);
  }),

  /**
   * "3,?,5,?": `terms` 3-5 plates of a caterpillar, cards 1 to 10, by steps of `unit`.
   * `variant` "neighbours": three in a row, later "?,5,?", right in either order.
   */
  generator(106, { min: 1, max: 10, terms: 4, unit: 1 }, (numbers, random, progress) => {
    const bounds = within(numbers, 1, 10);
    if (has(bounds, 'neighbours')) return neighbours(bounds, random, progress);
    const run = countingRow({ ...bounds, terms: places(bounds, 3, 5) }, random, progress);
    return hide(run, 0, run.length - 1, random, progress);
  }),

  /** "17,?,15,?,13": `terms` 3-5 numbers from 10 to 20; the ball's and the goal's are given. */
  generator(120, { min: 10, max: 20, terms: 5 }, (numbers, random, progress) => {
    const bounds = { ...within(numbers, 10, 20), terms: places(numbers, 3, 5), unit: 1 };
    const run = countingRow(bounds, random, progress);
    return hide(run, 1, run.length - 2, random, progress);
  }),
];

/** Up or down, as `ops` says; with both, down comes later in the level. */
export function countingRow(bounds: Bounds, random: Random, progress: number): number[] {
  const down = bounds.ops === '-' || (bounds.ops.includes('-') && random.next() < 0.6 * progress);
  return sequence(bounds, random, progress, down);
}

/** Two numbers always stay, so that the step can be seen. */
function hide(
  run: readonly number[],
  first: number,
  last: number,
  random: Random,
  progress: number,
): Question {
  const places = random.shuffle(Array.from({ length: last - first + 1 }, (_, i) => first + i));
  const blanks = places.slice(0, progress >= 0.5 && run.length > 3 ? 2 : 1).sort((a, b) => a - b);
  return {
    topic: run.map((n, i) => (blanks.includes(i) ? '?' : n)).join(','),
    answer: blanks.map((i) => run[i]).join(','),
  };
}

function neighbours({ min, max }: Bounds, random: Random, progress: number): Question {
  // 10 would make the two readings differ in length.
  const middle = rising(min + 1, Math.min(max, 9) - 1, random, progress);
  if (progress < 0.5) return hideOne([middle - 1, middle, middle + 1], random);
  return {
    topic: `?,${middle},?`,
    answer: `${middle - 1},${middle + 1}|${middle + 1},${middle - 1}`,
  };
}
