import { generatorOf } from './generators.ts';
import type { Question } from './question.ts';
import { Random } from './random.ts';
import { questionsPerLevel, type Travel } from './travels.ts';

/**
 * The questions of one level, easy to hard and each only once. The same seed gives the same run; `order` is 1 or 2 for
 * practice and 3 for the challenge.
 */
export function makeLevel(travel: Travel, order: number, seed: string | number): Question[] {
  return makeRun(travel, questionsPerLevel(travel.grade), `${travel.row.chapterId}/${order}/${seed}`);
}

export function makeRun(travel: Travel, count: number, seed: string): Question[] {
  const generator = generatorOf(travel.type);
  if (!generator) return [];
  const random = new Random(seed);
  const run: Question[] = [];
  const asked = new Set<string>();
  const alike = new Set<string>();
  for (let i = 0; i < count; i++) {
    const progress = count > 1 ? i / (count - 1) : 0;
    const dull = (question: Question) =>
      alike.has(gist(question)) ||
      run.slice(-2).filter(({ answer }) => answer === question.answer).length > 1;
    let question = generator.make(travel.numbers, random, progress);
    // Few numbers give few questions: look around at every difficulty before asking one again.
    for (let tries = 0; (asked.has(question.topic) && tries < 500) || (dull(question) && tries < 50); tries++)
      question = generator.make(travel.numbers, random, tries < 10 ? progress : random.next());
    asked.add(question.topic);
    alike.add(gist(question));
    run.push(question);
  }
  return run;
}

/** What makes a question new to a child: other cards to choose from or another layout do not. */
function gist({ topic, answer }: Question): string {
  const shown = topic.split('|')[0]!;
  return /[?=/]/.test(shown) ? `${shown} ${answer}` : answer;
}
