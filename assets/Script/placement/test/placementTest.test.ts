/*
 * Checks the placement test against the curriculum's own rows, with a request function that
 * answers from them in place of a server. One part lets simulated children take whole tests and
 * compares the start point they get with the first point they don't know. The other gives two
 * answers and looks at which point the next question belongs to. Both drive the same shared model,
 * which `init` sets up anew for each test taken.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { ratingRows, ratingTopics } from '#curriculum';
import { plan } from '#curriculum/plan/index';
import { Random } from '#curriculum/random';
import type { RatingConfigRow, RatingTopicRow } from '#curriculum/rows';
import { secondsFor, travelOfChapter } from '#curriculum/travels';
import { QZLog } from '../../data/log/QZLog.ts';
import { questionType } from '../../data/questions/topicTypes.ts';
import { setRandomSource } from '../../data/tools/random.ts';
import { HttpAPI } from '../../net/transport/HttpAPI.ts';
import { NetworkModuleBase } from '../../net/transport/NetworkModuleBase.ts';
import { tumi } from '../../net/tumi.ts';
import { RatingManagerV2 } from '../RatingManagerV2.ts';
import { RatingTestModel, Result } from './RatingTestModel.ts';
import { rankPoints } from './startPoint.ts';

const model = RatingTestModel.Instance;
const manager = RatingManagerV2.Instance;

beforeEach(async () => {
  // Whatever isn't the configuration is answered with the topics of the grade that the request
  // names.
  const sendRequest = async (endpoint: unknown, grade?: object) => {
    if (endpoint === HttpAPI.getRatingConfigData) return ratingRows();
    const { gradeType, gradeId } = grade as { gradeType: number; gradeId: number };
    return ratingTopics(gradeType, gradeId);
  };
  tumi.network = Object.assign(new NetworkModuleBase(), { sendRequest });
  vi.spyOn(console, 'log').mockReturnValue();
  vi.spyOn(console, 'info').mockReturnValue();
  vi.spyOn(QZLog, 'debug').mockReturnValue();
  await manager.init();
});

// The seeded source of one test must not go on into the next.
afterEach(() => setRandomSource());

/** Takes the test of a grade and term, and gives the knowledge point to begin at. */
async function take(
  { gradeType, gradeId, term }: RatingConfigRow,
  answer: (question: RatingTopicRow) => { isRight: boolean; seconds: number },
): Promise<number> {
  await model.init(gradeType, gradeId, term);
  for (let count = 0; count < 10; count++) {
    const { topic } = model.getNextTopic()!;
    // The model adds the row of a question to `usedTopics` when it hands the question out, so this
    // has to come after `getNextTopic`.
    const { isRight, seconds } = answer(model.usedTopics.at(-1)!);
    model.submitAnswer(topic.topicId, isRight ? Result.Right : Result.Wrong, seconds);
  }
  return rankPoints(model.records).at(-1)!.topic.knowledgePointId;
}

/** What a level gives for it. */
const secondsOf = ({ typeId, chapterId }: RatingTopicRow) =>
  secondsFor(typeId, travelOfChapter(chapterId)!.numbers);

/** How much of the time that a level gives a child needs, and how often it errs in what it knows. */
const children = {
  'is quick': { pace: 0.5, slips: 0.05 },
  'is careful': { pace: 0.8, slips: 0.03 },
  'is slow': { pace: 1.1, slips: 0.05 },
  'misreads one task in five': { pace: 0.7, slips: 0.2 },
};
/**
 * Has to be even: half of it is the index of the median below, and an odd count would give a
 * fraction and so undefined.
 */
const CHILDREN = 250;

it.each(Object.entries(children))('who %s begins where the known way ends', async (name, { pace, slips }) => {
  // Seeded with the child's name, so that a failure can be repeated. Model and child draw from the
  // same sequence; one more draw anywhere changes all that follow.
  const random = new Random(name);
  setRandomSource(() => random.next());
  const rows = ratingRows();
  // Distances are counted in rows of the configuration, not in ids.
  const placeOf = (point: number) => rows.findIndex((row) => row.knowledgePointId === point);
  const misses: number[] = [];
  for (const { gradeType, gradeId } of plan) {
    const starts = rows.filter((row) => row.gradeType === gradeType && row.gradeId === gradeId);
    const missed: number[] = [];
    while (missed.length < CHILDREN) {
      const truth = random.pick(starts);
      const start = await take(truth, (question) => {
        // Spreads the level's time by a factor from 0.7 to 1.3; with a pace of 1.1 a known task
        // takes from 0.77 to 1.43 of it.
        const seconds = secondsOf(question) * (0.7 + 0.6 * random.next());
        // Ids rise along the way: what lies before the true start is known, the start itself and
        // all behind it is guessed.
        if (question.knowledgePointId < truth.knowledgePointId)
          return { isRight: random.next() >= slips, seconds: pace * seconds };
        // It guesses, at once or when it has tried for long.
        const isCard = questionType(question.typeId)?.restores || /[<=>]/.test(question.answer);
        return { isRight: random.next() < (isCard ? 0.33 : 0.1), seconds: seconds * random.pick([0.3, 1.5]) };
      });
      // Above zero the child was placed too far, below zero too early.
      missed.push(placeOf(start) - placeOf(truth.knowledgePointId));
    }
    // In each grade the median child has to be placed exactly, which leaves room for single misses
    // on both sides.
    expect(missed.sort((a, b) => a - b)[CHILDREN / 2], `${gradeType}/${gradeId}`).toBe(0);
    misses.push(...missed);
  }
  const part = (holds: (miss: number) => boolean) => misses.filter(holds).length / misses.length;
  expect(part((miss) => Math.abs(miss) <= 2)).toBeGreaterThan(2 / 3);
  // Being placed too far is held to a stricter limit than being placed too early.
  expect(part((miss) => miss > 4)).toBeLessThan(0.02);
});

describe('the next knowledge point', () => {
  const second = ratingRows().filter(({ gradeName, term }) => gradeName === '一年级' && term === 2);
  const ids = [...new Set(ratingTopics(2, 1).map((row) => row.knowledgePointId))];
  // Place of the second term's first point among the grade's distinct points; the jumps in the
  // table count from here.
  const at = ids.indexOf(second[0]!.knowledgePointId);

  it.each([
    ['right and quick', [true, true], 1, 2],
    ['right but slow', [true, true], 999, 1],
    ['one of two, slowly', [true, false], 999, -3],
    ['one of two, quickly', [true, false], 1, 2],
    ['wrong at once', [false, false], 1, -3],
    ['wrong after long', [false, false], 999, -5],
  ])('%s: %s in %i s goes on by %i', async (_, answers, seconds, jump) => {
    await model.init(2, 1, 2);
    for (const isRight of answers) {
      const { topic } = model.getNextTopic()!;
      model.submitAnswer(topic.topicId, isRight ? Result.Right : Result.Wrong, seconds);
    }
    // Two answers settle the jump, and only the third question shows it: one right of two, slowly,
    // has to lead to `ids[at - 3]`.
    model.getNextTopic();
    expect(model.usedTopics.at(-1)!.knowledgePointId).toBe(ids[at + jump]);
  });
});
