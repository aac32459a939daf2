import { type Bounds, distinct } from '../../arithmetic.ts';
import { linked, paired } from '../../checkers/matching.ts';
import type { Question } from '../../question.ts';
import type { Random } from '../../random.ts';
import { places, within } from '../../screens.ts';
import type { Entries } from '../entry.ts';
import { anyOrder } from '../gists.ts';

/** What belongs together? */
export const matching = {
  /** Pictures to pictures. */
  58: {
    form: '数一数',
    seconds: 25,
    name: '图和图连一连',
    title: '一样多的连在一起。',
    numbers: { terms: 3 },
    make: links,
    check: linked,
    gist: anyOrder,
  },

  /** Pictures to numerals. */
  59: {
    form: '数一数',
    seconds: 25,
    name: '图和数连一连',
    title: '有几个，就连到几。',
    numbers: { terms: 3 },
    make: links,
    check: linked,
    gist: anyOrder,
  },

  /** Bottles with as many pictures as the drawer has dots. */
  91: {
    form: '数一数',
    seconds: 25,
    name: '瓶子找抽屉',
    title: '数一数，把瓶子放进点数一样的抽屉。',
    numbers: { min: 1, max: 6, terms: 2 },
    make: pairs,
    check: paired,
    gist: anyOrder,
  },

  /** Bottles with a numeral. */
  92: {
    form: '数一数',
    seconds: 25,
    name: '数字瓶找抽屉',
    title: '看看数字，把瓶子放进点数一样的抽屉。',
    numbers: { min: 1, max: 10, terms: 3 },
    make: pairs,
    check: paired,
    gist: anyOrder,
  },

  /** Bottles with as many seeds as the field has plots. */
  99: {
    form: '数一数',
    seconds: 35,
    name: '种子瓶种菜',
    title: '数一数田里有几格，拖来一样多的种子瓶。',
    target: '数一数田里的格子，帮小农夫种菜！',
    numbers: { min: 1, max: 6, terms: 2 },
    make: pairs,
    check: paired,
    gist: anyOrder,
  },

  /** Seed bags with a numeral. */
  100: {
    form: '数一数',
    seconds: 35,
    name: '种子袋种菜',
    title: '数一数田里有几格，拖来数字一样的种子袋。',
    target: '看看种子袋上的数字，帮小农夫种菜！',
    numbers: { min: 1, max: 10, terms: 2 },
    make: pairs,
    check: paired,
    gist: anyOrder,
  },
} satisfies Entries;

/** 3,1,2|2,3,1: `terms` groups on the left, the same numbers in another order on the right. */
function links(bounds: Bounds, random: Random, progress: number): Question {
  const left = distinct(bounds.terms, bounds, random, progress);
  let right = random.shuffle(left);
  if (right.join() === left.join()) right = [...right.slice(1), right[0]!];
  return {
    topic: `${left.join(',')}|${right.join(',')}`,
    answer: left.map((n) => right.indexOf(n) + 1).join(','),
  };
}

function pairs(numbers: Bounds, random: Random, progress: number): Question {
  const fields = distinct(places(numbers, 2, 3), within(numbers, 1, 10), random, progress);
  // Never the same order, or the child could pair them without counting.
  const turn = random.int(1, fields.length - 1);
  const carriers = [...fields.slice(turn), ...fields.slice(0, turn)];
  return { topic: `${fields.join(',')}|${carriers.join(',')}`, answer: fields.join(',') };
}
