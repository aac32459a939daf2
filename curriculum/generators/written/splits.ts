import { allTables, type Bounds, draw, formula, generator, has, rising, splits } from '../../arithmetic.ts';
import type { Generator, Question } from '../../question.ts';
import type { Random } from '../../random.ts';

interface Split {
  whole: number;
  first: number;
  second: number;
}

function split({ min, max }: Bounds, random: Random, progress: number): Split {
  return draw({ min, max }, () => {
    const whole = rising(Math.max(max > 5 ? 3 : 2, 2 * min), max, random, progress);
    const first = random.int(min, whole - min);
    const dull = Math.min(first, whole - first) === 0 && random.next() < 0.6;
    return dull ? null : { whole, first, second: whole - first };
  });
}

/**
 * "5-2-?" and 3: whole, first part, second part, of which one is asked for: "part", "whole" or, when the variant names
 * both, either.
 */
function diagram(bounds: Bounds, random: Random, progress: number): Question {
  const { whole, first, second } = split(bounds, random, progress);
  if (has(bounds, 'whole') && !(has(bounds, 'part') && random.next() < 0.6))
    return { topic: `?-${first}-${second}`, answer: `${whole}` };
  return random.next() < 0.5
    ? { topic: `${whole}-${first}-?`, answer: `${second}` }
    : { topic: `${whole}-?-${second}`, answer: `${first}` };
}

/**
 * The diagram above; variant "both" asks for both parts: 7-?-? → 1,6|2,5|3,4|4,3|5,2|6,1 (nine questions, wholes from 2
 * to 10), "both part" now for both, now for one.
 */
function circles(bounds: Bounds, random: Random, progress: number): Question {
  const both = has(bounds, 'both') && !(has(bounds, 'part') && random.next() < 0.5);
  if (!both) return diagram(bounds, random, progress);
  const whole = rising(Math.max(2, bounds.min), Math.min(bounds.max, 10), random, progress);
  return {
    topic: `${whole}-?-?`,
    answer: splits(whole)
      .map((parts) => parts.join(','))
      .join('|'),
  };
}

/** The same diagram with one group of pictures split into two: 5-2-?,5-2-? → 3. Up to 10 pictures. */
function pictures(bounds: Bounds, random: Random, progress: number): Question {
  const question = diagram({ ...bounds, max: Math.min(bounds.max, 10) }, random, progress);
  return { topic: `${question.topic},${question.topic}`, answer: question.answer };
}

/** Two groups of pictures that merge into the third: ?-4-1,4-1-? → 5. The circles keep the whole first. */
function mergingPictures(bounds: Bounds, random: Random, progress: number): Question {
  const { topic, answer } = pictures(bounds, random, progress);
  const [whole, first, second] = topic.split(',')[0]!.split('-');
  return { topic: `${whole}-${first}-${second},${first}-${second}-${whole}`, answer };
}

/**
 * 2+?=5,5-2-3 → 3: the diagram shows all numbers, an equation beside it asks for one. `ops` chooses the equation;
 * variant "part" asks for an operand.
 */
function diagramWithEquation(bounds: Bounds, random: Random, progress: number): Question {
  const { whole, first, second } = split({ ...bounds, max: Math.min(bounds.max, 99) }, random, progress);
  const shown = `${whole}-${first}-${second}`;
  const plus = random.pick([...bounds.ops]) === '+';
  if (has(bounds, 'part')) {
    return plus
      ? { topic: `${first}+?=${whole},${shown}`, answer: `${second}` }
      : { topic: `${whole}-?=${second},${shown}`, answer: `${first}` };
  }
  return plus
    ? { topic: `${first}+${second}=?,${shown}`, answer: `${whole}` }
    : { topic: `${whole}-${first}=?,${shown}`, answer: `${second}` };
}

/**
 * 9+1+4=14,9+5=? → 14: the smaller number is split so that one part fills the other number up to ten. Sums from 11 to
 * 18 within `min` to `max`; variant "part" asks for one of the parts: 9+?+4=14,9+5=14 → 1. `tables` [9]:
 * one of the two numbers is 9.
 */
function makeTen(bounds: Bounds, random: Random, progress: number): Question {
  const [a, b] = draw(bounds, () => {
    const sum = rising(Math.max(11, bounds.min), Math.min(18, bounds.max), random, progress);
    const a = random.int(2, 9);
    const b = sum - a;
    const asked = !bounds.tables || bounds.tables.includes(a) || bounds.tables.includes(b);
    return asked && b >= 2 && b <= 9 ? [a, b] : null;
  });
  const sum = a + b;
  // In the order in which the chain reads: 9+(1+4) or (3+1)+9.
  const chain = a >= b ? [a, 10 - a, sum - 10] : [sum - 10, 10 - b, b];
  if (!has(bounds, 'part')) return { topic: `${chain.join('+')}=${sum},${a}+${b}=?`, answer: `${sum}` };
  const blank = (a >= b ? 1 : 0) + random.int(0, 1);
  const shown = chain.map((n, i) => (i === blank ? '?' : n));
  return { topic: `${shown.join('+')}=${sum},${a}+${b}=${sum}`, answer: `${chain[blank]}` };
}

/**
 * 3,13-5=8 → 3: 13 is broken into 10 and 3. The first number says which place of the picture is asked for. First the
 * steps (the ones, ten minus 5), later the difference; variant "result" asks for the difference only. `tables` [9]:
 * only 9 is taken away.
 */
function breakTen(bounds: Bounds, random: Random, progress: number): Question {
  const [a, b] = draw(bounds, () => {
    const a = rising(Math.max(11, bounds.min), Math.min(18, bounds.max), random, progress);
    const b = random.pick(bounds.tables ?? allTables);
    return b > a - 10 ? [a, b] : null;
  });
  const places = [a, b, a - b, a - 10, 10, 10 - b];
  const place = has(bounds, 'result') || random.next() < 0.3 + 0.5 * progress ? 2 : random.pick([3, 5]);
  return { topic: `${place},${a}-${b}=${a - b}`, answer: `${places[place]}` };
}

/**
 * 12-9=?,9+3=12 → 3: the question and, below it, the opposite calculation with the same cubes. `ops` "+" asks
 * 9+?=12,12-9=3. Sums up to 20; `carry` as in `formula`.
 */
function opposites(bounds: Bounds, random: Random, progress: number): Question {
  const sum = formula(
    { ...bounds, ops: '+', terms: 2, max: Math.min(bounds.max, 20), places: 0 },
    random,
    progress,
  );
  const [a, b] = sum.operands;
  return random.pick([...bounds.ops]) === '+'
    ? { topic: `${a}+?=${sum.result},${sum.result}-${a}=${b}`, answer: `${b}` }
    : { topic: `${sum.result}-${a}=?,${a}+${b}=${sum.result}`, answer: `${b}` };
}

/** Splitting and joining numbers. The whole always stands in the first circle. */
export const splitting: Generator[] = [
  generator(8, { variant: 'part' }, circles),
  generator(9, { variant: 'whole' }, circles),
  generator(10, { variant: 'part' }, pictures),
  generator(11, { variant: 'whole' }, pictures),
  generator(12, { variant: 'part' }, mergingPictures),
  generator(13, { variant: 'whole' }, mergingPictures),
  generator(14, { ops: '-' }, diagramWithEquation),
  generator(15, { ops: '+' }, diagramWithEquation),
  generator(21, { max: 20, ops: '-' }, opposites),
  generator(22, { max: 18 }, makeTen),
  generator(23, { max: 18 }, breakTen),
];
