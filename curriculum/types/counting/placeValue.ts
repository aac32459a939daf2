import { upToHundred } from '../../checkers/counting.ts';
import { fromChinese } from '../../checkers/numerals.ts';
import { must, tokens, whole } from '../../checkers/reading.ts';
import { inChinese } from '../../making/chinese.ts';
import { type Bounds, draw, rising } from '../../making/draws.ts';
import { within } from '../../making/screens.ts';
import type { Question } from '../../question.ts';
import type { Random } from '../../random.ts';
import { counted, inWords } from '../duels.ts';
import { alike } from '../efforts.ts';
import type { Entries } from '../entry.ts';

/** Tens and ones: reading and writing numbers. */
export const placeValue = {
  /** 10+4=? → 14: a block of ten and single blocks; 11 to 20. */
  16: {
    form: '数一数',
    seconds: 12,
    name: '看方块写数',
    title: '一条是十个，一共有多少个？',
    numbers: { min: 11, max: 20 },
    make: ({ min, max }, random, progress) => {
      const n = rising(Math.max(10, min), Math.min(20, max), random, progress);
      return { topic: `10+${n - 10}=?`, answer: `${n}` };
    },
    check: ({ topic, answer }) => {
      const ones = whole(tokens(topic)[2]!, 0, 10);
      must(whole(answer) === 10 + ones, 'another number of blocks');
    },
  },

  /** 2+5=? → 25: two counters in the column of tens, five in that of ones; 10 to 99. */
  17: {
    form: '数一数',
    seconds: 12,
    name: '几个十和几个一',
    title: '左边有几个十，右边有几个一，这个数是几？',
    numbers: { min: 11, max: 99 },
    make: ({ min, max }, random, progress) => {
      const n = rising(Math.max(10, min), Math.min(99, max), random, progress);
      return { topic: `${Math.floor(n / 10)}+${n % 10}=?`, answer: `${n}` };
    },
    check: ({ topic, answer }) => {
      const [tens, , ones] = tokens(topic);
      must(whole(answer) === whole(tens!, 1, 9) * 10 + whole(ones!, 0, 9), 'other columns');
    },
    duel: counted,
  },

  /** 1+?=12 → 2: the number is read out (十二) and one of its two digits is missing; 10 to 99. */
  18: {
    form: '数一数',
    seconds: 12,
    name: '十位和个位',
    title: '读一读这个数，空格里填几？',
    numbers: { min: 11, max: 20 },
    make: ({ min, max }, random, progress) => {
      const n = rising(Math.max(10, min), Math.min(99, max), random, progress);
      const tens = Math.floor(n / 10);
      const ones = n % 10;
      return random.next() < 0.6
        ? { topic: `${tens}+?=${n}`, answer: `${ones}` }
        : { topic: `?+${ones}=${n}`, answer: `${tens}` };
    },
    check: ({ topic, answer }) => {
      const [tens, , ones, , all] = tokens(topic);
      must((tens === '?') !== (ones === '?'), 'not one blank');
      const written = `${tens}${ones}`.replace('?', answer);
      must(written === all && whole(written, 10, 99) > 0, 'another digit');
    },
    duel: ({ topic }, random) => counted({ topic, answer: topic.split('=')[1]! }, random),
  },

  /** "37": read the number. */
  82: {
    form: '数一数',
    seconds: 12,
    name: '计数器上是几',
    title: '计数器上是几？',
    numbers: { min: 1, max: 20 },
    make: readNumber,
    check: upToHundred,
  },

  /** "36": read the number, full screen. */
  122: {
    form: '数一数',
    seconds: 20,
    name: '算盘上的数',
    title: '看看珠子，问号里填几？',
    target: '看看珠子，认一认大一点的数！',
    numbers: { min: 1, max: 99 },
    make: readNumber,
    check: upToHundred,
  },

  /** 三百零五 → 3,0,5: writing a number that is read out. The 0 inside is what is hard: most numbers have one. */
  47: {
    form: '读题填空',
    seconds: 15,
    name: '读数写数',
    title: '读一读这个数，把它写出来。',
    numbers: { min: 100, max: 999 },
    make: (bounds, random, progress) => {
      const hasZero = bounds.max > 99 && random.next() < 0.6 + 0.2 * progress;
      const n = draw(bounds, () => {
        const n = rising(bounds.min, bounds.max, random, progress);
        return hasZero && !/[1-9]0+[1-9]/.test(`${n}`) ? null : n;
      });
      return { topic: inChinese(n), answer: [...`${n}`].join(',') };
    },
    check: ({ topic, answer }) => {
      must(fromChinese(topic) === Number(answer.replace(/,/g, '')), 'another number');
      must(/^\d(,\d)*$/.test(answer), 'one digit belongs into each box');
    },
    effort: alike,
    duel: inWords,
  },
} satisfies Entries;

function readNumber(numbers: Bounds, random: Random, progress: number): Question {
  const { min, max } = within(numbers, 1, 99);
  const number = `${rising(min, max, random, progress)}`;
  return { topic: number, answer: number };
}
