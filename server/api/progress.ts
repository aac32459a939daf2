/*
 * Keeps and reports how far a child has come: the rating, practice and challenge results, guide
 * films, treasure boxes and cups. Reports change a travel through `changeTravel`, whose callback
 * gets the stored travel, if there is one, and a base to start from. Times come from `doneAt`,
 * when the child did it, and the handlers guard against reports that arrive late. A first pass
 * goes on to `rewardPass`, which compares finished points with and without that level, while cups
 * are worked out anew from the travels at each request.
 */
import * as v from 'valibot';
import { isFilm } from '#curriculum/packaged/films';
import { boxesOf, keepBox } from '../child/boxes.ts';
import { documentOrEmpty, readDocument, writeDocument } from '../child/documents.ts';
import { guideView, withReport } from '../child/guide.ts';
import {
  changeTravel,
  countedRows,
  finishedPoints,
  levelOf,
  listTravels,
  PRESCHOOL,
  passedLevels,
  withPractice,
} from '../child/travels.ts';
import { knowledgeCoin } from '../configuration/rules.ts';
import { type ChildCall, nothing, own } from '../endpoint.ts';
import { anyRecord, count, grade, gradeType, seconds, stars, text, travelId, whole } from '../fields.ts';
import { earnGold, reachAchievements } from '../rewards/achievements.ts';
import type { Database } from '../store/store.ts';

const user = '/api/varko/user';

/**
 * One practice of a level; `order` says which of its three.
 */
const practiceReport = v.object({
  gradeType,
  grade,
  practiceScore: count,
  travelId,
  order: whole(1, 3),
  correctQuestionNumber: count,
  incorrectQuestionNumber: count,
  timeCost: seconds,
});

/**
 * `star` may be 0 for a challenge that was not passed; the handler then gives no reward.
 */
const challengeReport = v.object({
  star: stars,
  travelId,
  gradeType,
  correctQuestionNumber: count,
  incorrectQuestionNumber: count,
  timeCost: seconds,
  /** The child has a treasure box to open. Games that don't tell it open theirs by themselves. */
  earnsBox: v.optional(v.boolean()),
});

/** `place` names the travel before it: grade type, underscore, travel id. */
const boxReport = v.object({ place: v.pipe(v.string(), v.regex(/^[12]_\d{1,7}$/)), isOpened: v.boolean() });

/** Where a child stands on the map. */
export const progress = [
  own('GET', `${user}/v4/getRatingData`, nothing, async ({ store, childId }) => {
    // `placedAt` serves the comparison of reports below and is taken out of the reply.
    const { placedAt: _, ...rating } = await documentOrEmpty(store.read, childId, 'rating');
    return rating;
  }),
  own(
    'POST',
    `${user}/v4/saveOrUpdateRatingData`,
    v.object({ travelId, gradeType, gradeId: grade }),
    ({ write, childId, doneAt }, rating) =>
      write(async (database) => {
        // A device without a network tells late of a test that another one has followed.
        const known = await readDocument(database, childId, 'rating');
        // If the stored test was placed at 500, a report of one done at 400 is dropped and one
        // done at 500 or later is kept. A rating without `placedAt` counts as 0 and gives way.
        if ((known?.placedAt ?? 0) <= doneAt)
          await writeDocument(database, childId, 'rating', { ...rating, placedAt: doneAt });
        return rating;
      }),
  ),

  own('GET', `${user}/v3/getPveData`, nothing, async ({ store, childId, settings }) => {
    const travels = await listTravels(store.read, childId, settings.timeZoneOffset);
    return {
      kindergarten: travels.filter((travel) => travel.gradeType === PRESCHOOL),
      primarySchool: travels.filter((travel) => travel.gradeType !== PRESCHOOL),
    };
  }),
  own('POST', `${user}/v3/reportPracticeData`, practiceReport, ({ writeOnce, childId, doneAt }, report) =>
    writeOnce(async (database) => {
      // A single play, with a count of 1, which `withPractice` works into what the travel already
      // holds.
      const play = {
        order: report.order,
        practiceCount: 1,
        practiceMaxScore: report.practiceScore,
        correctQuestionNumber: report.correctQuestionNumber,
        incorrectQuestionNumber: report.incorrectQuestionNumber,
        timeCost: report.timeCost,
      };
      // The grade of the report goes into the base. `updateTime` never moves back, so a late
      // report adds its play without making the travel look older.
      await changeTravel(database, childId, report.gradeType, report.travelId, (travel, base) => ({
        ...withPractice(travel, { ...base, grade: report.grade }, play),
        updateTime: Math.max(travel?.updateTime ?? 0, doneAt),
      }));
    }),
  ),
  own('POST', `${user}/v2/reportPveData`, challengeReport, (call, report) =>
    call.writeOnce(async (database) => {
      // Stars keep their best value, while the answers and the time are those of this report:
      // after 3 stars, a run with 1 star leaves 3 but replaces the figures. `before` and `after`
      // come from the same change, so the test for a first pass below compares exactly what this
      // report did.
      const { before, after } = await changeTravel(
        database,
        call.childId,
        report.gradeType,
        report.travelId,
        (travel, base) => ({
          ...(travel ?? base),
          star: Math.max(travel?.star ?? 0, report.star),
          correctQuestionNumber: report.correctQuestionNumber,
          incorrectQuestionNumber: report.incorrectQuestionNumber,
          timeCost: Math.floor(report.timeCost),
          updateTime: Math.max(travel?.updateTime ?? 0, call.doneAt),
        }),
      );
      // The box is kept unopened, under the same grade type and travel id that `boxReport` expects
      // in `place`.
      if (report.earnsBox)
        await keepBox(database, call.childId, `${report.gradeType}_${report.travelId}`, false);
      // True when the stars go from none or 0 to more. Going from 1 to 3 is no new pass, so a
      // level can't pay twice.
      const passed = after.star > 0 && !before?.star;
      return { star: after.star, achievements: passed ? await rewardPass(database, call, report) : [] };
    }),
  ),

  own(
    'POST',
    `${user}/v1/reportGuideStage`,
    v.object({ checkpoint: count, guideId: whole(0, 1_000_000), guideName: text(200) }),
    (call, { guideId }) =>
      call.writeOnce(async (database) => ({
        achievements: await reachAchievements(database, call, ({ guides }) => ({
          guides: isFilm(guideId) ? [...new Set([...guides, guideId])] : guides,
        })),
      })),
  ),
  own('GET', `${user}/v1/getPlayerGuideData`, nothing, async ({ store, childId, now }) =>
    guideView((await readDocument(store.read, childId, 'guide')) ?? {}, now),
  ),
  own('POST', `${user}/v1/reportPlayerGuideData`, anyRecord, ({ writeOnce, childId, now, caller }, body) =>
    writeOnce(async (database) => {
      // The stored guide is read, combined and written within one write, so that two reports can't
      // overwrite each other's part. `withReport` gets the time of the request less its age, which
      // puts a delayed report back to when it was made.
      const known = await readDocument(database, childId, 'guide');
      const guide = withReport(known, body, now - caller.requestAge);
      await writeDocument(database, childId, 'guide', guide);
      return guideView(guide, now);
    }),
  ),

  own('GET', `${user}/v1/getTreasureBoxes`, nothing, ({ store, childId }) => boxesOf(store.read, childId)),
  own('POST', `${user}/v1/reportTreasureBox`, boxReport, ({ write, childId }, { place, isOpened }) =>
    write(async (database) => {
      await keepBox(database, childId, place, isOpened);
      return boxesOf(database, childId);
    }),
  ),

  own('GET', `${user}/v1/getFinishKnowledgePoint`, nothing, async ({ store, childId, settings }) => {
    const travels = await listTravels(store.read, childId, settings.timeZoneOffset);
    return cupsOf(travels);
  }),
];

