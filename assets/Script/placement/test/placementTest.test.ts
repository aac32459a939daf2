import { beforeEach, describe, expect, it, vi } from 'vitest';
import { ratingRows, ratingTopics } from '#curriculum';
import { Random } from '#curriculum/random';
import type { RatingConfigRow } from '#curriculum/rows';
import { HttpAPI } from '../../net/transport/HttpAPI.ts';
import { NetworkModuleBase } from '../../net/transport/NetworkModuleBase.ts';
import { tumi } from '../../net/tumi.ts';
import { RatingManagerV2 } from '../RatingManagerV2.ts';
import { RatingTestModel, Result } from './RatingTestModel.ts';
import { rankPoints } from './startPoint.ts';

const model = RatingTestModel.Instance;
const manager = RatingManagerV2.Instance;

beforeEach(async () => {
  const sendRequest = async (endpoint: unknown, grade?: object) => {
    if (endpoint === HttpAPI.getRatingConfigData) return ratingRows();
    const { gradeType, gradeId } = grade as { gradeType: number; gradeId: number };
    return ratingTopics(gradeType, gradeId);
  };
  tumi.network = Object.assign(new NetworkModuleBase(), { sendRequest });
  vi.spyOn(console, 'log').mockReturnValue();
  vi.spyOn(console, 'info').mockReturnValue();
  vi.spyOn(console, 'debug').mockReturnValue();
  await manager.init();
});

/** Takes the test of a grade and term, and gives the knowledge point to begin at. */
async function take(
  { gradeType, gradeId, term }: RatingConfigRow,
  answer: (point: number) => { isRight: boolean; seconds: number },
): Promise<number> {
  await model.init(gradeType, gradeId, term);
  for (let count = 0; count < 10; count++) {
    const { topic } = model.getNextTopic()!;
    const { isRight, seconds } = answer(model.usedTopics.at(-1)!.knowledgePointId);
    model.submitAnswer(topic.topicId, isRight ? Result.Right : Result.Wrong, seconds);
  }
  return rankPoints(model.records).at(-1)!.topic.knowledgePointId;
}

it('children who know the road up to a point begin near it, and none a term ahead', async () => {
  const rows = ratingRows();
  const random = new Random('children');
  const placeOf = (point: number) => rows.findIndex((row) => row.knowledgePointId === point);
  const misses: number[] = [];
  for (let child = 0; child < 300; child++) {
    const truth = random.int(0, rows.length - 1);
    const start = await take(rows[truth]!, (point) => {
      const knows = placeOf(point) < truth;
      const slips = random.next() < 0.1;
      return { isRight: knows !== slips, seconds: knows ? 3 : 12 };
    });
    misses.push(placeOf(start) - truth);
  }
  misses.sort((a, b) => a - b);
  expect(Math.abs(misses[150]!)).toBeLessThanOrEqual(2);
  expect(misses.at(-1)).toBeLessThan(9);
});

describe('the next knowledge point', () => {
  const second = ratingRows().filter(({ gradeName, term }) => gradeName === '一年级' && term === 2);
  const ids = [...new Set(ratingTopics(2, 1).map((row) => row.knowledgePointId))];
  const at = ids.indexOf(second[0]!.knowledgePointId);

  it.each([
    ['right and quick', [true, true], 1, 2],
    ['right but slow', [true, true], 999, 1],
    ['one of two, slowly', [true, false], 999, -5],
    ['one of two, quickly', [true, false], 1, 1],
    ['wrong at once', [false, false], 1, -5],
  ])('%s: %s in %i s goes on by %i', async (_, answers, seconds, jump) => {
    await model.init(2, 1, 2);
    for (const isRight of answers) {
      const { topic } = model.getNextTopic()!;
      model.submitAnswer(topic.topicId, isRight ? Result.Right : Result.Wrong, seconds);
    }
    model.getNextTopic();
    expect(model.usedTopics.at(-1)!.knowledgePointId).toBe(ids[at + jump]);
  });
});
