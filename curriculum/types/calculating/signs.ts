/*
 * Builds questions in which a sign is left out and derives the answer from the numbers drawn. In
 * the comparing entries a formula, a pair of formulas or a pair of numbers is drawn first, and the
 * sign is worked out from both values in the order in which they are printed. The second side
 * comes from near or alike, which keep it close to the first so that a glance seldom settles it.
 * The entries that ask for plus or minus go through askSigns, which drops formulas with more than
 * one solution. Each entry pairs its make with a check that judges topic and answer from their
 * text alone.
 */
import { comparedSides } from '../../checkers/comparing.ts';
import { signsFitOneWay } from '../../checkers/equations.ts';
import { asPrinted, evaluate, must, signBetween, steps } from '../../checkers/reading.ts';
import { write } from '../../making/asking.ts';
import { nearMisses, slipsOf } from '../../making/cards.ts';
import { type Bounds, draw, has } from '../../making/draws.ts';
import { carries, type Formula, formula } from '../../making/formula.ts';
import { pair, sign } from '../../making/numbers.ts';
import { asShown, places, within } from '../../making/screens.ts';
import type { Question } from '../../question.ts';
import type { Random } from '../../random.ts';
import { compare } from '../counting/comparing.ts';
import { never, signed } from '../duels.ts';
import type { Entries } from '../entry.ts';
import { bothSides } from '../gists.ts';

/** Signs are missing: of two sides, or within a formula. */
export const signs = {
  /** 9-3?5 → > A sum or difference beside a number close to it; all of `formula`. */
  2: {
    form: '比一比',
    seconds: 12,
    name: '算式比大小',
    title: '先算一算，再填大于号、小于号或等于号。',
    numbers: { max: 10 },
    // The formula stands on either side with even odds. Topic and arguments of sign must turn
    // together: 9-3?5 gives >, 5?9-3 gives <.
    make: (bounds, random, progress) => {
      const made = formula(bounds, random, progress);
      const other = near(made.result, bounds, random);
      return random.next() < 0.5
        ? { topic: `${write(made)}?${other}`, answer: sign(made.result, other) }
        : { topic: `${other}?${write(made)}`, answer: sign(other, made.result) };
    },
    check: ({ topic, answer }) => comparedSides(topic, answer),
    gist: bothSides,
  },

  /** 14+2?13+2 → > Two additions or two subtractions that differ by little; whole numbers, two terms. */
  6: {
    form: '比一比',
    seconds: 20,
    name: '两个算式比大小',
    title: '两边的算式比一比，中间填什么符号？',
    numbers: { max: 20 },
    // Two terms are forced because alike reads just the first two operands and the first sign.
    make: (bounds, random, progress) => {
      const [left, right] = alike({ ...bounds, terms: 2 }, random, progress);
      return { topic: `${write(left)}?${write(right)}`, answer: sign(left.result, right.result) };
    },
    check: ({ topic, answer }) => {
      // The \1 demands the same operator on both sides, so 14+2?13-2 fails here even with the
      // right sign.
      must(/^\d+([-+])\d+\?\d+\1\d+$/.test(topic), 'not two sums or differences');
      comparedSides(topic, answer);
    },
    gist: bothSides,
  },

  /** "14+2 ? 13+2" → > like type 6; variant "number" sets a formula beside a number: "3*4 ? 15". */
  45: {
    form: '比一比',
    seconds: 25,
    name: '比较算式',
    title: '两边的算式比一比，填上合适的符号。',
    numbers: { max: 20 },
    make: (bounds, random, progress) => {
      // This variant keeps the number of terms the level sets; the pair below needs exactly two.
      // The formula stays on the left.
      if (has(bounds, 'number')) {
        const made = formula(bounds, random, progress);
        const other = near(made.result, bounds, random);
        return { topic: `${write(made)} ? ${other}`, answer: sign(made.result, other) };
      }
      const [left, right] = alike({ ...bounds, terms: 2 }, random, progress);
      return { topic: `${write(left)} ? ${write(right)}`, answer: sign(left.result, right.result) };
    },
    check: ({ topic, answer }) => comparedSides(topic, answer),
    gist: bothSides,
  },

  /**
   * x+5?x+3 → > and 3+x?5+x → <, with `ops` "-" also x-5?x-3 → <: what is compared hides the same unknown number,
   * drawn as a picture.
   */
  25: {
    form: '比一比',
    seconds: 12,
    name: '图里藏着同一个数',
    title: '图里藏着同一个数，中间填什么符号？',
    numbers: { max: 10 },
    make: (bounds, random, progress) => {
      const [a, b] = pair(bounds, random, progress);
      // Taking away more leaves less, so the arguments are swapped: x-5?x-3 calls sign(3, 5) and
      // gives <.
      if (random.pick([...bounds.ops]) === '-') return { topic: `x-${a}?x-${b}`, answer: sign(b, a) };
      const topic = random.next() < 0.5 ? `x+${a}?x+${b}` : `${a}+x?${b}+x`;
      return { topic, answer: sign(a, b) };
    },
    check: ({ topic, answer }) => {
      const sides = topic.split('?');
      // Both sides must hold x in the same position; x+5?3+x is refused.
      must(sides.every((s) => /^x[-+]\d+$/.test(s)) || sides.every((s) => /^\d+\+x$/.test(s)), 'x moves');
      // Any one number in place of x gives the same order. A large one keeps x-5 and the like well
      // above zero.
      comparedSides(topic.replace(/x/g, '5000'), answer);
    },
    gist: bothSides,
    duel: never,
  },

  /** "3+4?8": sign cards for the road. `terms` 1 compares two numbers, 2 or 3 a formula and a number. */
  115: {
    form: '比一比',
    seconds: 25,
    name: '汽车比大小',
    title: '放上大于号、小于号或等于号。',
    target: '选对符号，小汽车就出发！',
    numbers: { min: 1, max: 10, terms: 2 },
    make: (numbers, random, progress) => {
      // With one term there is no formula to build, so plain number comparison takes over.
      if (numbers.terms < 2) return compare(within(numbers, 0, 999), random, progress);
      const bounds = { ...within(numbers, 0, 999), terms: places(numbers, 2, 3) };
      const found = formula(bounds, random, progress);
      const near = nearMisses(found.result, 2, bounds, random, slipsOf(found));
      // About three in ten are equal on purpose; the others take one of two near misses.
      const other = random.next() < 0.3 ? found.result : random.pick(near);
      const text = asShown(write(found));
      return random.next() < 0.7
        ? { topic: `${text}?${other}`, answer: sign(found.result, other) }
        : { topic: `${other}?${text}`, answer: sign(other, found.result) };
    },
    check: asPrinted(({ topic, answer }) => {
      const sides = topic.split('?');
      must(sides.length === 2, 'not one blank');
      // Intermediate results count too: 3-5+4 ends at 2 but passes through -2, so it is refused.
      for (const side of sides) must(Math.min(...steps(side)) >= 0, 'below zero');
      must(answer === signBetween(evaluate(sides[0]!), evaluate(sides[1]!)), 'another sign');
    }),
    gist: bothSides,
  },

  /** "9?4?2=3": which signs? Answered in codes, 1 for + and 2 for -. `terms` 2-3. */
  81: {
    form: '口算',
    seconds: 30,
    name: '填加号减号',
    title: '填上加号或减号，让算式成立。',
    numbers: { min: 1, max: 10, terms: 3 },
    make: (numbers, random, progress) =>
      askSigns({ ...within(numbers, 0, 99), terms: places(numbers, 2, 3) }, random, progress),
    check: signsFitOneWay(2),
    duel: signed,
  },

  /** "7?3=4": plus (1) or minus (2)? Ten a level. */
  108: {
    form: '口算',
    seconds: 18,
    name: '小鸟回家选符号',
    title: '是加号，还是减号？',
    target: '选对加号或减号，送小鸟回家！',
    numbers: { min: 1, max: 20 },
    make: (numbers, random, progress) =>
      askSigns({ ...within(numbers, 0, 9999), terms: 2 }, random, progress),
    check: signsFitOneWay(1),
    duel: signed,
  },
} satisfies Entries;

