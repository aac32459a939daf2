import { blanks, must, whole, wholes } from '../../checkers/reading.ts';
import { equalSteps } from '../../checkers/sequences.ts';
import { hideOne } from '../../making/asking.ts';
import { type Bounds, has, rising } from '../../making/draws.ts';
import { sequence } from '../../making/numbers.ts';
import { places, within } from '../../making/screens.ts';
import type { Question } from '../../question.ts';
import type { Random } from '../../random.ts';
import { asFormula } from '../duels.ts';
import { alike } from '../efforts.ts';
import type { Entries } from '../entry.ts';
import { answered } from '../gists.ts';

/** Numbers in a row. */
export const order = {
  /** 40<?<42 → 41, 42>?>40 → 41: the number between two neighbours, up to 99; `unit` 10: 30<?<50 has no single answer. */
  3: {
    form: '排一排',
    seconds: 10,
    name: '中间的数',
    title: '哪个数正好在它们中间？',
    numbers: { max: 20 },
    make: ({ min, max }, random, progress) => {
      const middle = rising(min + 1, Math.min(max - 1, 99), random, progress);
      const topic = random.next() < 0.6 ? `${middle - 1}<?<${middle + 1}` : `${middle + 1}>?>${middle - 1}`;
      return { topic, answer: `${middle}` };
    },
    check: ({ topic, answer }) => {
      const [first = 0, last = 0] = wholes(topic.replace(/[<>]\?[<>]/, ' '), ' ');
      must(topic.includes(first < last ? '<?<' : '>?>'), 'the signs point the wrong way');
      must(Math.abs(first - last) === 2, 'not exactly one number lies between');
      must(whole(answer, 0, 99) === (first + last) / 2, 'another number');
    },
    gist: answered,
    duel: asFormula,
  },

  /**
   * 11-12-13-?-15 → 14: `terms` numbers (4 to 6 fit) by steps of `unit`, up to 99; variant "down" counts backwards,
   * "both" either way.
   */
  19: {
    form: '排一排',
    seconds: 10,
    name: '接着往下数',
    title: '找一找规律，问号是几？',
    variants: { down: { title: '倒着数一数，问号是几？' } },
    numbers: { max: 20, terms: 5 },
    make: (bounds, random, progress) => {
      const down = has(bounds, 'down') || (has(bounds, 'both') && random.next() < 0.5);
      // Half of the rows that count down end at the smallest number: there are only a few of them, short and long.
      const short = has(bounds, 'down') && random.next() < 0.5 ? random.int(4, 6) : 0;
      const { min, max, unit = 1 } = bounds;
      const stretch = short
        ? { ...bounds, terms: short, max: min + unit * (short - 1) }
        : { ...bounds, max: Math.min(max, 99) };
      const list = sequence(stretch, random, progress, down);
      // Seeing two neighbours first is easier than having to count back from them.
      const blank = random.int(progress < 0.4 ? 2 : 0, list.length - 1);
      return { topic: list.map((n, i) => (i === blank ? '?' : n)).join('-'), answer: `${list[blank]}` };
    },
    check: ({ topic, answer }) => {
      must(blanks(topic) === 1, 'not one blank');
      whole(answer, 0, 99);
      const run = wholes(topic.replace('?', answer), '-');
      must(run.length >= 3 && run.length <= 7, `${run.length} numbers`);
      const step = run[1]! - run[0]!;
      must(step !== 0 && run.every((n, i) => n === run[0]! + i * step), 'no equal steps');
    },
    gist: answered,
    effort: alike,
  },

  /** "2,4,?,8,?": `terms` 3-5 numbers, by steps of `unit`; variant "hundreds": half of the rows pass one. */
  70: {
    form: '排一排',
    seconds: 15,
    name: '数字排队',
    title: '数字排好队，少了谁？',
    numbers: { min: 1, max: 20, terms: 5, unit: 1 },
    make: (numbers, random, progress) => {
      const bounds = { ...within(numbers, 0, 999), terms: places(numbers, 3, 5) };
      const passes = has(bounds, 'hundreds') && random.next() < 0.5;
      const run = countingRow(passes ? aroundHundred(bounds, random) : bounds, random, progress);
      return hide(run, 0, run.length - 1, random, progress);
    },
    check: equalSteps(0, 999),
    gist: answered,
    effort: alike,
  },

  /**
   * "3,?,5,?": `terms` 3-5 plates of a caterpillar, cards 1 to 10, by steps of `unit`.
   * `variant` "neighbours": three in a row, later "?,5,?", right in either order.
   */
  106: {
    form: '排一排',
    seconds: 30,
    name: '毛毛虫排数字',
    title: '毛毛虫身上少了哪个数字？',
    target: '帮毛毛虫把数字排好队！',
    numbers: { min: 1, max: 10, terms: 4, unit: 1 },
    make: (numbers, random, progress) => {
      const bounds = within(numbers, 1, 10);
      if (has(bounds, 'neighbours')) return neighbours(bounds, random, progress);
      const run = countingRow({ ...bounds, terms: places(bounds, 3, 5) }, random, progress);
      return hide(run, 0, run.length - 1, random, progress);
    },
    check: equalSteps(1, 10),
    gist: answered,
    effort: alike,
  },

  /** "17,?,15,?,13": `terms` 3-5 numbers from 10 to 20; the ball's and the goal's are given. */
  120: {
    form: '排一排',
    seconds: 25,
    name: '足球数线',
    title: '数一数，空着的是哪些数？',
    target: '把数字补完整，足球就能进门！',
    numbers: { min: 10, max: 20, terms: 5 },
    make: (numbers, random, progress) => {
      const bounds = { ...within(numbers, 10, 20), terms: places(numbers, 3, 5), unit: 1 };
      const run = countingRow(bounds, random, progress);
      return hide(run, 1, run.length - 2, random, progress);
    },
    check: equalSteps(10, 20, (parts) => {
      must(parts[0] !== '?' && parts.at(-1) !== '?', 'the ball or the goal has no place');
      must(parts.filter((part) => part === '?').length <= 2, 'more than two blanks');
      const reach = Math.abs(Number(parts[0]) - Number(parts.at(-1)));
      must(reach === parts.length - 1, 'the line is counted by ones');
    }),
    gist: answered,
    effort: alike,
  },
} satisfies Entries;

