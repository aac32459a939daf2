import type { Random } from '../random.ts';
import { type Bounds, draw, has, rising } from './draws.ts';

export type Sign = '+' | '-' | '*' | '/';

export interface Formula {
  operands: number[];
  /** One fewer than operands; multiplication and division bind first, as in school. */
  signs: Sign[];
  result: number;
}

export const allTables = [2, 3, 4, 5, 6, 7, 8, 9];

/**
 * A formula of `terms` numbers within the bounds, interim results included.
 *
 * - `carry`: in additions and subtractions every step carries or borrows (true) or none does (false); in a
 *   multiplication by one digit the same of its columns.
 * - `unit`, `places`: whole tens, hundreds …; decimals.
 * - `tables`: one factor, or the divisor; [10] or [20, 30, 40] work too. The other factor, or the quotient, has one
 *   digit up to `max` 100 (two if `carry` is set: 12*3, 36/3), two up to 1000, three up to 10000. In 9+4 and 13-9 one of
 *   the added numbers, or the one taken away.
 * - `ops` with both kinds of signs and three terms: 3*4+5, 5+3*4, 24/6-2.
 * - `variant` for additions and subtractions: "ones" 36+7, 36-7-4 (all but the first number have one digit); with two
 *   terms "tens" 36+20, 36-20 (whole tens); "tens-ones" 30+6, 36-6, 36-30.
 * - `variant` for chains: "alike" 50-20-10 (one kind of sign), "mixed" 50-20+10, 24/4*3 (several).
 */
export function formula(bounds: Bounds, random: Random, progress: number): Formula {
  // Chosen first, or the signs that fit more rarely would hardly be seen.
  const signs = pickSigns(bounds, random);
  return draw(bounds, (round) =>
    round < 60
      ? chain(bounds, signs, random, progress)
      : chain(bounds, pickSigns(bounds, random), random, random.next()),
  );
}

function chain(bounds: Bounds, signs: Sign[], random: Random, progress: number): Formula | null {
  const scale = new Scale(bounds);
  const first = isTimes(signs[0]!)
    ? timesStart(signs[0]!, scale, random, progress)
    : plusStart(signs[0]!, scale, random, progress, signs.length > 1 && signs[1] === '+');
  if (!first) return null;
  const operands = first.operands;
  let value = first.value;
  for (const sign of signs.slice(1)) {
    const step = isTimes(sign) ? timesStep(sign, value, scale, random) : plusStep(sign, value, scale, random);
    // 6*3/3 is soon seen through.
    if (!step || (isTimes(sign) && operands.includes(step.operand))) return null;
    operands.push(step.operand);
    value = step.value;
  }
  if (bounds.places && operands.every(Number.isInteger)) return null;
  if (signs.length === 2 && isTimes(signs[0]!) && signs[1] === '+' && random.next() < 0.5) {
    // 3*4+5 asked as 5+3*4
    return {
      operands: [operands[2]!, operands[0]!, operands[1]!],
      signs: ['+', signs[0]!],
      result: scale.show(value),
    };
  }
  return { operands, signs, result: scale.show(value) };
}

function pickSigns(bounds: Bounds, random: Random): Sign[] {
  const { ops, terms } = bounds;
  const plus = [...ops].filter((s) => !isTimes(s as Sign)) as Sign[];
  const times = [...ops].filter((s) => isTimes(s as Sign)) as Sign[];
  if (terms === 2 || plus.length === 0 || times.length === 0) {
    const all = random.shuffle([...plus, ...times]);
    if (has(bounds, 'mixed')) return Array.from({ length: terms - 1 }, (_, i) => all[i % all.length]!);
    if (has(bounds, 'alike')) return Array<Sign>(terms - 1).fill(all[0]!);
    return Array.from({ length: terms - 1 }, () => random.pick(all));
  }
  return [random.pick(times), ...Array.from({ length: terms - 2 }, () => random.pick(plus))];
}

function isTimes(sign: Sign): boolean {
  return sign === '*' || sign === '/';
}

/** Counts in the smallest step of the level (1, a ten, a hundredth), so that all rules work on whole numbers. */
class Scale {
  readonly low: number;
  readonly high: number;

  constructor(readonly bounds: Bounds) {
    const { min, max, unit = 1, places = 0 } = bounds;
    const part = 10 ** places;
    this.low = Math.ceil((min * part) / unit);
    this.high = Math.floor((max * part) / unit);
  }

  show(count: number): number {
    return (count * (this.bounds.unit ?? 1)) / 10 ** (this.bounds.places ?? 0);
  }

  /** 8+2 and 10-2 are their own lesson: they count neither as carrying nor as not carrying. */
  carryFits(a: number, b: number): boolean {
    const { carry } = this.bounds;
    return carry === undefined || (carry === carries(a, b) && (a + b !== 10 || this.high <= 10));
  }
}

