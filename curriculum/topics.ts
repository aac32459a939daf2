import { keyOf, makeLevel } from './level.ts';
import type { Question } from './question.ts';
import type { TopicRequest, TopicRow } from './rows.ts';
import { type Travel, travelOfChapter, travels } from './travels.ts';
import { entryOf } from './types/index.ts';

/**
 * The questions of a level for the topic request; empty for an unknown chapter. `seed` names the child and the attempt,
 * such as "child 12, attempt 3": the same seed gives the same questions.
 */
export function topicsOf(request: TopicRequest, seed: string | number): TopicRow[] {
  const travel = travelOfChapter(request.chapterId);
  if (!travel) return [];
  return makeLevel(travel, request.position, seed)
    .slice(0, request.size)
    .map((question) => topicRow(travel, question));
}

let all: readonly TopicRow[] | undefined;

/** One run of every level, for the developer panel, which shows questions of each type. */
export function allTopics(): readonly TopicRow[] {
  all ??= travels.flatMap((travel) =>
    makeLevel(travel, 3, 'all').map((question) => topicRow(travel, question)),
  );
  return all;
}

export function topicRow(travel: Travel, question: Question): TopicRow {
  return {
    topicId: topicIdOf(travel.row.chapterId, question),
    topic: question.topic,
    answer: question.answer,
    typeId: travel.type,
    typeName: entryOf(travel.type).name,
    chapterId: travel.row.chapterId,
    chapterName: travel.row.chapterName,
  };
}

/** Fits 32 bits. */
export const topicIdOf = (chapterId: number, question: Question) => chapterId * 500_000 + keyOf(question);
