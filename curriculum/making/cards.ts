import type { Random } from '../random.ts';
import { type Bounds, draw } from './draws.ts';
import { carries, type Formula, firstCarry } from './formula.ts';
import { swapDigits } from './numbers.ts';

/**
 * `count` wrong answers that children really give, `below` of them smaller than the answer as far as there are any: by
 * chance, or the answer could be guessed from its rank. `slips` are mistakes that the caller knows of (see `slipsOf`) and
 * come first; then the neighbours, swapped digits and a ten too many or too few.
 */
export function nearMisses(
  answer: number,
  count: number,
  { min, max, unit = 1 }: Pick<Bounds, 'min' | 'max' | 'unit'>,
  random: Random,
  slips: readonly number[] = [],
  below = random.int(0, count),
): number[] {
  // Among whole tens only whole tens are tempting.
  const near = [-1, 1, -2, 2].map((steps) => answer + steps * unit);
  if (answer > 10 * unit) near.push(swapDigits(answer), answer - 10 * unit, answer + 10 * unit);
  const far = Array.from({ length: count }, (_, i) => (3 + i) * unit);
  const tempting = [...slips, ...random.shuffle(near), ...far.flatMap((n) => [answer - n, answer + n])];
  const fitting = [...new Set(tempting)].filter((n) => n >= min && n <= max);
  const smaller = fitting.filter((n) => n < answer);
  const larger = fitting.filter((n) => n > answer);
  if (smaller.length + larger.length < count)
    throw new RangeError(`no ${count} wrong answers beside ${answer} in ${min}-${max}`);
  const taken = Math.min(smaller.length, Math.max(below, count - larger.length));
  return [...smaller.slice(0, taken), ...larger.slice(0, count - taken)];
}

/**
 * What children put into a blank of a two-term formula (counted as `ask` does, by default the result) when they forget
 * the carry, misread the sign, slip in the times table, or miss which number is asked for.
 */
export function slipsOf({ operands, signs, result }: Formula, blank = operands.length): number[] {
  const [a = 0, b = 0] = operands;
  const plain = signs[0] === '+' || signs[0] === '-';
  if (blank < operands.length) {
    const given = operands[1 - blank]!;
    return plain ? [result, result + given, Math.abs(result - given)] : [];
  }
  if (signs[0] === '+') return [...(carries(a, b) ? [result - firstCarry(a, b)] : []), Math.abs(a - b)];
  if (signs[0] === '-') return [...(carries(result, b) ? [result + firstCarry(result, b)] : []), a + b];
  if (signs[0] === '/') return [result + 1, result - 1];
  // 20*30=60: the zeros are the trap.
  if (a % 10 === 0 && b % 10 === 0) return [result / 10, result - a, result * 10, result + a];
  return [result - a, result - b, result + b, result + a, a + b];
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
