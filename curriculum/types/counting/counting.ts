import { oneCountMissing, sum } from '../../checkers/counting.ts';
import { must, whole, wholes } from '../../checkers/reading.ts';
import { hideOne } from '../../making/asking.ts';
import { type Bounds, has, rising } from '../../making/draws.ts';
import { distinct, pair, shares } from '../../making/numbers.ts';
import { MOST_SCATTERED, places, within } from '../../making/screens.ts';
import type { Question } from '../../question.ts';
import type { Random } from '../../random.ts';
import { never } from '../duels.ts';
import type { Entries } from '../entry.ts';
import { answered } from '../gists.ts';
import { countingRow } from './order.ts';

/** How many are there? */
export const counting = {
  /** "7|0": how many? `layout` 0 scattered (up to 10), 1 in rows (up to 20); absent: rows first, then scattered. */
  66: {
    form: '数一数',
    seconds: 12,
    name: '数一数有几个',
    title: '数一数，一共有几个？',
    numbers: { min: 1, max: 10 },
    make: (numbers, random, progress) => {
      const { min, max, layout } = within(numbers, 1, numbers.layout === 0 ? MOST_SCATTERED : 20);
      const count = rising(min, max, random, progress);
      const rows = count > MOST_SCATTERED || random.next() > progress ? 1 : 0;
      return { topic: `${count}|${layout ?? rows}`, answer: `${count}` };
    },
    check: ({ topic, answer }) => {
      const [count = 0, layout = 0, ...more] = wholes(topic, '|');
      must(more.length === 0 && count === whole(answer, 1, 20), 'another count');
      must(layout === 1 || (layout === 0 && count <= 10), 'too many to lie scattered');
    },
    gist: answered,
    effort: ({ topic, answer }) => Number(answer) + (topic.endsWith('|0') ? 3 : 0),
  },

  /** "3|5|2": how many of each kind? `terms` 2-3 kinds, at most 10 pictures together. */
  67: {
    form: '数一数',
    seconds: 20,
    name: '每种有几个',
    title: '分开数一数，每种有几个？',
    numbers: { min: 1, max: 5, terms: 3 },
    make: (numbers, random, progress) => {
      const counts = groups(numbers, MOST_SCATTERED, random, progress);
      return { topic: counts.join('|'), answer: counts.join(',') };
    },
    check: ({ topic, answer }) => {
      const counts = wholes(topic, '|', 1, 10);
      must(counts.length >= 2 && counts.length <= 3, `${counts.length} kinds`);
      must(sum(counts) <= 10, 'too many to lie scattered');
      must(answer === counts.join(','), 'other counts');
    },
    gist: answered,
  },

  /** "3,?,5": which count is missing? `terms` 2-3 groups; `variant` "row": always one more, or by `ops` one fewer. */
  68: {
    form: '排一排',
    seconds: 12,
    name: '数一数补数字',
    title: '数一数，问号那一组有几个？',
    numbers: { min: 1, max: 10, terms: 3 },
    make: (numbers, random, progress) => {
      const bounds = { ...within(numbers, 1, 10), terms: places(numbers, 2, 3) };
      const counts = has(bounds, 'row')
        ? countingRow({ ...bounds, unit: 1 }, random, progress)
        : distinct(bounds.terms, bounds, random, progress);
      return hideOne(counts, random);
    },
    check: oneCountMissing(3),
    gist: answered,
  },

  /** "?,6": the sign between the groups is shown, one count is missing. */
  69: {
    form: '比一比',
    seconds: 12,
    name: '看图补数字',
    title: '数一数，问号那边有几个？',
    numbers: { min: 1, max: 10 },
    make: oneOfTwo,
    check: oneCountMissing(2),
    gist: answered,
    duel: never,
  },

  /** "4|3": how many, look-alikes left out? `terms` 2: two groups, counted together. */
  73: {
    form: '数一数',
    seconds: 15,
    name: '找一找有几个',
    title: '和它一样的有几个？数一数。',
    numbers: { min: 1, max: 10, terms: 1 },
    make: (numbers, random, progress) => {
      const count = places(numbers, 1, 2);
      const bounds = within(numbers, count, 10);
      const total = rising(bounds.min, bounds.max, random, progress);
      const targets = shares(total, count, { ...bounds, min: 1 }, random);
      const lookAlikes = random.int(1, Math.min(5, 1 + Math.ceil(total / 2)));
      return { topic: `${targets.join(',')}|${lookAlikes}`, answer: `${total}` };
    },
    check: ({ topic, answer }) => {
      const [groups = '', lookAlikes = ''] = topic.split('|');
      const targets = wholes(groups, ',', 1, 10);
      must(targets.length <= 2 && sum(targets) === whole(answer, 1, 10), 'another count');
      whole(lookAlikes, 1, 6);
    },
    gist: answered,
  },

  /** "3|5": how many animals of each kind? `terms` 1-3 kinds, at most 17 animals together. */
  105: {
    form: '数一数',
    seconds: 35,
    name: '农场里数动物',
    title: '分开数一数，每种动物有几只？',
    target: '农场里真热闹，每种动物有几只？',
    numbers: { min: 1, max: 8, terms: 2 },
    make: (numbers, random, progress) => {
      const counts = groups(numbers, 17, random, progress, 1);
      return { topic: counts.join('|'), answer: counts.join(',') };
    },
    check: ({ topic, answer }) => {
      const counts = wholes(topic, '|', 1, 10);
      must(counts.length <= 3 && sum(counts) <= 17, 'more animals than places');
      must(answer === counts.join(','), 'other counts');
    },
    gist: answered,
  },

  /** "?,4": the sign between the frames is shown, the number of one frame is missing. */
  112: {
    form: '数一数',
    seconds: 20,
    name: '河马找数字',
    title: '数一数，问号那边是几？',
    target: '帮小河马数一数，补上少了的数字！',
    numbers: { min: 1, max: 10 },
    make: oneOfTwo,
    check: oneCountMissing(2),
    gist: answered,
    duel: never,
  },
} satisfies Entries;

/** The sign between two counts is shown, and one of them is asked for. */
function oneOfTwo(numbers: Bounds, random: Random, progress: number): Question {
  return hideOne(pair(within(numbers, 1, 10), random, progress), random);
}

function groups(numbers: Bounds, room: number, random: Random, progress: number, fewest = 2): number[] {
  const count = places(numbers, fewest, 3);
  const bounds = within(numbers, 1, Math.min(10, room - count + 1));
  const total = rising(count * bounds.min, Math.min(room, count * bounds.max), random, progress);
  return shares(total, count, bounds, random);
}
