/*
 * Tests battleTopics, first for each knowledge point that travelRows yields, then for some points
 * and question forms in particular. The rows and points are built once as the module loads, and
 * the tests only read them. isTrue works out plain formulas and worth compares answers by value,
 * so the questions themselves are checked as well as their number.
 */
import { expect, it } from 'vitest';
import { travelRows } from '#curriculum';
import { battleTopics } from './topics.ts';

const rows = travelRows();
const points = [...new Set(rows.map((row) => row.knowledgePointId))];
const pointOf = (chapterId: number) => rows.find((row) => row.chapterId === chapterId)!.knowledgePointId;

/** "3/4" is worth as much as "0.75". */
const worth = (answer: string) => {
  // A whole number has no second part and is divided by 1: "7" is worth 7.
  const [top, below = '1'] = answer.split('/');
  return Number(top) / Number(below);
};

/** Formulas with one number asked for; the others are read, counted or compared. */
function isTrue(topic: string, answer: string): boolean {
  const solved = topic.replace('?', answer);
  // Only formulas made up wholly of arithmetic are worked out: "3+?=7" with "4" becomes "3+4=7". A
  // topic with other signs counts as true.
  if (!/^[\d.+\-*/]+=[\d.+\-*/]+$/.test(solved)) return true;
  const [left, right] = solved.split('=').map((side) => new Function(`return ${side}`)() as number);
  // 0.1+0.2 gives 0.30000000000000004, so strict equality would reject true decimal sums.
  return Math.abs(left! - right!) < 1e-9;
}

it.each(points)(
  '%i: ten questions of its own, each with one right card, none from a later point',
  (point) => {
    const topics = battleTopics(point, 10, 'test');
    expect(new Set(topics.map(({ topic }) => topic)).size).toBe(10);
    expect(new Set(topics.map(({ topicId }) => topicId)).size).toBe(10);
    // The largest and the smallest number can't be asked for without words.
    const own = point === 142 ? 141 : point;
    // Questions borrowed from earlier points fail here too: apart from 142, a point must fill its
    // ten by itself.
    expect([...new Set(topics.map(({ chapterId }) => pointOf(chapterId)))]).toEqual([own]);
    for (const { topic, answer, wrongAnswer, typeId } of topics) {
      const wrong = wrongAnswer.split(',');
      // Two fractions have their blank between them.
      expect(topic.split('?')).toHaveLength(typeId === 1056 ? 1 : 2);
      expect([2, 3]).toContain(wrong.length);
      expect(new Set([answer, ...wrong]).size).toBe(wrong.length + 1);
      // Cards of different text can have one value: "0.5" beside "1/2" would make two right cards.
      // Comparison signs have no value to compare.
      if (!/[<>=]/.test(answer)) expect(wrong.map(worth)).not.toContain(worth(answer));
      expect([topic, isTrue(topic, answer)]).toEqual([topic, true]);
    }
  },
);

it.each([
  [112, /^(⭐+|⚽+|⛄+|⛵+)\?$/],
  [201, /^[\d?]+(,[\d?]+){2,3}$/],
  [265, /^(\d)(\+\1)+=\1\*\?$|^\d\*(\d)=\3\*\?$|^[2-5]\*[2-5]=\?$/],
  [281, /^\d+\/\d=(\?…\d|\d…\?)$/],
  [312, /^\d{3}\+\d{3}=\?$/],
  [331, /分之.=\?$/],
  [332, /^\d\/\d,\d\/\d$/],
  [333, /\/\d.*=/],
  [352, /^\d\d\*\d\d=\?$/],
  [361, /\d\.\d/],
])('%i asks what it announces', (point, form) => {
  expect(battleTopics(point, 10, 'test').filter(({ topic }) => !form.test(topic))).toEqual([]);
});

it('asks number bonds as such until "+" is taught, and splits or merges as the level does', () => {
  const bondsOf = (point: number) => battleTopics(point, 20, 'test').filter(({ typeId }) => typeId === 1058);
  expect([151, 152, 153, 203].map((point) => bondsOf(point).length)).toEqual([20, 20, 20, 20]);
  expect(bondsOf(151).filter(({ topic }) => !/^\d=/.test(topic))).toEqual([]);
  expect(bondsOf(152).filter(({ topic }) => !/=[\d?]$/.test(topic))).toEqual([]);
});

it('tempts with whole tens beside whole tens, and with neighbours elsewhere', () => {
  const topics = points.flatMap((point) => battleTopics(point, 10, 'test'));
  const wrongOf = (form: RegExp) =>
    topics.filter(({ topic }) => form.test(topic)).flatMap(({ wrongAnswer }) => wrongAnswer.split(','));
  const besideTens = wrongOf(/^\d+0[+-]\d+0=\?$/);
  // An empty list would let the next check pass without testing anything.
  expect(besideTens.length).toBeGreaterThan(0);
  expect(besideTens.filter((wrong) => !wrong.endsWith('0'))).toEqual([]);
  expect(wrongOf(/^\d[+]\d=\?$/).some((wrong) => !wrong.endsWith('0'))).toBe(true);
});
