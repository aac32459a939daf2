import type { Bounds } from './draws.ts';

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
