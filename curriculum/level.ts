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
  const seen = new Set<string>();
  for (let i = 0; i < count; i++) {
    const progress = count > 1 ? i / (count - 1) : 0;
    let question = generator.make(travel.numbers, random, progress);
    // Few numbers give few questions: look around at every difficulty before asking one again.
    for (let tries = 0; seen.has(question.topic) && tries < 500; tries++)
      question = generator.make(travel.numbers, random, tries < 20 ? progress : random.next());
    seen.add(question.topic);
    run.push(question);
  }
  return run;
}
