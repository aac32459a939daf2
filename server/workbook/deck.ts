import type { Question } from '#curriculum/question';
import { Random } from '#curriculum/random';
import type { Travel } from '#curriculum/travels';
import { gistOf, makeQuestion } from '#curriculum/types/index';

/** So many draws in a row that bring nothing new say that there is nothing left. */
const PATIENCE = 60;

/**
 * Questions of a level, easy to hard. Each sum comes once before the first comes back in another look; where all have
 * come, they come again in another order: five things can be shared out in so many ways only.
 */
export function deckOf(
  { type, numbers }: Travel,
  wanted: number,
  seed: string,
  fits: (question: Question) => boolean = () => true,
): Question[] {
  const random = new Random(seed);
  const topics = new Set<string>();
  const looks = new Map<string, Question[]>();
  for (let idle = 0; topics.size < wanted && idle < PATIENCE; idle++) {
    const question = makeQuestion(type, numbers, random, topics.size / wanted);
    if (topics.has(question.topic) || !fits(question)) continue;
    topics.add(question.topic);
    const gist = gistOf(type, question);
    looks.set(gist, [...(looks.get(gist) ?? []), question]);
    idle = 0;
  }
  const rounds = Math.max(...[...looks.values()].map((list) => list.length));
  const deck = Array.from({ length: rounds }, (_, i) =>
    [...looks.values()].flatMap((list) => list[i] ?? []),
  ).flat();
  const once = [...deck];
  while (deck.length < wanted) deck.push(...random.shuffle(once));
  return deck.slice(0, wanted);
}

/** In the same order, but nothing follows its like: it waits until something else has come. */
export function apart<T>(list: readonly T[], gistOf: (one: T) => string): T[] {
  const left = [...list];
  const done: T[] = [];
  const isLike = (a: T | undefined, b: T | undefined) => a && b && gistOf(a) === gistOf(b);
  while (left.length > 0) {
    const next = left.findIndex((one) => !isLike(one, done.at(-1)));
    if (next >= 0) {
      done.push(...left.splice(next, 1));
      continue;
    }
    const [late] = left.splice(0, 1);
    const gap = done.findIndex((one, i) => !isLike(late, one) && !isLike(late, done[i - 1]));
    done.splice(gap < 0 ? done.length : gap, 0, late!);
  }
  return done;
}
