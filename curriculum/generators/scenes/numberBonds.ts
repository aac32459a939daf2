import { type Bounds, generator, rising, splits } from '../../arithmetic.ts';
import type { Generator, Question } from '../../question.ts';
import type { Random } from '../../random.ts';
import { within } from '../screens.ts';

const styles = ['merge', 'split', 'part', 'both'];

/**
 * A whole up to 10 and its two parts. `variant` "merge" 3+4=?, "split" 7=3+?, "part" 3+?=7, "both" 7=?+? (every way
 * to split it is right); several of them take turns; absent: all, in this order. `tables` [10]: the whole is 10.
 */
export const numberBonds: Generator[] = [
  /** "7=3+?": drag pictures into the empty part. */
  generator(78, { min: 1, max: 10 }, bond),

  /** "7=3+?|7=3+?": type the number; the pictures hide the same part. */
  generator(79, { min: 1, max: 10 }, (numbers, random, progress) => {
    const { topic, answer } = bond(numbers, random, progress);
    return { topic: `${topic}|${topic}`, answer };
  }),

  /** "7=3+?": drag carts for the animals of the empty land. */
  generator(124, { min: 1, max: 10 }, bond),
];

function bond(numbers: Bounds, random: Random, progress: number): Question {
  const { min, max, tables, variant } = within(numbers, 1, 10);
  const whole = tables ? random.pick(tables) : rising(Math.max(2 * min, 2), max, random, progress);
  const ways = splits(whole, min);
  const [first, second] = random.pick(ways);
  const swap = random.next() < 0.5;
  const parts = swap ? `?+${second}` : `${first}+?`;
  const missing = `${swap ? first : second}`;
  const style = variant
    ? random.pick(variant.split(' '))
    : styles[random.int(Math.floor(progress * 2), 1 + Math.round(progress * 2))];
  switch (style) {
    case 'merge':
      return { topic: `${first}+${second}=?`, answer: `${whole}` };
    case 'split':
      return { topic: `${whole}=${parts}`, answer: missing };
    case 'part':
      return { topic: `${parts}=${whole}`, answer: missing };
    default:
      return { topic: `${whole}=?+?`, answer: ways.map((way) => way.join(',')).join('|') };
  }
}