/** Only formulas that no other signs would make true. */
function askSigns(bounds: Bounds, random: Random, progress: number): Question {
  return draw(bounds, () => {
    const { operands, signs, result } = formula(bounds, random, progress);
    const [a = 0, b = 0, c = 0] = operands;
    // All sign choices are tried, two for two numbers and four for three. 9?4?2=3 yields 15, 11, 7
    // and 3, so only minus, minus fits and the answer is 2,2. 5?0=5 fits both ways and is dropped,
    // as is 9?2?2=9.
    const results = operands.length === 2 ? [a + b, a - b] : [a + b + c, a + b - c, a - b + c, a - b - c];
    if (results.filter((n) => n === result).length !== 1) return null;
    return {
      topic: `${operands.join('?')}=${result}`,
      answer: signs.map((sign) => (sign === '+' ? 1 : 2)).join(','),
    };
  });
}

/** Equal now and then, else a neighbour or what a forgotten carry would give. */
function near(result: number, bounds: Bounds, random: Random): number {
  if (random.next() < 0.2) return result;
  // The smallest visible difference: with one decimal place and no unit it is 0.1.
  const step = (bounds.unit ?? 1) / 10 ** (bounds.places ?? 0);
  const away = [-2, -1, 1, 2, ...(result > 10 ? [-10, 10] : [])];
  const places = bounds.places ?? 0;
  // Rounding removes floating-point residue, such as 0.30000000000000004 for 0.1 + 0.2. The limits
  // then cut candidates: 10 in a range of 0 to 10 leaves 8 and 9.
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
    // Shifting a number by one would mostly leave a remainder, so the second division is drawn
    // afresh and kept if its quotient is at most 2 away and its text differs.
    if (sign === '/') {
      const right = formula({ ...bounds, ops: '/' }, random, progress);
      return Math.abs(right.result - left.result) <= 2 && write(right) !== write(left) ? [left, right] : null;
    }
    const step = bounds.unit ?? 1;
    // The fifth change keeps sums and differences equal: 8+5 becomes 9+4, 9-4 becomes 10-5. A
    // product does change: 5*4 becomes 6*3.
    const [da, db] = random.pick([
      [step, 0],
      [-step, 0],
      [0, step],
      [0, -step],
      [step, sign === '-' ? step : -step],
      [2 * step, -step],
    ] as const);
    // Subtraction is never turned round, as 9-4 would become 4-9.
    const [c, d] = sign !== '-' && random.next() < 0.15 ? [b, a] : [a + da, b + db];
    const result = sign === '+' ? c + d : sign === '-' ? c - d : c * d;
    const all = [c, d, result];
    if (has(bounds, 'ones') && d > 9) return null;
    // The last test also catches turned pairs of equal numbers, where 4+4 would stand beside
    // itself.
    if (all.some((n) => n < bounds.min || n > bounds.max) || (c === a && d === b)) return null;
    // A subtraction borrows exactly when adding back carries: 13-5=8, and 8+5 passes ten. Products
    // have no such test, so they take the level's own value and pass the next line.
    const carried = sign === '+' ? carries(c, d) : sign === '-' ? carries(result, d) : bounds.carry;
    if (bounds.carry !== undefined && bounds.carry !== carried) return null;
    return [left, { operands: [c, d], signs: [sign], result }];
  });
}
