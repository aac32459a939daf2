import { Random } from './random.ts';
import type { TopicRow } from './rows.ts';
import { topicRow } from './topics.ts';
import { type Travel, travels } from './travels.ts';
import { gistOf, makeQuestion } from './types/index.ts';

/** After so many draws without anything new a level counts as used up. */
const PATIENCE = 150;

/**
 * `count` different questions, easy to hard, from levels and whole knowledge points by their ids; fewer where there are
 * no more. The same seed gives the same questions. `suits` leaves levels out, as those whose screen doesn't fit.
 *
 *     questionBank([211], 20, 'book 3', ({ type }) => !isScene(type))
 */
export function questionBank(
  ids: readonly number[],
  count: number,
  seed: string | number,
  suits: (travel: Travel) => boolean = () => true,
): TopicRow[] {
  const asked = ({ row }: Travel) => ids.includes(row.travelId) || ids.includes(row.knowledgePointId);
  return questionsFrom(
    travels.filter((travel) => asked(travel) && suits(travel)),
    count,
    `bank ${ids} ${seed}`,
  );
}

/** The same from levels at hand. */
export function questionsFrom(levels: readonly Travel[], count: number, seed: string): TopicRow[] {
  const random = new Random(seed);
  const found = new Map<number, TopicRow>();
  const gists = new Set<string>();

  /** Adds a question of the level, of a new sum or else only of a new look. */
  const add = (travel: Travel, onlyNewSums: boolean): boolean => {
    for (let draws = 0; draws < PATIENCE; draws++) {
      const question = makeQuestion(travel.type, travel.numbers, random, found.size / count);
      const row = topicRow(travel, question);
      const gist = `${travel.type} ${gistOf(travel.type, question)}`;
      if (found.has(row.topicId) || (onlyNewSums && gists.has(gist))) continue;
      found.set(row.topicId, row);
      gists.add(gist);
      return true;
    }
    return false;
  };

  for (const onlyNewSums of [true, false]) {
    for (let open = levels; open.length > 0 && found.size < count; )
      open = open.filter((travel) => found.size < count && add(travel, onlyNewSums));
  }
  return [...found.values()];
}
