import { comparedNumbers, comparedPictures, comparedSides } from '../../checkers/comparing.ts';
import { must, outermost, whole, wholes } from '../../checkers/reading.ts';
import { type Bounds, draw, has } from '../../making/draws.ts';
import { distinct, pair, sign } from '../../making/numbers.ts';
import { MOST_SCATTERED, within } from '../../making/screens.ts';
import type { Question } from '../../question.ts';
import type { Random } from '../../random.ts';
import { counted, never } from '../duels.ts';
import { alike, closeness, closenessOfPictures } from '../efforts.ts';
import type { Entries } from '../entry.ts';
import { anyOrder, bothSides } from '../gists.ts';

/** Which is more, which is larger? */
export const comparing = {
  /**
   * 3,5|2 → 5: two groups. The level's title asks which has more, or with the variant "fewer" which has fewer.
   * `layout` 0 scattered (up to 10), 1 in rows, 2 in rows with lines between the pairs.
   */
  63: {
    form: '比一比',
    seconds: 12,
    name: '哪组多哪组少',
    title: '比一比，点一点多的那一组。',
    variants: { fewer: { title: '比一比，点一点少的那一组。' } },
    make: (bounds, random, progress) => {
      const layout = bounds.layout ?? Math.round(2 * (1 - progress));
      const max = layout === 0 ? Math.min(bounds.max, 10) : bounds.max;
      const groups = distinct(2, { ...bounds, max }, random, progress);
      const answer = has(bounds, 'fewer') ? Math.min(...groups) : Math.max(...groups);
      return { topic: `${groups.join(',')}|${layout}`, answer: `${answer}` };
    },
    check: ({ topic, answer }) => {
      const [groups = '', layout = ''] = topic.split('|');
      const counts = wholes(groups, ',', 1, whole(layout, 0, 2) === 0 ? 10 : 20);
      must(counts.length === 2, 'not two groups');
      outermost(counts, answer);
    },
    gist: anyOrder,
    effort: closenessOfPictures,
    duel: counted,
  },

  /** 3,7,5,9 → 9: four numerals. The level's title asks for the largest, or with the variant "smallest" for that. */
  64: {
    form: '比一比',
    seconds: 12,
    name: '数字比大小',
    title: '哪个数最大？点一点。',
    variants: { smallest: { title: '哪个数最小？点一点。' } },
    make: fourNumerals,
    check: ({ topic, answer }) => {
      const numbers = wholes(topic, ',');
      must(numbers.length === 4, 'not four cards');
      outermost(numbers, answer);
    },
    gist: anyOrder,
    effort: closeness,
    duel: never,
  },

  /**
   * "4,6|2": two herds; only the level's title asks. `variant` "more" (which has more?) or "fewer"; `layout` 0
   * scattered, 1 in columns, 2 in columns with lines between them; absent: from lines to scattered.
   */
  113: {
    form: '比一比',
    seconds: 15,
    name: '动物哪边多',
    title: '哪边的小动物多？点一点。',
    target: '比一比，哪边的小动物多？',
    variants: { fewer: { title: '哪边的小动物少？点一点。', target: '比一比，哪边的小动物少？' } },
    numbers: { min: 1, max: 10, variant: 'more' },
    make: (numbers, random, progress) => {
      const [left, right] = pair(within(numbers, 1, 10), random, progress, 0);
      const layout = numbers.layout ?? Math.round(2 * (1 - progress));
      const answer = has(numbers, 'fewer') ? Math.min(left, right) : Math.max(left, right);
      return { topic: `${left},${right}|${layout}`, answer: `${answer}` };
    },
    check: ({ topic, answer }) => {
      const [herds = '', layout = ''] = topic.split('|');
      whole(layout, 0, 2);
      const counts = wholes(herds, ',', 1, 10);
      must(counts.length === 2, 'not two herds');
      outermost(counts, answer);
    },
    gist: anyOrder,
    effort: closenessOfPictures,
    duel: counted,
  },

  /** "3,7,5,9": four gophers; only the level's title asks. `variant` "largest" or "smallest". */
  118: {
    form: '比一比',
    seconds: 15,
    name: '打地鼠',
    title: '哪个数最大？快点一点。',
    target: '地鼠钻出来啦，找到最大的数！',
    variants: { smallest: { title: '哪个数最小？快点一点。', target: '地鼠钻出来啦，找到最小的数！' } },
    numbers: { min: 1, max: 10, variant: 'largest' },
    make: (numbers, random, progress) => fourNumerals(within(numbers, 1, 10), random, progress),
    check: ({ topic, answer }) => {
      const four = wholes(topic, ',', 1, 10);
      must(four.length === 4, 'not four gophers');
      outermost(four, answer);
    },
    gist: anyOrder,
    effort: closeness,
    duel: never,
  },

  /** "7?5|1": two groups of pictures. `layout` 0 scattered (up to 10), 1 in rows (up to 20); absent: both. */
  71: {
    form: '比一比',
    seconds: 12,
    name: '看图比多少',
    title: '两边比一比，中间填哪个？',
    numbers: { min: 1, max: 10 },
    make: comparePictures(20),
    check: comparedPictures(20),
    gist: bothSides,
    effort: closenessOfPictures,
  },

  /** "7?5|1": the same with each count written above its group. */
  72: {
    form: '比一比',
    seconds: 12,
    name: '看图看数比大小',
    title: '数一数，比一比，中间填哪个？',
    numbers: { min: 1, max: 10 },
    make: comparePictures(20),
    check: comparedPictures(20),
    gist: bothSides,
    effort: closenessOfPictures,
  },

  /** "3?5|1": two frames of fruit. `layout` 0 scattered, 1 in rows; absent: both. */
  110: {
    form: '比一比',
    seconds: 20,
    name: '河马比水果',
    title: '两边水果比一比，中间放哪个？',
    target: '小河马要吃水果，先比一比哪边多！',
    numbers: { min: 1, max: 10 },
    make: comparePictures(10),
    check: comparedPictures(10),
    gist: bothSides,
    effort: closenessOfPictures,
  },

  /** "3?5|1": the same with each count written beside its frame. */
  111: {
    form: '比一比',
    seconds: 20,
    name: '河马看数比大小',
    title: '看看数字，比一比，中间放哪个？',
    target: '看看水果和数字，哪边大，哪边小？',
    numbers: { min: 1, max: 10 },
    make: comparePictures(10),
    check: comparedPictures(10),
    gist: bothSides,
    effort: closenessOfPictures,
  },

  /** "12?9": two numbers, each on its abacus. */
  83: {
    form: '比一比',
    seconds: 12,
    name: '计数器比大小',
    title: '看看计数器，中间填哪个？',
    numbers: { min: 1, max: 20 },
    make: (numbers, random, progress) => compare(within(numbers, 0, 99), random, progress),
    check: comparedNumbers(99),
    gist: bothSides,
    effort: alike,
  },

  /** "18?21": two numbers on two frames, up to 999. */
  119: {
    form: '比一比',
    seconds: 15,
    name: '河马比数字',
    title: '两个数比一比，中间放哪个？',
    target: '只看数字，你也能比出大小！',
    numbers: { min: 1, max: 20 },
    make: (numbers, random, progress) => compare(within(numbers, 0, 999), random, progress),
    check: comparedNumbers(999),
    gist: bothSides,
    effort: alike,
  },

  /** 37?73 → < and with `places` 0.5?0.35 → > */
  4: {
    form: '比一比',
    seconds: 12,
    name: '数比大小',
    title: '从最高位比起，填大于号、小于号或等于号。',
    numbers: { max: 20 },
    make: (bounds, random, progress) => {
      const [a, b] = bounds.places
        ? decimals(bounds, bounds.places, random, progress)
        : pair(bounds, random, progress);
      return { topic: `${a}?${b}`, answer: sign(a, b) };
    },
    check: ({ topic, answer }) => {
      must(/^[\d.]+\?[\d.]+$/.test(topic), 'not two numbers');
      comparedSides(topic, answer);
    },
    gist: bothSides,
    effort: alike,
  },
} satisfies Entries;