/** Whether a+b carries in some column; the same columns borrow in (a+b)-a. */
export function carries(a: number, b: number): boolean {
  return firstCarry(a, b) > 0;
}

/** What the first carry of a+b is worth: 10 in 7+5, 100 in 70+50, 0 where nothing is carried. */
export function firstCarry(a: number, b: number): number {
  for (let worth = 10; a > 0 && b > 0; worth *= 10, a = Math.floor(a / 10), b = Math.floor(b / 10)) {
    if ((a % 10) + (b % 10) >= 10) return worth;
  }
  return 0;
}

function plusStart(sign: Sign, scale: Scale, random: Random, progress: number, leaveRoom: boolean) {
  const { low, high, bounds } = scale;
  const top = leaveRoom ? Math.max(2 * low, Math.floor(high * 0.7)) : high;
  if (top < 2 * low) return null;
  const whole = rising(Math.max(1, 2 * low), top, random, progress);
  const part = secondPart(whole, low, bounds, random);
  if (part === null || !scale.carryFits(whole - part, part)) return null;
  const { tables } = bounds;
  const asked = (n: number) => !tables || tables.includes(n);
  if (!asked(part) && !((sign === '+' || whole === part) && asked(whole - part))) return null;
  if (isDull(part, high, random) || isDull(whole - part, high, random)) return null;
  return sign === '+'
    ? { operands: [scale.show(whole - part), scale.show(part)], value: whole }
    : { operands: [scale.show(whole), scale.show(part)], value: whole - part };
}

function secondPart(whole: number, low: number, bounds: Bounds, random: Random): number | null {
  const most = whole - low;
  if (has(bounds, 'ones')) return whole > 10 ? random.int(Math.max(low, 1), Math.min(9, most)) : null;
  if (has(bounds, 'tens')) return most >= 10 ? 10 * random.int(1, Math.floor(most / 10)) : null;
  if (has(bounds, 'tens-ones')) {
    const ones = whole % 10;
    if (whole < 10 || ones === 0) return null;
    return random.next() < 0.5 ? ones : whole - ones;
  }
  return random.int(low, most);
}

/** 0 and 1 are right now and then, but no child wants ten of them. */
function isDull(part: number, max: number, random: Random): boolean {
  return part <= 1 && max > 4 && random.next() < 0.7;
}

function plusStep(sign: Sign, value: number, scale: Scale, random: Random) {
  const room = sign === '+' ? scale.high - value : value - scale.low;
  const most = has(scale.bounds, 'ones') ? Math.min(9, room) : room;
  if (most < scale.low) return null;
  const part = random.int(scale.low, most);
  const next = sign === '+' ? value + part : value - part;
  if (!scale.carryFits(sign === '+' ? value : next, part) || isDull(part, scale.high, random)) return null;
  return { operand: scale.show(part), value: next };
}

function timesStart(sign: Sign, scale: Scale, random: Random, progress: number) {
  const { low, high, bounds } = scale;
  const table = random.pick(bounds.tables ?? allTables);
  const digits = Math.max(bounds.carry === undefined ? 1 : 2, `${high - 1}`.length - 1);
  const least = Math.max(low, digits === 1 || bounds.unit ? 1 : 10 ** (digits - 1));
  const most = Math.min(
    bounds.times ?? (bounds.unit ? 9 : 10 ** digits - 1),
    Math.floor(high / Math.max(1, table)),
  );
  if (most < least) return null;
  const other = rising(bounds.min === 0 && sign === '*' ? 0 : least, most, random, progress);
  if (isDull(other, high, random)) return null;
  if (bounds.carry !== undefined && other > 9 && bounds.carry !== timesCarries(other, table)) return null;
  const product = other * table;
  if (sign === '/') return { operands: [scale.show(product), table], value: other };
  const swap = other <= 9 && random.next() < 0.5;
  return {
    operands: swap ? [table, scale.show(other)] : [scale.show(other), table],
    value: product,
  };
}

function timesCarries(other: number, table: number): boolean {
  // The leading digit's overflow is simply written down.
  for (; other > 9; other = Math.floor(other / 10)) if ((other % 10) * table >= 10) return true;
  return false;
}

function timesStep(sign: Sign, value: number, { bounds, high }: Scale, random: Random) {
  const { tables = allTables, times = 9 } = bounds;
  const table = random.pick(tables);
  const next = sign === '*' ? value * table : value / table;
  const known = value > 1 && (sign === '*' ? value : next) <= times;
  return known && Number.isInteger(next) && next > 0 && next <= high ? { operand: table, value: next } : null;
}
