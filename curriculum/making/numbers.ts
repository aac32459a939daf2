import type { Random } from '../random.ts';
import { type Bounds, draw, rising } from './draws.ts';

export function sign(a: number, b: number): '<' | '>' | '=' {
  return a < b ? '<' : a > b ? '>' : '=';
}

/** Two numbers to compare: far apart at first, then neighbours, swapped digits and, now and then, equals. */
export function pair(
  bounds: Bounds,
  random: Random,
  progress: number,
  equals = 0.2,
): [first: number, second: number] {
  const { min, max } = bounds;
  const a = rising(min, max, random, progress);
  const other = () => {
    if (random.next() < equals) return a;
    const swapped = swapDigits(a);
    if (swapped !== a && swapped >= min && swapped <= max && random.next() < 0.2) return swapped;
    const reach = Math.max(2, Math.round((max - min) * (0.6 - 0.45 * progress)));
    // Most of the long ones agree in their first digit, or nobody would look further.
    const first = 10 ** (`${a}`.length - 1);
    const alike = a > 20 && a < max && random.next() < 0.7;
    const low = alike ? a - (a % first) : a - reach;
    const high = alike ? low + first - 1 : a + reach;
    return draw(bounds, () => {
      const b = random.int(Math.max(min, low), Math.min(max, high));
      return b === a ? null : b;
    });
  };
  const b = other();
  return random.next() < 0.5 ? [a, b] : [b, a];
}

/** 37 → 73; the number itself where that is no other two-digit number. */
export function swapDigits(n: number): number {
  return n > 10 && n < 100 && n % 10 !== 0 ? (n % 10) * 10 + Math.floor(n / 10) : n;
}

/** `count` different numbers that lie close together, in mixed order. */
export function distinct(count: number, bounds: Bounds, random: Random, progress: number): number[] {
  const { min, max } = bounds;
  if (max - min + 1 < count) throw new RangeError(`no ${count} different numbers in ${min}-${max}`);
  const reach = Math.min(max - min, Math.max(count + 1, Math.round((max - min) * (0.8 - 0.5 * progress))));
  const start = rising(min, max - reach, random, progress);
  const found = new Set<number>();
  while (found.size < count) found.add(random.int(start, start + reach));
  return [...found];
}

/** Neighbours in counting order, `terms` of them, by steps of `unit` (1), upwards or (`down`) downwards. */
export function sequence(bounds: Bounds, random: Random, progress: number, down = false): number[] {
  const { min, max, terms, unit = 1 } = bounds;
  const last = Math.floor((max - min) / unit) - terms + 1;
  if (last < 0) throw new RangeError(`no ${terms} numbers by ${unit} in ${min}-${max}`);
  const first = (unit > 1 ? Math.ceil(min / unit) * unit : min) + unit * rising(0, last, random, progress);
  const start = first + unit * (terms - 1) > max ? first - unit : first;
  const list = Array.from({ length: terms }, (_, i) => start + i * unit);
  return down ? list.reverse() : list;
}

/** Every way to split `whole` into two parts of at least `least`: 5 → 1,4 2,3 3,2 4,1. */
export function splits(whole: number, least = 1): [first: number, second: number][] {
  return Array.from({ length: Math.max(0, whole - 2 * least + 1) }, (_, i) => [least + i, whole - least - i]);
}

/** Divides `total` among `count` groups, none of them outside the bounds. */
export function shares(total: number, count: number, bounds: Bounds, random: Random): number[] {
  return draw(bounds, () => {
    const groups = Array.from({ length: count - 1 }, () => random.int(bounds.min, bounds.max));
    const last = total - groups.reduce((sum, n) => sum + n, 0);
    return last >= bounds.min && last <= bounds.max ? [...groups, last] : null;
  });
}