/** The largest is asked for, or with the variant "smallest" that. */
function fourNumerals(bounds: Bounds, random: Random, progress: number): Question {
  const numbers = distinct(4, bounds, random, progress);
  const answer = has(bounds, 'smallest') ? Math.min(...numbers) : Math.max(...numbers);
  return { topic: numbers.join(','), answer: `${answer}` };
}

export function compare(bounds: Bounds, random: Random, progress: number): Question {
  const [left, right] = pair(bounds, random, progress);
  return { topic: `${left}?${right}`, answer: sign(left, right) };
}

function comparePictures(mostInRows: number) {
  return (numbers: Bounds, random: Random, progress: number): Question => {
    const bounds = within(numbers, 1, numbers.layout === 0 ? MOST_SCATTERED : mostInRows);
    const [left, right] = pair(bounds, random, progress);
    const rows = Math.max(left, right) > MOST_SCATTERED || random.next() > progress ? 1 : 0;
    return { topic: `${left}?${right}|${bounds.layout ?? rows}`, answer: sign(left, right) };
  };
}

/** Two decimals, from two places on of different lengths, since many children take the longer one for the larger. */
function decimals(bounds: Bounds, places: number, random: Random, progress: number): [number, number] {
  const part = 10 ** places;
  const whole = { ...bounds, min: Math.max(1, bounds.min * part), max: bounds.max * part };
  return draw(bounds, () => {
    const [a, b] = pair(whole, random, progress);
    if (places < 2) return a % part === 0 && b % part === 0 ? null : [a / part, b / part];
    const shorter = Math.round(b / 10) * 10;
    if (a % 10 === 0 || shorter % part === 0) return null;
    return random.next() < 0.5 ? [a / part, shorter / part] : [shorter / part, a / part];
  });
}
