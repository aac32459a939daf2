import { linked, paired } from '../../checkers/matching.ts';
import type { Bounds } from '../../making/draws.ts';
import { distinct } from '../../making/numbers.ts';
import { places, within } from '../../making/screens.ts';
import type { Question } from '../../question.ts';
import type { Random } from '../../random.ts';
import { closeness } from '../efforts.ts';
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
    effort: closeness,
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
    effort: closeness,
  },

  /** Bottles with as many pictures as the drawer has dots. */
  91: {
    form: '数一数',
    seconds: 25,
    name: '瓶子找抽屉',
    title: '瓶子里有几个？放进圆点一样多的抽屉。',
    numbers: { min: 1, max: 6, terms: 3 },
    make: pairs,
    check: paired,
    gist: anyOrder,
    effort: closeness,
  },

  /** Bottles with a numeral. */
  92: {
    form: '数一数',
    seconds: 25,
    name: '数字瓶找抽屉',
    title: '看看数字，放进圆点一样多的抽屉。',
    numbers: { min: 1, max: 10, terms: 3 },
    make: pairs,
    check: paired,
    gist: anyOrder,
    effort: closeness,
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
    effort: closeness,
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
    effort: closeness,
  },
} satisfies Entries;

/** 3,1,2|2,3,1: `terms` groups on the left, the same numbers in any order on the right. */
function links(bounds: Bounds, random: Random, progress: number): Question {
  const left = distinct(bounds.terms, bounds, random, progress);
  const right = random.shuffle(left);
  return {
    topic: `${left.join(',')}|${right.join(',')}`,
    answer: left.map((n) => right.indexOf(n) + 1).join(','),
  };
}

function pairs(numbers: Bounds, random: Random, progress: number): Question {
  const count = progress < 0.4 ? 2 : places(numbers, 2, 3);
  const fields = distinct(count, within(numbers, 1, 10), random, progress);
  return { topic: `${fields.join(',')}|${random.shuffle(fields).join(',')}`, answer: fields.join(',') };
}
