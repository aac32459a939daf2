import {
  type Bounds,
  carries,
  draw,
  type Formula,
  formula,
  generator,
  has,
  pair,
  rising,
  sign,
  write,
} from '../../arithmetic.ts';
import type { Generator } from '../../question.ts';
import type { Random } from '../../random.ts';

/** Questions about which side is larger. */
export const signs: Generator[] = [
  /** 9-3?5 → > A sum or difference beside a number close to it; all of `formula`. */
  generator(2, { max: 10 }, (bounds, random, progress) => {
    const made = formula(bounds, random, progress);
    const other = near(made.result, bounds, random);
    return random.next() < 0.5
      ? { topic: `${write(made)}?${other}`, answer: sign(made.result, other) }
      : { topic: `${other}?${write(made)}`, answer: sign(other, made.result) };
  }),

  /** 40<?<42 → 41, 42>?>40 → 41: the number between two neighbours, up to 99; `unit` 10: 30<?<50 has no single answer. */
  generator(3, { max: 20 }, ({ min, max }, random, progress) => {
    const middle = rising(min + 1, Math.min(max - 1, 99), random, progress);
    const topic = random.next() < 0.6 ? `${middle - 1}<?<${middle + 1}` : `${middle + 1}>?>${middle - 1}`;
    return { topic, answer: `${middle}` };
  }),

  /** 37?73 → < and with `places` 0.5?0.35 → > */
  generator(4, { max: 20 }, (bounds, random, progress) => {
    const [a, b] = bounds.places
      ? decimals(bounds, bounds.places, random, progress)
      : pair(bounds, random, progress);
    return { topic: `${a}?${b}`, answer: sign(a, b) };
  }),

  /** 14+2?13+2 → > Two additions or two subtractions that differ by little; whole numbers, two terms. */
  generator(6, { max: 20 }, (bounds, random, progress) => {
    const [left, right] = alike({ ...bounds, terms: 2 }, random, progress);
    return { topic: `${write(left)}?${write(right)}`, answer: sign(left.result, right.result) };
  }),

  /**
   * x+5?x+3 → > and 3+x?5+x → <, with `ops` "-" also x-5?x-3 → <: what is compared hides the same unknown number,
   * drawn as a picture.
   */
  generator(25, { max: 10 }, (bounds, random, progress) => {
    const [a, b] = pair(bounds, random, progress);
    if (random.pick([...bounds.ops]) === '-') return { topic: `x-${a}?x-${b}`, answer: sign(b, a) };
    const topic = random.next() < 0.5 ? `x+${a}?x+${b}` : `${a}+x?${b}+x`;
    return { topic, answer: sign(a, b) };
  }),

  /** "14+2 ? 13+2" → > like type 6; variant "number" sets a formula beside a number: "3*4 ? 15". */
  generator(45, { max: 20 }, (bounds, random, progress) => {
    if (has(bounds, 'number')) {
      const made = formula(bounds, random, progress);
      const other = near(made.result, bounds, random);
      return { topic: `${write(made)} ? ${other}`, answer: sign(made.result, other) };
    }
    const [left, right] = alike({ ...bounds, terms: 2 }, random, progress);
    return { topic: `${write(left)} ? ${write(right)}`, answer: sign(left.result, right.result) };
  }),
];

/** Equal now and then, else a neighbour or what a forgotten carry would give. */
function near(result: number, bounds: Bounds, random: Random): number {
  if (random.next() < 0.2) return result;
  const step = (bounds.unit ?? 1) / 10 ** (bounds.places ?? 0);
  const away = [-2, -1, 1, 2, ...(result > 10 ? [-10, 10] : [])];
  const places = bounds.places ?? 0;
  const fitting = away
    .map((n) => Number((result + n * step).toFixed(places)))
    .filter((n) => n >= bounds.min && n <= bounds.max);
  return random.pick(fitting);
}

/** Two formulas of one kind; the second changes one number or both of the first a little, or turns them round. */
function alike(level: Bounds, random: Random, progress: number): [Formula, Formula] {
  const bounds = { ...level, places: 0 };
  return draw(bounds, () => {
    const left = formula(bounds, random, progress);
    const [a = 0, b = 0] = left.operands;
    const sign = left.signs[0]!;
    if (sign === '/') {
      const right = formula({ ...bounds, ops: '/' }, random, progress);
      return Math.abs(right.result - left.result) <= 2 && write(right) !== write(left) ? [left, right] : null;
    }
    const step = bounds.unit ?? 1;
    const [da, db] = random.pick([
      [step, 0],
      [-step, 0],
      [0, step],
      [0, -step],
      [step, sign === '-' ? step : -step],
      [2 * step, -step],
    ] as const);
    const [c, d] = sign !== '-' && random.next() < 0.15 ? [b, a] : [a + da, b + db];
    const result = sign === '+' ? c + d : sign === '-' ? c - d : c * d;
    const all = [c, d, result];
    if (has(bounds, 'ones') && d > 9) return null;
    if (all.some((n) => n < bounds.min || n > bounds.max) || (c === a && d === b)) return null;
    const carried = sign === '+' ? carries(c, d) : sign === '-' ? carries(result, d) : bounds.carry;
    if (bounds.carry !== undefined && bounds.carry !== carried) return null;
    return [left, { operands: [c, d], signs: [sign], result }];
  });
}

/** Two decimals, from two places on of different lengths, since many children take the longer one for the larger. */
function decimals(bounds: Bounds, places: number, random: Random, progress: number): [number, number] {
  const part = 10 ** places;
  const whole = { ...bounds, min: Math.max(1, bounds.min * part), max: bounds.max * part };
  return draw(bounds, () => {
    const [a, b] = pair(whole, random, progress);
    if (places < 2) return a % part === 0 && b % part === 0 ? null : [a / part, b / part];
    const shorter = Math.round(b / 10) * 10;
    if (a % 10 === 0 || shorter % part === 0) return null;
    return random.next() < 0.5 ? [a / part, shorter / part] : [shorter / part, a / part];
  });
}
