import {
  type Bounds,
  distinct,
  formula,
  generator,
  has,
  nearMisses,
  pair,
  sign,
  slipsOf,
  write,
} from '../../arithmetic.ts';
import type { Generator, Question } from '../../question.ts';
import type { Random } from '../../random.ts';
import { asShown, hideOne, MOST_SCATTERED, places, within } from '../screens.ts';

export const comparing: Generator[] = [
  /** "7?5|1": two groups of pictures. `layout` 0 scattered (up to 10), 1 in rows (up to 20); absent: both. */
  generator(71, { min: 1, max: 10 }, comparePictures(20)),

  /** "7?5|1": the same with each count written above its group. */
  generator(72, { min: 1, max: 10 }, comparePictures(20)),

  /** "12?9": two numbers, each on its abacus. */
  generator(83, { min: 1, max: 20 }, (numbers, random, progress) =>
    compare(within(numbers, 0, 99), random, progress),
  ),

  /** "3?5|1": two frames of fruit. `layout` 0 scattered, 1 in rows; absent: both. */
  generator(110, { min: 1, max: 10 }, comparePictures(10)),

  /** "3?5|1": the same with each count written beside its frame. */
  generator(111, { min: 1, max: 10 }, comparePictures(10)),

  /** "?,4": the sign between the frames is shown, the number of one frame is missing. */
  generator(112, { min: 1, max: 10 }, (numbers, random, progress) =>
    hideOne(pair(within(numbers, 1, 10), random, progress), random),
  ),

  /** "18?21": two numbers on two frames, up to 999. */
  generator(119, { min: 1, max: 20 }, (numbers, random, progress) =>
    compare(within(numbers, 0, 999), random, progress),
  ),

  /** "3+4?8": sign cards for the road. `terms` 1 compares two numbers, 2 or 3 a formula and a number. */
  generator(115, { min: 1, max: 10, terms: 2 }, (numbers, random, progress) => {
    if (numbers.terms < 2) return compare(within(numbers, 0, 999), random, progress);
    const bounds = { ...within(numbers, 0, 999), terms: places(numbers, 2, 3) };
    const found = formula(bounds, random, progress);
    const near = nearMisses(found.result, 2, bounds, random, slipsOf(found));
    const other = random.next() < 0.3 ? found.result : random.pick(near);
    const text = asShown(write(found));
    return random.next() < 0.7
      ? { topic: `${text}?${other}`, answer: sign(found.result, other) }
      : { topic: `${other}?${text}`, answer: sign(other, found.result) };
  }),

  /**
   * "4,6|2": two herds; only the level's title asks. `variant` "more" (which has more?) or "fewer"; `layout` 0
   * scattered, 1 in columns, 2 in columns with lines between them; absent: from lines to scattered.
   */
  generator(113, { min: 1, max: 10, variant: 'more' }, (numbers, random, progress) => {
    const [left, right] = pair(within(numbers, 1, 10), random, progress, 0);
    const layout = numbers.layout ?? Math.round(2 * (1 - progress));
    const answer = has(numbers, 'fewer') ? Math.min(left, right) : Math.max(left, right);
    return { topic: `${left},${right}|${layout}`, answer: `${answer}` };
  }),

  /** "3,7,5,9": four gophers; only the level's title asks. `variant` "largest" or "smallest". */
  generator(118, { min: 1, max: 10, variant: 'largest' }, (numbers, random, progress) => {
    const four = distinct(4, within(numbers, 1, 10), random, progress);
    const answer = has(numbers, 'smallest') ? Math.min(...four) : Math.max(...four);
    return { topic: four.join(','), answer: `${answer}` };
  }),
];

function compare(bounds: Bounds, random: Random, progress: number): Question {
  const [left, right] = pair(bounds, random, progress);
  return { topic: `${left}?${right}`, answer: sign(left, right) };
}

function comparePictures(mostInRows: number) {
  return (numbers: Bounds, random: Random, progress: number): Question => {
    const bounds = within(numbers, 1, numbers.layout === 0 ? MOST_SCATTERED : mostInRows);
    const [left, right] = pair(bounds, random, progress);
    const rows = Math.max(left, right) > MOST_SCATTERED || random.next() > progress ? 1 : 0;
    return { topic: `${left}?${right}|${bounds.layout ?? rows}`, answer: sign(left, right) };
  };
}
