import { equationUpTo, filled } from '../../checkers/equations.ts';
import { oneBlank } from '../../checkers/formulas.ts';
import { asPrinted, must } from '../../checkers/reading.ts';
import { ask, blankOf, equation } from '../../making/asking.ts';
import { type Bounds, draw } from '../../making/draws.ts';
import { formula } from '../../making/formula.ts';
import { asShown, places, within } from '../../making/screens.ts';
import type { Question } from '../../question.ts';
import type { Random } from '../../random.ts';
import type { Entries } from '../entry.ts';

/** One number is missing. */
export const formulas = {
  /** 35+47=? All of `formula`; variants "part" 35+?=82 and "any". */
  1: {
    form: '口算',
    seconds: 12,
    name: '口算填空',
    title: '算一算，问号里填几？',
    chained: true,
    numbers: { max: 20 },
    make: equation,
    check: oneBlank(9),
  },

  /** 35+42=? written as a column, answer up to 99. Like type 1, additions and subtractions of two terms. */
  5: {
    form: '竖式',
    seconds: 15,
    name: '竖式口算',
    title: '看着竖式算一算，得几？',
    variants: {
      carrying: { title: '个位满十就进1。算一算，得几？' },
      borrowing: { title: '个位不够减就退1。算一算，得几？' },
    },
    numbers: { max: 99 },
    make: (bounds, random, progress) =>
      short(bounds, () => equation({ ...bounds, terms: 2 }, random, progress)),
    check: oneBlank(2, (topic) => must(/^[\d?]+[-+][\d?]+=[\d?]+$/.test(topic), 'no column of two numbers')),
  },

  /** "3,+,?,=,8": the formula in single cells. `variant`. */
  86: {
    form: '口算',
    seconds: 15,
    name: '算式找空缺',
    title: '算式里少了哪个数？',
    numbers: { min: 1, max: 10 },
    make: (numbers, random, progress) => {
      const { topic, answer } = askOne(within(numbers, 0, 99), random, progress);
      return { topic: topic.match(/\d+|\D/g)!.join(','), answer };
    },
    check: ({ topic, answer }) => {
      must(topic.split(',').length === 5, 'the row has five cells');
      filled(topic.replaceAll(',', ''), answer, 0, 99);
    },
  },

  /** "3+?=7": with as many counting sticks as the largest number, up to 20. `variant`. */
  87: {
    form: '看图列式',
    seconds: 15,
    name: '小棒算一算',
    title: '数一数小棒，问号里填几？',
    numbers: { min: 1, max: 10 },
    make: (numbers, random, progress) => askOne(within(numbers, 0, 20), random, progress),
    check: equationUpTo(20),
  },

  /** "15-?=11": `variant` "result" or "part", absent both. */
  84: {
    form: '看图列式',
    seconds: 15,
    name: '计数器上算一算',
    title: '看看计数器的珠子，问号里填几？',
    numbers: { min: 1, max: 20 },
    make: (numbers, random, progress) => askOne(within(numbers, 0, 99), random, progress),
    check: equationUpTo(99),
  },

  /** "12-5=?": full screen; without `carry: false` the beads of both numbers pile up on one rod. `variant` as 84. */
  123: {
    form: '看图列式',
    seconds: 20,
    name: '算盘加减',
    title: '看看珠子，问号里填几？',
    target: '看看珠子，算一算得几！',
    numbers: { min: 1, max: 20, carry: false },
    make: (numbers, random, progress) => askOne(within(numbers, 1, 99), random, progress),
    check: equationUpTo(99),
  },

  /** "12-3-4=?": any signs, `terms` 2-4. `variant` "part" 12-?=5. */
  97: {
    form: '口算',
    seconds: 15,
    name: '烟花算式',
    title: '算对了，就能点亮烟花！',
    target: '算一算，点亮漂亮的烟花！',
    chained: true,
    numbers: { min: 1, max: 20, terms: 2, variant: 'result' },
    make: (numbers, random, progress) => {
      const found = formula({ ...within(numbers, 0, 9999), terms: places(numbers, 2, 4) }, random, progress);
      return ask(found, blankOf(found, numbers, random, progress));
    },
    check: equationUpTo(9999, 4),
  },

  /**
   * "3+?=7": climb the tree with the right number. `variant` "result" or "part", absent both. Ten a level. The
   * screen makes up the wrong numbers, at most five away: whole tens would give the answer away.
   */
  107: {
    form: '口算',
    seconds: 18,
    name: '小鸟回家',
    title: '算一算，问号是几？',
    target: '算对一题，就能救下一只小鸟！',
    numbers: { min: 1, max: 20 },
    make: (numbers, random, progress) => {
      const { topic, answer } = askOne(within(numbers, 0, 9999), random, progress);
      return { topic: asShown(topic), answer };
    },
    check: asPrinted(equationUpTo(9999)),
  },
} satisfies Entries;

export function askOne(bounds: Bounds, random: Random, progress: number): Question {
  const found = formula({ ...bounds, terms: 2 }, random, progress);
  return ask(found, blankOf(found, bounds, random, progress));
}

/** Draws until the answer has the two digits at most that the screen lets a child type. */
function short(bounds: Bounds, make: () => Question): Question {
  return draw(bounds, () => {
    const question = make();
    return question.answer.length <= 2 ? question : null;
  });
}
