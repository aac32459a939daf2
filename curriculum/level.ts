import type { Question } from './question.ts';
import { Random } from './random.ts';
import { questionsPerLevel, type Travel } from './travels.ts';
import { effortOf, gistOf, makeQuestion, wordsOf } from './types/index.ts';

/** Among so many new questions the place in the level chooses: the easiest for the first, the hardest for the last. */
const CHOICE = 4;

/**
 * The questions of one level, easy to hard and each only once. The same seed gives the same run; `order` is 1 or 2 for
 * practice and 3 for the challenge, which begins where the first practice ended.
 */
export function makeLevel(travel: Travel, order: number, seed: string | number): Question[] {
  const count = questionsPerLevel(travel.grade);
  const random = new Random(`${travel.row.chapterId}/${order}/${seed}`);
  const run: Question[] = [];
  for (let i = 0; i < count; i++) {
    const progress = 0.25 * (order - 1) + (0.5 * i) / (count - 1);
    // A few tries keep to the level's rise from easy to hard; then any question that is still new will do.
    const draw = (tries: number) =>
      makeQuestion(travel.type, travel.numbers, random, tries < 10 ? progress : random.next());
    const found = newest(travel.type, run, count, draw);
    const byEffort = found.sort((a, b) => effortOf(travel.type, a) - effortOf(travel.type, b));
    run.push(byEffort[Math.round(progress * (found.length - 1))]!);
  }
  return run;
}

/** Names a question within its chapter, the same every time it is dealt. Of two with one key only one is in a run. */
export function keyOf({ topic }: Question): number {
  return new Random(topic).int(0, 499_999);
}

/** The third in a row of 3, 3, 3 or 1, 2, 3 needs no thought, nor does what half of the run's answers were. */
function isGuessed(answer: string, before: readonly string[], count: number): boolean {
  const [last = '', lastButOne = ''] = [before.at(-1), before.at(-2)];
  const goesOn = Number(answer) - Number(last) === Number(last) - Number(lastButOne);
  return (
    (before.length > 1 && (goesOn || (answer === last && answer === lastButOne))) ||
    before.filter((given) => given === answer).length >= Math.floor(count / 2)
  );
}

/**
 * What is new about a question of a run. A run wants all of it; where that can't be had, each counts more than all behind
 * it together: rather a known sum in another story than the same story again.
 */
const NEWS = { story: 8, sum: 4, look: 2, answer: 1 };
const ALL_NEW = NEWS.story + NEWS.sum + NEWS.look + NEWS.answer;
/** How often a question is drawn until its sum and its look are new. */
const MOST_DRAWS = 1000;

/** How many more draws a still newer question is worth. */
function moreDraws(news: number): number {
  if (news === ALL_NEW) return 2 * CHOICE;
  return news & NEWS.story ? 50 : 150;
}

/** A few questions, as new to the run as any that are drawn. */
function newest(
  type: number,
  run: readonly Question[],
  count: number,
  draw: (tries: number) => Question,
): Question[] {
  const newsOf = newsFor(type, run, count);
  let best: Question[] = [];
  let highest = -1;
  let draws = MOST_DRAWS;
  for (let tries = 0; tries < draws && !(highest === ALL_NEW && best.length === CHOICE); tries++) {
    const question = draw(tries);
    const news = newsOf(question);
    if (news > highest) {
      [best, highest] = [[], news];
      if (news & NEWS.sum && news & NEWS.look) draws = tries + moreDraws(news);
    }
    if (news === highest) best.push(question);
  }
  return best.slice(-CHOICE);
}

/** Weighs what is new about a question after those of the run. */
function newsFor(type: number, run: readonly Question[], count: number): (question: Question) => number {
  const stories = new Set(run.map((question) => wordsOf(type, question)));
  const sums = new Set(run.map((question) => gistOf(type, question)));
  const looks = new Set(run.map(keyOf));
  const answers = run.map(({ answer }) => answer);
  return (question) =>
    (stories.has(wordsOf(type, question) ?? 'none') ? 0 : NEWS.story) +
    (sums.has(gistOf(type, question)) ? 0 : NEWS.sum) +
    (looks.has(keyOf(question)) ? 0 : NEWS.look) +
    (isGuessed(question.answer, answers, count) ? 0 : NEWS.answer);
}
