import { type Bounds, draw, type Formula, has, nearMisses } from './arithmetic.ts';
import type { Question } from './question.ts';
import type { Random } from './random.ts';

/** So many pictures can lie scattered on a screen without touching each other. */
export const MOST_SCATTERED = 10;

/** The level's numbers, held to what the screen can show. */
export function within(bounds: Bounds, low: number, high: number): Bounds {
  const min = Math.max(bounds.min, low);
  const max = Math.min(bounds.max, high);
  if (min > max)
    throw new RangeError(`the screen shows ${low}-${high}, the level asks ${JSON.stringify(bounds)}`);
  return { ...bounds, min, max };
}

/** For screens that print a formula as it comes, where the others turn * into × themselves. */
export function asShown(topic: string): string {
  return topic.replaceAll('*', '×').replaceAll('/', '÷');
}

/** How many groups, cards or fields to show, held to what the screen has room for. */
export function places({ terms }: Bounds, low: number, high: number): number {
  return Math.min(Math.max(terms, low), high);
}

/** The answer among wrong answers that children really give, in mixed order; `below` as in `nearMisses`. */
export function cards(
  answer: number,
  count: number,
  bounds: Bounds,
  random: Random,
  slips: readonly number[] = [],
  below?: number,
): number[] {
  return random.shuffle([answer, ...nearMisses(answer, count - 1, bounds, random, slips, below)]);
}

/**
 * Draws questions until one leaves room for `below` smaller and `count - 1 - below` larger cards. So the right one of
 * `count` cards is the smallest as often as the largest, also where most answers are small.
 */
export function evenRank<T extends { answer: number }>(
  count: number,
  { min, max, unit = 1 }: Bounds,
  random: Random,
  make: () => T,
): T & { below: number } {
  const below = random.int(0, count - 1);
  return draw({ min, max }, () => {
    const made = make();
    const fits = made.answer - below * unit >= min && made.answer + (count - 1 - below) * unit <= max;
    return fits ? { ...made, below } : null;
  });
}

/** Divides `total` among `count` groups, none of them outside the bounds. */
export function shares(total: number, count: number, bounds: Bounds, random: Random): number[] {
  return draw(bounds, () => {
    const groups = Array.from({ length: count - 1 }, () => random.int(bounds.min, bounds.max));
    const last = total - groups.reduce((sum, n) => sum + n, 0);
    return last >= bounds.min && last <= bounds.max ? [...groups, last] : null;
  });
}

/** "3,?,5": one of the counts is asked for. */
export function hideOne(counts: readonly number[], random: Random): Question {
  const blank = random.int(0, counts.length - 1);
  return { topic: counts.map((n, i) => (i === blank ? '?' : n)).join(','), answer: `${counts[blank]}` };
}

/**
 * Which number of a formula is asked for, as `ask` counts them: `variant` "part" one before the "=", absent the
 * result first and the parts later in the level, anything else the result.
 */
export function blankOf({ operands }: Formula, bounds: Bounds, random: Random, progress: number): number {
  const part = has(bounds, 'part') || (bounds.variant === undefined && random.next() < 0.2 + 0.6 * progress);
  return part ? random.int(0, operands.length - 1) : operands.length;
}
