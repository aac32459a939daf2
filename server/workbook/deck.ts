import type { Question } from '#curriculum/question';
import { Random } from '#curriculum/random';
import type { Travel } from '#curriculum/travels';
import { gistOf, makeQuestion, wordsOf } from '#curriculum/types/index';

/** So many draws in a row that bring nothing new say that there is nothing left. */
const PATIENCE = 60;
/** So many tries find another story where there is one. */
const STORIES = 30;
/** A page has no more stories. */
const PAGE = 10;

/**
 * Questions of a level, easy to hard. Each sum comes once before the first comes back in another look, and all stories are
 * told equally often. Where all have come, they come again in another order: five things can be shared out in so many
 * ways only.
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
  const told = new Set<string>();
  for (let idle = 0; topics.size < wanted && idle < PATIENCE; idle++) {
    const question = makeQuestion(type, numbers, random, topics.size / wanted);
    if (topics.has(question.topic) || !fits(question)) continue;
    const words = wordsOf(type, question);
    if (words && told.has(words)) {
      if (idle < STORIES) continue;
      // All have been told: they begin anew.
      told.clear();
    }
    if (words) told.add(words);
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

/**
 * In the same order, but nothing follows its like, and no story comes twice on a page: it waits until others have come.
 */
export function apart<T>(
  list: readonly T[],
  gistOf: (one: T) => string,
  wordsOf: (one: T) => string | undefined,
): T[] {
  const left = [...list];
  const done: T[] = [];
  const isLike = (a: T, b: T | undefined) => b !== undefined && gistOf(a) === gistOf(b);
  const isTold = (one: T, others: readonly T[]) => {
    const words = wordsOf(one);
    return words !== undefined && others.some((other) => wordsOf(other) === words);
  };
  const fits = (one: T, i: number) =>
    !isLike(one, done[i - 1]) &&
    !isLike(one, done[i]) &&
    !isTold(one, done.slice(Math.max(0, i - PAGE + 1), i + PAGE - 1));
  while (left.length > 0) {
    const next = left.findIndex((one) => fits(one, done.length));
    if (next >= 0) {
      done.push(...left.splice(next, 1));
      continue;
    }
    const [late] = left.splice(0, 1);
    const gap = done.findIndex((_, i) => fits(late!, i));
    done.splice(gap < 0 ? done.length : gap, 0, late!);
  }
  return done;
}
