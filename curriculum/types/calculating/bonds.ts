import { numberBond } from '../../checkers/equations.ts';
import { must } from '../../checkers/reading.ts';
import { type Bounds, rising } from '../../making/draws.ts';
import { splits } from '../../making/numbers.ts';
import { within } from '../../making/screens.ts';
import type { Question } from '../../question.ts';
import type { Random } from '../../random.ts';
import type { Entries } from '../entry.ts';

const styles = ['merge', 'split', 'part', 'both'];

/**
 * A whole up to 10 and its two parts. `variant` "merge" 3+4=?, "split" 7=3+?, "part" 3+?=7, "both" 7=?+? (every way
 * to split it is right); several of them take turns; absent: all, in this order. `tables` [10]: the whole is 10.
 */
export const bonds = {
  /** "7=3+?": drag pictures into the empty part. */
  78: {
    form: '分与合',
    seconds: 20,
    name: '拖图分与合',
    title: '问号里要放几个？拖一拖。',
    numbers: { min: 1, max: 10 },
    make: bond,
    check: numberBond,
  },

  /** "7=3+?|7=3+?": type the number; the pictures hide the same part. */
  79: {
    form: '分与合',
    seconds: 20,
    name: '看图填分与合',
    title: '数一数，把空格填完整。',
    numbers: { min: 1, max: 10 },
    make: (numbers, random, progress) => {
      const { topic, answer } = bond(numbers, random, progress);
      return { topic: `${topic}|${topic}`, answer };
    },
    check: ({ topic, answer }) => {
      const [pictures = '', numbers = '', ...more] = topic.split('|');
      must(more.length === 0 && pictures === numbers, 'pictures and numbers differ');
      numberBond({ topic: numbers, answer });
    },
  },

  /** "7=3+?": drag carts for the animals of the empty land. */
  124: {
    form: '分与合',
    seconds: 30,
    name: '动物坐小车',
    title: '每只动物一辆车，空地上放几辆？',
    target: '动物要坐小车，分一分，合一合！',
    numbers: { min: 1, max: 10 },
    make: bond,
    check: numberBond,
  },
} satisfies Entries;

function bond(numbers: Bounds, random: Random, progress: number): Question {
  const { min, max, tables, variant } = within(numbers, 1, 10);
  const whole = tables ? random.pick(tables) : rising(Math.max(2 * min, 2), max, random, progress);
  const ways = splits(whole, min);
  const [first, second] = random.pick(ways);
  const swap = random.next() < 0.5;
  const parts = swap ? `?+${second}` : `${first}+?`;
  const missing = `${swap ? first : second}`;
  const style = variant
    ? random.pick(variant.split(' '))
    : styles[random.int(Math.floor(progress * 2), 1 + Math.round(progress * 2))];
  switch (style) {
    case 'merge':
      return { topic: `${first}+${second}=?`, answer: `${whole}` };
    case 'split':
      return { topic: `${whole}=${parts}`, answer: missing };
    case 'part':
      return { topic: `${parts}=${whole}`, answer: missing };
    default:
      return { topic: `${whole}=?+?`, answer: ways.map((way) => way.join(',')).join('|') };
  }
}
