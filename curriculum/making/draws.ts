import type { Numbers } from '../question.ts';
import type { Random } from '../random.ts';

/** The numbers of a level with nothing left open, as a generator's own code receives them. */
export type Bounds = Numbers & Required<Pick<Numbers, 'min' | 'max' | 'ops' | 'terms'>>;

/** Repeats a draw until it succeeds; numbers that allow no question fail loudly here, so that the plan is mended. */
export function draw<T>(bounds: Numbers, attempt: (round: number) => T | null | undefined): T {
  for (let round = 0; round < 600; round++) {
    const found = attempt(round);
    if (found !== null && found !== undefined) return found;
  }
  throw new RangeError(`no question fits ${JSON.stringify(bounds)}`);
}

/** A whole number from `low` to `high`: rather small at the start of a level, rather large at its end. */
export function rising(low: number, high: number, random: Random, progress: number): number {
  if (high < low) throw new RangeError(`no number from ${low} to ${high}`);
  const first = random.int(low, high);
  if (random.next() > Math.abs(2 * progress - 1)) return first;
  const second = random.int(low, high);
  return progress < 0.5 ? Math.min(first, second) : Math.max(first, second);
}

/** Whether the level's `variant` names this word; a variant may name several, separated by blanks. */
export function has({ variant }: Numbers, word: string): boolean {
  return variant !== undefined && (variant === word || variant.split(' ').includes(word));
}
