/*
 * Answers what the game asks about the curriculum: fixed tables go out as they stand, while
 * questions are drawn per request. For a chapter, `seedOf` first turns the caller and the stored
 * travel into a seed, which `topicsOf` gets together with the checked body. The battle questions
 * take the request time as their seed instead, so no account is looked up for them.
 */
import * as v from 'valibot';
import {
  allTopics,
  formToTypes,
  knowledgePointClasses,
  ratingRows,
  ratingTopics,
  titleRows,
  topicsOf,
  travelRows,
} from '#curriculum';
import { travelOfChapter } from '#curriculum/travels';
import { childOfToken } from '../account/sessions.ts';
import { battleTopics } from '../battle/topics.ts';
import { readTravel } from '../child/travels.ts';
import { type Call, common, nothing, open } from '../endpoint.ts';
import { grade, gradeType, text, travelId, whole } from '../fields.ts';

const config = '/api/varko/config';
const chapterId = whole(1, 1_000_000_000);
const size = whole(1, 100);

/** What is taught: the same for everybody, and open to children without an account. */
export const content = [
  common('GET', `${config}/getTravelData`, nothing, travelRows),
  common('GET', `${config}/getTitleData`, nothing, titleRows),
  common('GET', `${config}/getForm2TypeData`, nothing, formToTypes),
  common('GET', `${config}/getTopicKnowledgePointData`, nothing, knowledgePointClasses),
  common('GET', `${config}/getRatingConfigData`, nothing, ratingRows),
  common('POST', `${config}/getRatingTopicData`, v.object({ gradeType, gradeId: grade }), (body) =>
    ratingTopics(body.gradeType, body.gradeId),
  ),
  common('POST', `${config}/getAllTopicData`, nothing, allTopics),
  open(
    'POST',
    `${config}/getTopicData`,
    v.object({ chapterId, position: whole(1, 3), size, strategy: v.optional(text(20)), travelId }),
    async (call, body) => topicsOf(body, await seedOf(call, body)),
  ),
  open(
    'POST',
    `${config}/getKingLevelTopicData`,
    v.object({ knowledgePointId: whole(1, 1_000_000_000), size }),
    (call, body) => battleTopics(body.knowledgePointId, body.size, `${call.now}`),
  ),
];

/** A child meets the same questions until the level has been played; whoever has no account gets new ones. */
async function seedOf(
  { store, caller, now }: Call,
  { chapterId, travelId }: { chapterId: number; travelId: number },
) {
  // A token that `childOfToken` rejects becomes an empty string here, so a child whose session has
  // ended still gets questions, as a guest, and no error.
  const childId = caller.token && (await childOfToken(store.read, caller.token, now).catch(() => ''));
  if (!childId) return `guest ${now} ${Math.random()}`;
  const level = travelOfChapter(chapterId)?.row;
  const played = level && (await readTravel(store.read, childId, level.gradeType, travelId));
  // For child 7 the seed is "7 0" until the level has a stored travel, and "7 5000" once that
  // travel's `updateTime` is 5000. A chapter without a level also ends in 0.
  return `${childId} ${played?.updateTime ?? 0}`;
}
