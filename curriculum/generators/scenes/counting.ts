import { type Bounds, distinct, generator, has, pair, rising } from '../../arithmetic.ts';
import type { Generator, Question } from '../../question.ts';
import type { Random } from '../../random.ts';
import { chooseCount, hideOne, MOST_SCATTERED, places, shares, within } from '../screens.ts';
import { countingRow } from './sequences.ts';

export const counting: Generator[] = [
  /** "7|0": how many? `layout` 0 scattered (up to 10), 1 in rows (up to 20); absent: rows first, then scattered. */
  generator(66, { min: 1, max: 10 }, (numbers, random, progress) => {
    const { min, max, layout } = within(numbers, 1, numbers.layout === 0 ? MOST_SCATTERED : 20);
    const count = rising(min, max, random, progress);
    const rows = count > MOST_SCATTERED || random.next() > progress ? 1 : 0;
    return { topic: `${count}|${layout ?? rows}`, answer: `${count}` };
  }),

  /** "3|5|2": how many of each kind? `terms` 2-3 kinds, at most 10 pictures together. */
  generator(67, { min: 1, max: 5, terms: 3 }, (numbers, random, progress) => {
    const counts = groups(numbers, MOST_SCATTERED, random, progress);
    return { topic: counts.join('|'), answer: counts.join(',') };
  }),

  /** "3,?,5": which count is missing? `terms` 2-3 groups; `variant` "row": always one more, or by `ops` one fewer. */
  generator(68, { min: 1, max: 10, terms: 3 }, (numbers, random, progress) => {
    const bounds = { ...within(numbers, 1, 10), terms: places(numbers, 2, 3) };
    const counts = has(bounds, 'row')
      ? countingRow({ ...bounds, unit: 1 }, random, progress)
      : distinct(bounds.terms, bounds, random, progress);
    return hideOne(counts, random);
  }),

  /** "?,6": the sign between the groups is shown, one count is missing. */
  generator(69, { min: 1, max: 10 }, (numbers, random, progress) =>
    hideOne(pair(within(numbers, 1, 10), random, progress), random),
  ),

  /** "4|3": how many, look-alikes left out? `terms` 2: two groups, counted together. */
  generator(73, { min: 1, max: 10, terms: 1 }, (numbers, random, progress) => {
    const count = places(numbers, 1, 2);
    const bounds = within(numbers, count, 10);
    const total = rising(bounds.min, bounds.max, random, progress);
    const targets = shares(total, count, { ...bounds, min: 1 }, random);
    const lookAlikes = random.int(1, Math.min(5, 1 + Math.ceil(total / 2)));
    return { topic: `${targets.join(',')}|${lookAlikes}`, answer: `${total}` };
  }),

  /** "3|5|4": which plate has as many as the guest wants? `terms` 2-3 plates. */
  generator(98, { min: 1, max: 10, terms: 3 }, pickOne),

  /** "4|6|5": which seed bag fits the field? `terms` 2-3 bags. */
  generator(101, { min: 1, max: 10, terms: 3 }, pickOne),

  /** "6": the field has six plots, bags 1 to 10 lie below. */
  generator(102, { min: 1, max: 10 }, countOnly),

  /** "2|3|5": how many animals? `terms` 2-5 number cards. */
  generator(103, { min: 1, max: 10, terms: 3 }, (numbers, random, progress) =>
    pickOne(numbers, random, progress, 5),
  ),

  /** "7": seven animals, cards 1 to 10 lie below. */
  generator(104, { min: 1, max: 10 }, countOnly),

  /** "3|5": how many animals of each kind? `terms` 1-3 kinds, at most 17 animals together. */
  generator(105, { min: 1, max: 8, terms: 2 }, (numbers, random, progress) => {
    const counts = groups(numbers, 17, random, progress, 1);
    return { topic: counts.join('|'), answer: counts.join(',') };
  }),
];

function groups(numbers: Bounds, room: number, random: Random, progress: number, fewest = 2): number[] {
  const count = places(numbers, fewest, 3);
  const bounds = within(numbers, 1, Math.min(10, room - count + 1));
  const total = rising(count * bounds.min, Math.min(room, count * bounds.max), random, progress);
  return shares(total, count, bounds, random);
}

function pickOne(numbers: Bounds, random: Random, progress: number, most = 3): Question {
  return chooseCount({ ...within(numbers, 1, 10), terms: places(numbers, 2, most) }, random, progress);
}

function countOnly(numbers: Bounds, random: Random, progress: number): Question {
  const { min, max } = within(numbers, 1, 10);
  const count = `${rising(min, max, random, progress)}`;
  return { topic: count, answer: count };
}
