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

/** Another story if any is left, other sums, else other looks of known ones, and no answer that can be guessed from the last ones. */
function newest(
  type: number,
  run: readonly Question[],
  count: number,
  draw: (tries: number) => Question,
): Question[] {
  const keys = new Set(run.map(keyOf));
  const gists = new Set(run.map((question) => gistOf(type, question)));
  const words = new Set(run.map((question) => wordsOf(type, question)));
  const answers = run.map(({ answer }) => answer);
  const isTold = (question: Question) => words.has(wordsOf(type, question) ?? 'none');
  let best: Question[] = [];
  let highest = -1;
  for (let tries = 0, limit = 1000; tries < limit && !(highest === 15 && best.length === CHOICE); tries++) {
    const question = draw(tries);
    const news =
      (isTold(question) ? 0 : 8) +
      (gists.has(gistOf(type, question)) ? 0 : 4) +
      (keys.has(keyOf(question)) ? 0 : 2) +
      (isGuessed(question.answer, answers, count) ? 0 : 1);
    if (news > highest) {
      [best, highest] = [[], news];
      if ((news & 6) === 6) limit = tries + (news === 15 ? 2 * CHOICE : news < 8 ? 150 : 50);
    }
    if (news === highest) best.push(question);
  }
  return best.slice(-CHOICE);
}
