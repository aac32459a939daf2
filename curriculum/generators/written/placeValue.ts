import { draw, generator, has, rising, sequence } from '../../arithmetic.ts';
import type { Generator } from '../../question.ts';
import { inChinese } from './chinese.ts';

/** Tens, ones and the order of numbers. */
export const placeValue: Generator[] = [
  /** 10+4=? → 14: a block of ten and single blocks; 11 to 20. */
  generator(16, { min: 11, max: 20 }, ({ min, max }, random, progress) => {
    const n = rising(Math.max(10, min), Math.min(20, max), random, progress);
    return { topic: `10+${n - 10}=?`, answer: `${n}` };
  }),

  /** 2+5=? → 25: two counters in the column of tens, five in that of ones; 10 to 99. */
  generator(17, { min: 11, max: 99 }, ({ min, max }, random, progress) => {
    const n = rising(Math.max(10, min), Math.min(99, max), random, progress);
    return { topic: `${Math.floor(n / 10)}+${n % 10}=?`, answer: `${n}` };
  }),

  /** 1+?=12 → 2: the number is read out (十二) and one of its two digits is missing; 10 to 99. */
  generator(18, { min: 11, max: 20 }, ({ min, max }, random, progress) => {
    const n = rising(Math.max(10, min), Math.min(99, max), random, progress);
    const tens = Math.floor(n / 10);
    const ones = n % 10;
    return random.next() < 0.6
      ? { topic: `${tens}+?=${n}`, answer: `${ones}` }
      : { topic: `?+${ones}=${n}`, answer: `${tens}` };
  }),

  /**
   * 11-12-13-?-15 → 14: `terms` numbers (4 to 6 fit) by steps of `unit`, up to 99; variant "down" counts backwards,
   * "both" either way.
   */
  generator(19, { max: 20, terms: 5 }, (bounds, random, progress) => {
    const down = has(bounds, 'down') || (has(bounds, 'both') && random.next() < 0.5);
    const list = sequence({ ...bounds, max: Math.min(bounds.max, 99) }, random, progress, down);
    // Seeing two neighbours first is easier than having to count back from them.
    const blank = random.int(progress < 0.4 ? 2 : 0, list.length - 1);
    return { topic: list.map((n, i) => (i === blank ? '?' : n)).join('-'), answer: `${list[blank]}` };
  }),

  /** 三百零五 → 3,0,5: writing a number that is read out, with more zeros than chance would give. */
  generator(47, { min: 100, max: 999 }, (bounds, random, progress) => {
    const n = draw(bounds, (round) => {
      const n = rising(bounds.min, bounds.max, random, progress);
      const wantsZero = round < 20 && bounds.max > 99 && random.next() < 0.5;
      return wantsZero && !`${n}`.includes('0') ? null : n;
    });
    return { topic: inChinese(n), answer: [...`${n}`].join(',') };
  }),
];
