import { ask as question, write } from '../making/asking.ts';
import { nearMisses, slipsOf } from '../making/cards.ts';
import type { Bounds } from '../making/draws.ts';
import { type Formula, formula } from '../making/formula.ts';
import { sign } from '../making/numbers.ts';
import type { Numbers } from '../question.ts';
import type { Random } from '../random.ts';
import { makeQuestion } from '../types/index.ts';

/** Kinds of battle questions; only monsters ask number bonds, and all other questions are equations. */
export const BATTLE_TYPE = {
  equation: 1049,
  compareFractions: 1056,
  sumOfFractions: 1057,
  numberBond: 1058,
} as const;

/** One question with the cards that are dealt for it. */
export interface BattleQuestion {
  type: number;
  topic: string;
  answer: string;
  /** What children answer who make a slip; none of them has the answer's value. */
  wrongAnswers: string[];
}

/** Makes a question, an easy one at progress 0 and a hard one at 1. */
export type Make = (random: Random, progress: number) => BattleQuestion;

const WRONG = 3;
const RELATIONS = ['>', '<', '='];
const otherRelations = (answer: string) => RELATIONS.filter((relation) => relation !== answer);

const equation = (topic: string, answer: string, wrongAnswers: string[]): BattleQuestion => ({
  type: BATTLE_TYPE.equation,
  topic,
  answer,
  wrongAnswers,
});

const bounds = (numbers: Numbers): Bounds => ({ min: 1, max: 10, ops: '+-', terms: 2, ...numbers });

/** 8+5=?; with `anywhere` also 8+?=13. */
export function sum(numbers: Numbers, anywhere = false): Make {
  const all = bounds(numbers);
  return (random, progress) => {
    const made = formula(all, random, progress);
    const blank = anywhere && all.terms === 2 ? random.int(0, 2) : all.terms;
    const { topic, answer } = question(made, blank);
    return equation(topic, answer, slips(made, blank, all, random));
  };
}

/** Worked out in the smallest step of the numbers, so that 0.5 and 50 know the same neighbours as 5. */
function slips(made: Formula, blank: number, { places = 0 }: Bounds, random: Random): string[] {
  const part = 10 ** places;
  const whole = (n: number) => Math.round(n * part);
  const counted = { ...made, operands: made.operands.map(whole), result: whole(made.result) };
  const numbers = [...counted.operands, counted.result];
  const answer = numbers[blank]!;
  const tempting = made.signs.length > 1 ? chainSlips(counted) : slipsOf(counted, blank);
  // 300/5=60: the zeros are the trap.
  if (/[*/]/.test(made.signs[0]!) && answer % 10 === 0) tempting.unshift(answer / 10, answer * 10);
  const long = numbers.filter((n) => n > 9);
  const unit = long.length > 1 && long.every((n) => n % 10 === 0) ? 10 : 1;
  return near(answer, random, tempting, unit).map((n) => `${n / part}`);
}

const near = (answer: number, random: Random, tempting: readonly number[] = [], unit = 1) =>
  nearMisses(answer, WRONG, { min: 0, max: Number.POSITIVE_INFINITY, unit }, random, tempting);

/** Stopping before the end, and going from left to right where times and divided by come first. */
function chainSlips({ operands, signs }: Formula): number[] {
  const steps = [operands[0]!];
  for (const [i, each] of signs.entries()) steps.push(apply(steps.at(-1)!, each, operands[i + 1]!));
  return steps
    .slice(1)
    .filter((n) => Number.isInteger(n) && n >= 0)
    .reverse();
}

function apply(a: number, each: string, b: number): number {
  return each === '+' ? a + b : each === '-' ? a - b : each === '*' ? a * b : a / b;
}

/** (3+5)*4=? */
export function bracketed(numbers: Numbers): Make {
  const all = bounds(numbers);
  return (random, progress) => {
    const { operands, signs, result } = formula({ ...all, max: 9 + 20 * progress }, random, progress);
    const times = random.int(2, 9);
    const [a = 0, b = 0] = operands;
    const answer = result * times;
    const forgotten = apply(a, signs[0]!, b * times);
    const wrong = near(
      answer,
      random,
      [forgotten, a * times + b].filter((n) => n > 0),
    );
    return equation(`(${write({ operands, signs, result })})*${times}=?`, `${answer}`, wrong.map(String));
  };
}

/** 9+4?12 */
export function comparison(numbers: Numbers): Make {
  const all = bounds(numbers);
  return (random, progress) => {
    const made = formula(all, random, progress);
    const part = 10 ** (all.places ?? 0);
    const other = Math.max(
      0,
      Math.round(made.result * part) + random.pick([-2, -1, 0, 1, 2]) * (all.unit ?? 1),
    );
    const answer = sign(Math.round(made.result * part), other);
    return equation(`${write(made)}?${other / part}`, answer, otherRelations(answer));
  };
}

