import type { Question } from './question.ts';
import { Random } from './random.ts';
import { questionsPerLevel, type Travel } from './travels.ts';
import { gistOf, makeQuestion } from './types/index.ts';

/**
 * The questions of one level, easy to hard and each only once. The same seed gives the same run; `order` is 1 or 2 for
 * practice and 3 for the challenge, each starting and ending harder than the one before.
 */
export function makeLevel(travel: Travel, order: number, seed: string | number): Question[] {
  const start = 0.15 * (order - 1);
  return makeRun(travel, questionsPerLevel(travel.grade), `${travel.row.chapterId}/${order}/${seed}`, [
    start,
    start + 0.7,
  ]);
}

export function makeRun(travel: Travel, count: number, seed: string, [start, end] = [0, 1]): Question[] {
  const random = new Random(seed);
  const run: Question[] = [];
  for (let i = 0; i < count; i++) {
    const progress = count > 1 ? start + ((end - start) * i) / (count - 1) : start;
    // A few tries keep to the level's rise from easy to hard; then any question that is still new will do.
    const draw = (tries: number) =>
      makeQuestion(travel.type, travel.numbers, random, tries < 10 ? progress : random.next());
    run.push(newest(travel.type, run, draw));
  }
  return run;
}

/** Another sum if one is left, else another look of a known one; and no answer three times in a row. */
function newest(type: number, run: readonly Question[], draw: (tries: number) => Question): Question {
  const topics = new Set(run.map(({ topic }) => topic));
  const gists = new Set(run.map((question) => gistOf(type, question)));
  const [last, lastButOne] = run.slice(-2).map(({ answer }) => answer);
  let best: Question | undefined;
  let highest = -1;
  for (let tries = 0; tries < (highest < 6 ? 1000 : 50); tries++) {
    const question = draw(tries);
    const news =
      (gists.has(gistOf(type, question)) ? 0 : 4) +
      (topics.has(question.topic) ? 0 : 2) +
      (last === lastButOne && last === question.answer ? 0 : 1);
    if (news > highest) [best, highest] = [question, news];
    if (news === 7) break;
  }
  return best!;
}