/** So narrow that every row passes a whole hundred. */
function aroundHundred(bounds: Bounds, random: Random): Bounds {
  const { min, max, terms } = bounds;
  const hundred = 100 * random.int(Math.ceil(min / 100) + 1, Math.floor(max / 100));
  return { ...bounds, min: hundred - terms + 1, max: hundred + terms - 2 };
}

/** Up or down, as `ops` says; with both, down comes later in the level. */
export function countingRow(bounds: Bounds, random: Random, progress: number): number[] {
  const down = bounds.ops === '-' || (bounds.ops.includes('-') && random.next() < 0.6 * progress);
  return sequence(bounds, random, progress, down);
}

/** Two numbers always stay, so that the step can be seen. */
function hide(
  run: readonly number[],
  first: number,
  last: number,
  random: Random,
  progress: number,
): Question {
  const places = random.shuffle(Array.from({ length: last - first + 1 }, (_, i) => first + i));
  const blanks = places.slice(0, progress >= 0.5 && run.length > 3 ? 2 : 1).sort((a, b) => a - b);
  return {
    topic: run.map((n, i) => (blanks.includes(i) ? '?' : n)).join(','),
    answer: blanks.map((i) => run[i]).join(','),
  };
}

function neighbours({ min, max }: Bounds, random: Random, progress: number): Question {
  // 10 would make the two readings differ in length.
  const middle = rising(min + 1, Math.min(max, 9) - 1, random, progress);
  if (progress < 0.5) return hideOne([middle - 1, middle, middle + 1], random);
  return {
    topic: `?,${middle},?`,
    answer: `${middle - 1},${middle + 1}|${middle + 1},${middle - 1}`,
  };
}
