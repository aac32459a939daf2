/*
 * Merges the progress a device gathered without an account into the child's account. The body is
 * checked first, then the attempt is counted in a write of its own, and a second write merges
 * travels, knowledge point levels, check-in days and the rating. Finished points are counted
 * before and after the merge, and the difference is paid in coins. The order matters: a count
 * taken later would already contain what the guest brought.
 */
import * as v from 'valibot';
import { countAttempt } from '../account/attempts.ts';
import { readDocument, writeDocument } from '../child/documents.ts';
import { limitRecords } from '../child/records.ts';
import { checkIn } from '../child/streak.ts';
import { changeTravel, finishedPoints, mergeTravels, passedLevels, type Travel } from '../child/travels.ts';
import { DAY, HOUR, timeOfText } from '../clock.ts';
import { knowledgeCoin } from '../configuration/rules.ts';
import { type ChildCall, own } from '../endpoint.ts';
import { count, grade, gradeType, seconds, stars, text, time, travelId, whole } from '../fields.ts';
import { earnGold } from '../rewards/achievements.ts';
import type { Database } from '../store/store.ts';

const AN_HOUR = 20;

/** One damaged figure must not keep everything else out. */
const figure = v.fallback(count, 0);
/**
 * Like `figure`, but for a length of time: an unusable one becomes 0.
 */
const duration = v.fallback(seconds, 0);
const figures = {
  practiceCount: figure,
  practiceMaxScore: figure,
  correctQuestionNumber: figure,
  incorrectQuestionNumber: figure,
  timeCost: duration,
};
const practice = v.object({ order: whole(1, 3), ...figures });
/**
 * `travelId`, `gradeType` and `star` have no fallback, unlike the figures: they decide which level
 * is meant and whether it is passed, so a bad one refuses the whole body.
 */
const travel = v.object({
  travelId,
  gradeType,
  grade: v.optional(grade),
  star: stars,
  ...figures,
  practiceData: v.optional(v.nullable(v.pipe(v.array(practice), v.maxLength(10)))),
  updateTime: v.optional(v.nullable(text(40))),
});
const kingLevel = v.object({
  knowledgePointId: whole(1, 1_000_000_000),
  star: stars,
  correctQuestionNumber: figure,
  incorrectQuestionNumber: figure,
  timeCost: duration,
});

const guest = v.object({
  gold: whole(0, 1_000_000_000),
  pveDatas: v.pipe(v.array(travel), v.maxLength(1000)),
  kingLevelDatas: v.pipe(v.array(kingLevel), v.maxLength(1000)),
  ratingData: v.optional(v.object({ travelId, gradeType, gradeId: grade })),
  checkinDatas: v.pipe(v.array(time), v.maxLength(1000)),
});

type Guest = v.InferOutput<typeof guest>;

/** Takes over what a child reached without an account: all of it or nothing, and the same again changes nothing. */
export const guestSync = [
  own('POST', '/api/varko/user/v3/sync/data', guest, async (call, body) => {
    const { childId, now, settings } = call;
    // Everybody's writes wait for so many.
    await call.store.write((database) => countAttempt(database, `guest of ${childId}`, AN_HOUR, HOUR, now));
    return call.write(async (database) => {
      // Must stay ahead of `takeTravel`, since the coins below come from the growth of this set.
      const before = finishedPoints(await passedLevels(database, childId));
      for (const travel of body.pveDatas) await takeTravel(database, call, travel);
      for (const level of body.kingLevelDatas) await takeKingLevel(database, call, level);
      await limitRecords(database, 'kingLevel', childId);
      await checkIn(
        database,
        childId,
        // The clock of a device may be fast.
        body.checkinDatas.filter((time) => time <= now + DAY),
        settings.timeZoneOffset,
      );
      // A rating the account already has wins over the guest's. The one written here has no
      // `placedAt`, which the rating report reads as 0, so a later report can replace it.
      if (body.ratingData && !(await readDocument(database, childId, 'rating')))
        await writeDocument(database, childId, 'rating', body.ratingData);
      // Without an account only the boxes give coins. What the guest has played may finish what the account began.
      const boxes = finishedPoints(await passedLevels(database, childId)).size - before.size;
      // With 2 points finished before and 5 after, 3 boxes are paid. Sending the same body again
      // finds 5 both times and pays for 0.
      await earnGold(database, call, boxes * knowledgeCoin);
      return {};
    });
  }),
];

function takeTravel(
  database: Database,
  { childId, now, settings }: ChildCall,
  travel: Guest['pveDatas'][number],
) {
  const played = timeOfText(travel.updateTime, settings.timeZoneOffset);
  return changeTravel(database, childId, travel.gradeType, travel.travelId, (ours, base) => {
    // The guest's travel in the account's shape, for `mergeTravels` to weigh against `ours`. A
    // missing grade comes from `base`. With `now` at 1000, a time of 1200 is cut to 1000; without
    // a time it is 0 if the account has this travel, and 1000 if it has none.
    const theirs: Travel = {
      ...travel,
      grade: travel.grade ?? base.grade,
      practiceData: travel.practiceData ?? [],
      // Played nobody knows when: that is no newer than what the account has.
      updateTime: Math.min(played ?? (ours ? 0 : now), now),
    };
    return mergeTravels(ours, theirs);
  });
}

/**
 * One statement inserts or improves the level. On a conflict the row changes just when the guest
 * has more stars: 3 replace 2, while 2 against 2 leave the account's figures alone.
 */
async function takeKingLevel(
  database: Database,
  { childId, now }: ChildCall,
  level: Guest['kingLevelDatas'][number],
) {
  await database
    .insertInto('kingLevel')
    .values({ accountId: childId, ...level, createTime: now, updateTime: now })
    .onConflict((conflict) =>
      conflict
        .columns(['accountId', 'knowledgePointId'])
        .doUpdateSet(level)
        .where('kingLevel.star', '<', level.star),
    )
    .execute();
}