/** A level's challenge passed for the first time may finish a grade, or a knowledge point, whose box then pays. */
async function rewardPass(
  database: Database,
  call: ChildCall,
  { gradeType, travelId }: { gradeType: number; travelId: number },
) {
  // Runs after `changeTravel` in the same write, so the new level is already in this list. Leaving
  // it out again gives the state before. If a point has levels A and B, A was passed earlier and B
  // is new, the point is finished in the first set and not in the second: one box. The comparison
  // is by identity, so `passedLevels` and `levelOf` have to hand out the same row objects.
  const passed = await passedLevels(database, call.childId);
  const before = passed.filter((row) => row !== levelOf(gradeType, travelId));
  const boxes = finishedPoints(passed).size - finishedPoints(before).size;
  return earnGold(database, call, boxes * knowledgeCoin);
}

/** One cup for each knowledge point, won when all its levels that count are passed. */
function cupsOf(travels: Awaited<ReturnType<typeof listTravels>>) {
  // Passed levels with the time of their travel, keyed by grade type and travel id, as travel ids
  // alone are not taken to be unique.
  const passed = new Map(
    travels
      .filter((travel) => travel.star > 0)
      .map((travel) => [`${travel.gradeType}_${travel.travelId}`, travel.updateTime]),
  );
  const rows = countedRows();
  // Keeps a row whose knowledge point differs from the one before it: of points 5, 5, 8 the first
  // and the third. Rows of one point must therefore stand together, or the point would get two
  // cups.
  const firstLevels = rows.filter((row, i) => rows[i - 1]?.knowledgePointId !== row.knowledgePointId);
  return firstLevels.map(({ gradeType, gradeId, knowledgePointId, knowledgePointName }) => {
    const levels = rows.filter((row) => row.knowledgePointId === knowledgePointId);
    // A level not passed gives undefined here, and a single one leaves the cup unfinished. The
    // finish time is the last of the sorted times; `sort` compares them as text, so their format
    // must sort in order of time.
    const times = levels.map((row) => passed.get(`${row.gradeType}_${row.travelId}`));
    const finished = times.every((time) => time !== undefined);
    return {
      gradeType,
      gradeId,
      knowledgePointId,
      knowledgePointName,
      finishStatus: finished ? 1 : 0,
      finishTime: finished ? times.sort().at(-1) : '',
    };
  });
}
