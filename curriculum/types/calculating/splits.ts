import { besideEquation, splitNumber, splitPictures } from '../../checkers/splits.ts';
import { ask, blankOf } from '../../making/asking.ts';
import { type Bounds, draw, has, rising } from '../../making/draws.ts';
import type { Formula } from '../../making/formula.ts';
import { splits } from '../../making/numbers.ts';
import type { Question } from '../../question.ts';
import type { Random } from '../../random.ts';
import { merged } from '../duels.ts';
import type { Entries } from '../entry.ts';

/** Splitting and joining numbers. The whole always stands in the first circle. */
export const splitting = {
  8: {
    form: '分与合',
    seconds: 15,
    name: '分一分',
    title: '这个数可以分成几和几？',
    numbers: { variant: 'part' },
    make: circles,
    check: splitNumber,
  },

  9: {
    form: '分与合',
    seconds: 15,
    name: '合一合',
    title: '看看怎么分、怎么合，空圆圈里填几？',
    numbers: { variant: 'whole' },
    make: circles,
    check: splitNumber,
    duel: merged,
  },

  10: {
    form: '分与合',
    seconds: 15,
    name: '看图分一分',
    title: '看图数一数，空圆圈里填几？',
    numbers: { variant: 'part' },
    make: pictures,
    check: splitPictures(0),
  },

  11: {
    form: '分与合',
    seconds: 15,
    name: '看图分，想想合',
    title: '看看图怎么分，空圆圈里填几？',
    numbers: { variant: 'whole' },
    make: pictures,
    check: splitPictures(0),
  },

  12: {
    form: '分与合',
    seconds: 15,
    name: '看图合，想想分',
    title: '看看图怎么合，空圆圈里填几？',
    numbers: { variant: 'part' },
    make: mergingPictures,
    check: splitPictures(2),
    duel: merged,
  },

  13: {
    form: '分与合',
    seconds: 15,
    name: '看图合一合',
    title: '合起来是几？空圆圈里填一填。',
    numbers: { variant: 'whole' },
    make: mergingPictures,
    check: splitPictures(2),
    duel: merged,
  },

  14: {
    form: '看图列式',
    seconds: 12,
    name: '看分成图写算式',
    title: '看看这个数怎么分，问号里填几？',
    numbers: { ops: '-' },
    make: diagramWithEquation,
    check: besideEquation,
  },

  15: {
    form: '看图列式',
    seconds: 12,
    name: '看合成图写算式',
    title: '看看两个数怎么合，问号里填几？',
    numbers: { ops: '+' },
    make: diagramWithEquation,
    check: besideEquation,
  },
} satisfies Entries;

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
 * 2+?=5,5-2-3 → 3: the diagram shows all numbers, an equation beside it asks for one of them. `ops` chooses the equation;
 * `variant` "result" or "part", absent both.
 */
function diagramWithEquation(bounds: Bounds, random: Random, progress: number): Question {
  const { whole, first, second } = split({ ...bounds, max: Math.min(bounds.max, 99) }, random, progress);
  // Either part comes first, or the answer would always stand in the same circle.
  const [a, b] = random.next() < 0.5 ? [first, second] : [second, first];
  const made: Formula =
    random.pick([...bounds.ops]) === '+'
      ? { operands: [a, b], signs: ['+'], result: whole }
      : { operands: [whole, a], signs: ['-'], result: b };
  const { topic, answer } = ask(made, blankOf(made, bounds, random, progress));
  return { topic: `${topic},${whole}-${first}-${second}`, answer };
}