/** 0.6?0.58: the longer one isn't always the larger one. */
export const decimals: Make = (random, progress) => {
  const tenths = random.int(1, 9 + Math.round(40 * progress));
  const hundredths = tenths * 10 + random.int(-9, 9);
  const [a, b] = random.shuffle([tenths / 10, hundredths / 100]);
  const answer = sign(a!, b!);
  return equation(`${a}?${b}`, answer, otherRelations(answer));
};

/** 17/5=3…? and its other numbers. */
export function remainder(divisors: readonly number[], largest = 9): Make {
  return (random) => {
    const divisor = random.pick(divisors);
    const quotient = random.int(2, largest);
    const rest = random.int(1, divisor - 1);
    const whole = divisor * quotient + rest;
    const numbers = [whole, divisor, quotient, rest];
    const asked = random.pick([0, 2, 3, 3]);
    const [a, b, c, d] = numbers.map((n, i) => (i === asked ? '?' : n));
    const tempting = [
      [divisor * quotient, whole - 2 * rest, divisor + quotient],
      [],
      [rest],
      [divisor - rest],
    ];
    const wrong = near(numbers[asked]!, random, tempting[asked]);
    return equation(`${a}/${b}=${c}…${d}`, `${numbers[asked]}`, wrong.map(String));
  };
}

/** A large unit, a small one, how many of these it has, and the most of the large one that are asked for. */
export type Units = readonly [large: string, small: string, many: number, most?: number];

/** 3米=?厘米, 300厘米=?米, and 1米20厘米=?厘米. */
export function conversion(units: readonly Units[]): Make {
  return (random, progress) => {
    const [large, small, many, most = 9] = random.pick(units);
    const count = random.int(1, most);
    const form = random.next() < 0.4 * progress ? 2 : random.int(0, 1);
    if (form === 1) {
      const wrong = near(count, random, [count * 10, Math.ceil(count / 10) * 100]);
      return equation(`${count * many}${small}=?${large}`, `${count}`, wrong.map(String));
    }
    const step = many === 1000 ? 10 : 1;
    const more = form === 2 ? step * random.int(1, many / step - 1) : 0;
    const answer = count * many + more;
    // As if all units had ten, a hundred or a thousand parts; or the numbers written side by side.
    const tempting = [10, 100, 1000].map((parts) => count * parts + more);
    const wrong = near(answer, random, [...random.shuffle(tempting), Number(`${count}${more || ''}`)]);
    return equation(`${inUnits(count, large, more, small)}=?${small}`, `${answer}`, wrong.map(String));
  };
}

/** 1米20厘米; nobody says 4元57分, but 4元5角7分. */
function inUnits(count: number, large: string, more: number, small: string): string {
  const middle = large === '元' && small === '分' ? Math.floor(more / 10) : 0;
  const rest = more - 10 * middle;
  return `${count}${large}${middle ? `${middle}角` : ''}${rest ? `${rest}${small}` : ''}`;
}

/** 3角=?元 → 0.3, and back. */
export function decimalConversion(units: readonly Units[]): Make {
  return (random) => {
    const [large, small, many] = random.pick(units);
    const count = random.int(1, many - 1);
    const part = count / many;
    if (random.next() < 0.5) {
      const wrong = random.shuffle([count * 10, count / many / 10, count * 100, part * 10 * many]);
      return equation(`${part}${large}=?${small}`, `${count}`, distinct(count, wrong));
    }
    return equation(
      `${count}${small}=?${large}`,
      `${part}`,
      distinct(part, [count, part / 10, part * 10, 1 + part]),
    );
  };
}

const distinct = (answer: number, wrong: readonly number[]) =>
  [...new Set(wrong.map((n) => Number(n.toFixed(4))))]
    .filter((n) => n !== answer)
    .slice(0, WRONG)
    .map(String);

/** Two fractions, as the level's own screen asks them. */
export function fractions(variant: string): Make {
  return (random, progress) => {
    const { topic, answer } = makeQuestion(56, { variant }, random, progress);
    return { type: BATTLE_TYPE.compareFractions, topic, answer, wrongAnswers: otherRelations(answer) };
  };
}

/** 1/6+4/6=? → 5/6, against 5/12. */
export function fractionSum(ops: string): Make {
  return (random, progress) => {
    const below = random.int(3, 5 + Math.round(4 * progress));
    const isPlus = random.pick([...ops]) === '+';
    const whole = random.int(2, below - 1);
    const part = random.int(1, whole - 1);
    const [a, b, result] = isPlus ? [whole - part, part, whole] : [whole, part, whole - part];
    const tempting = [
      [result, below * 2],
      [result + 1, below],
      [result - 1, below],
      [isPlus ? Math.abs(a - b) : a + b, below],
      [below, result],
    ];
    const wrong = tempting.filter(([top, under]) => top! > 0 && top! * below !== result * under!);
    const cards = [...new Set(wrong.map((pair) => pair.join('/')))].slice(0, WRONG);
    const topic = `${a}/${below}${isPlus ? '+' : '-'}${b}/${below}=?`;
    return { type: BATTLE_TYPE.sumOfFractions, topic, answer: `${result}/${below}`, wrongAnswers: cards };
  };
}
