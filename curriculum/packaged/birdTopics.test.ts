import { expect, test } from 'vitest';
import { fill } from '../checkers/reading.ts';
import { travels } from '../travels.ts';
import { type BirdTopicRow, raceTopics, rescueTopics } from './birdTopics.ts';

const value = (side: string) => new Function(`return ${side}`)() as number;

function isRight({ topic, answer }: BirdTopicRow): boolean {
  const [left = '', right = ''] = fill(topic, [answer]).split('=');
  return /^[\d+\-?]+=[\d+\-?]+$/.test(topic) && topic.split('?').length === 2 && value(left) === value(right);
}

/** Where the "?" stands: 0 and up in the chain, "=" for its result. */
const placeOf = ({ topic }: BirdTopicRow) => {
  const [chain = '', result] = topic.split('=');
  return result === '?' ? '=' : `${chain.split(/[+-]/).indexOf('?')}`;
};

const counted = (signs: string[]) =>
  Object.fromEntries(
    [...new Set(signs)].sort().map((sign) => [sign, signs.filter((s) => s === sign).length]),
  );

test('a rescue asks six knowledge points of the map, thirty questions each', () => {
  const rows = rescueTopics();
  expect(rows.map(({ topicId }) => topicId)).toEqual(Array.from({ length: 180 }, (_, i) => i + 1));
  expect(rows.filter((row) => !isRight(row))).toEqual([]);
  expect(new Set(rows.map(({ topic }) => topic)).size).toBe(180);
  const segments = Array.from({ length: 6 }, (_, i) => rows.slice(30 * i, 30 * i + 30));
  const points = [222, 228, 240, 250, 254, 261];
  expect(segments.map((segment) => [...new Set(segment.map(({ chapterId }) => chapterId))])).toEqual(
    points.map((point) => [point]),
  );
  const known = new Set(travels.map(({ row }) => row.knowledgePointId));
  expect(points.filter((point) => !known.has(point))).toEqual([]);
  expect(segments.map((segment) => counted(segment.map(placeOf)))).toEqual([
    { '0': 9, '1': 6, '=': 15 },
    { '0': 5, '1': 8, '2': 11, '=': 6 },
    { '0': 7, '1': 7, '=': 16 },
    { '=': 30 },
    { '0': 2, '1': 9, '=': 19 },
    { '=': 30 },
  ]);
  const largest = segments.map((segment) =>
    Math.max(...segment.flatMap(({ topic }) => topic.match(/\d+/g)!.map(Number))),
  );
  expect(largest.map((most, i) => most <= [9, 19, 20, 20, 90, 100][i]!)).toEqual(Array(6).fill(true));
});

test('a race draws from more than a thousand questions within 20', () => {
  const rows = raceTopics();
  expect(rows.length).toBeGreaterThan(1000);
  expect(rows.filter((row) => !isRight(row))).toEqual([]);
  const ids = rows.map(({ topicId }) => topicId);
  expect(ids).toEqual([...new Set(ids)].sort((a, b) => a - b));
  expect([ids[0], ids[239], ids[240], ids[299]]).toEqual([25351, 25590, 26091, 26150]);
  expect(
    rows.filter(({ topic, answer }) => [...topic.matchAll(/\d+/g), [answer]].some(([n]) => Number(n) > 20)),
  ).toEqual([]);
  expect(rows.slice(40, 60).filter(({ topic }) => /=.*-/.test(topic)).length).toBe(3);
});
