/*
 * Keeps a child's standing in the king battles by season, the day's battle count and the best
 * stars of the monster battles. A season's record is JSON in one row for each child and season.
 * enterSeason fetches the running one, carrying the previous one over when a new season has begun,
 * and saveRecord stores it; code that changes a record calls them in that order within one write.
 * The two battle reports go through writeOnce, since a repeat would count the battle again. Asking
 * for the standing may write too, when a season has changed or last season's best is still to be
 * told.
 */
import * as v from 'valibot';
import { travelRows } from '#curriculum';
import { limitReports } from '../account/attempts.ts';
import { divisionOf } from '../battle/ranks.ts';
import {
  type BattleRecord,
  battlesOn,
  firstRecord,
  nextSeason,
  withBattle,
  withGrade,
} from '../battle/record.ts';
import { seasonAt, seasonTimes } from '../battle/season.ts';
import { readDocument, writeDocument } from '../child/documents.ts';
import { limitRecords } from '../child/records.ts';
import { schoolGradeOf } from '../child/travels.ts';
import { DAY, dayOf, timeText } from '../clock.ts';
import { type Call, type ChildCall, nothing, open, own } from '../endpoint.ts';
import { count, seconds, stars, whole } from '../fields.ts';
import { reachAchievements } from '../rewards/achievements.ts';
import type { Database } from '../store/store.ts';

const user = '/api/varko/user';
const schoolGrade = whole(1, 3);
/** Milliseconds. */
const TOLD_AGAIN = 5000;

/** Where the game thinks that the child stands comes along: the backend knows better. */
const battleResult = v.looseObject({
  victory: v.boolean(),
  correctQuestionNumber: count,
  wrongQuestionNumber: count,
  totalTime: seconds,
});

const monsterResult = v.object({
  correctQuestionNumber: count,
  wrongQuestionNumber: count,
  timeCost: seconds,
  knowledgePointId: whole(1, 1_000_000_000),
  star: stars,
});

/** King battles against other players, and the monster battles of the map. */
export const battles = [
  open('GET', '/api/varko/v2/season/info', nothing, seasonInfo),
  open('GET', '/api/varko/season/info', nothing, seasonInfo),

  own('GET', `${user}/v2/getPvpData`, nothing, standing),
  // A battle is reported twice: this report moves the rank, the other counts the day's battles.
  own('POST', `${user}/v2/reportPvpData`, battleResult, (call, result) =>
    call.writeOnce(async (database) => {
      // Comes before the record is touched, so a refused report moves no rank.
      await limitReports(database, call, 'battles');
      // For a child's first battle enterSeason returns a record that isn't stored yet; the save
      // below is what creates its row.
      const record = withBattle(await enterSeason(database, call), result);
      await saveRecord(database, call, record);
      const achievements = await reachAchievements(database, call, (figures) => ({
        bestDivision: Math.max(figures.bestDivision, divisionOf(record.rank, record.level)),
        bestWinningStreak: Math.max(figures.bestWinningStreak, record.winningStreak),
        wins: figures.wins + Number(result.victory),
      }));
      return { ...record, achievements };
    }),
  ),
  own('POST', `${user}/v1/reportPvpDailyData`, battleResult, (call) =>
    call.writeOnce(async (database) => {
      // The day is the one on which the battle was done, not the one on which the report arrived:
      // a battle sent a day late counts for yesterday.
      const day = dayOf(call.doneAt, call.settings.timeZoneOffset);
      const counted = await readDocument(database, call.childId, 'battleDay');
      const latest = { day, totalTimes: battlesOn(day, counted) + 1 };
      // Only the newest day is kept. If day 12 stands with 4 battles and one from day 11 arrives,
      // writing would lose the count of day 12, so the kept document stays and also gives the
      // answer.
      const isLate = counted && counted.day > day;
      if (!isLate) await writeDocument(database, call.childId, 'battleDay', latest);
      // The answer is about today, even when the battle just counted belongs to an earlier day.
      return { totalTimes: battlesOn(today(call), isLate ? counted : latest) };
    }),
  ),
  own('GET', `${user}/v1/getPvpDailyData`, nothing, async (call) => ({
    totalTimes: battlesOn(today(call), await readDocument(call.store.read, call.childId, 'battleDay')),
  })),
  own('POST', `${user}/v2/switchPvpGrade`, v.object({ grade: schoolGrade }), (call, { grade }) =>
    call.write(async (database) => {
      const record = withGrade(await enterSeason(database, call), grade);
      await saveRecord(database, call, record);
      return record;
    }),
  ),
  own('GET', `${user}/v1/getHistoryPvpData`, nothing, history),

  own('GET', `${user}/v1/getKingLevelData`, nothing, async ({ store, childId, settings }) => {
    const rows = await store.read
      .selectFrom('kingLevel')
      .selectAll()
      .where('accountId', '=', childId)
      .execute();
    return rows.map(({ accountId: _, ...row }) => ({
      ...row,
      knowledgePointName:
        travelRows().find((level) => level.knowledgePointId === row.knowledgePointId)?.knowledgePointName ??
        '',
      createTime: timeText(row.createTime, settings.timeZoneOffset),
      updateTime: timeText(row.updateTime, settings.timeZoneOffset),
    }));
  }),
  own('POST', `${user}/v1/reportKingLevelData`, monsterResult, ({ write, childId, now }, result) =>
    write(async (database) => {
      const { knowledgePointId, star, correctQuestionNumber, wrongQuestionNumber, timeCost } = result;
      // These always follow the latest run, while the star keeps its best: after 3 stars, a run
      // with 1 leaves 3 but replaces the answers and the time. createTime isn't among them, so it
      // stays that of the first run.
      const latest = {
        correctQuestionNumber,
        incorrectQuestionNumber: wrongQuestionNumber,
        timeCost,
        updateTime: now,
      };
      const row = await database
        .insertInto('kingLevel')
        .values({ accountId: childId, knowledgePointId, star, createTime: now, ...latest })
        .onConflict((conflict) =>
          conflict.columns(['accountId', 'knowledgePointId']).doUpdateSet((old) => ({
            ...latest,
            star: old
              .case()
              .when('kingLevel.star', '>', star)
              .then(old.ref('kingLevel.star'))
              .else(star)
              .end(),
          })),
        )
        .returning('star')
        .executeTakeFirstOrThrow();
      await limitRecords(database, 'kingLevel', childId);
      return { star: row.star, achievements: [] };
    }),
  ),
];

const today = ({ now, settings }: Call) => dayOf(now, settings.timeZoneOffset);

function seasonInfo({ now, settings }: Call) {
  // The countdown below rounds up: with 1.2 days left it says 2, and it says 1 until the season's
  // last moment.
  const currentSeason = seasonAt(now, settings);
  return {
    currentSeason,
    seasonCountdown: Math.ceil((seasonTimes(currentSeason, settings).end - now) / DAY),
  };
}

/** The running season's record; at first, last season's best comes with it, to be shown once. */
async function standing(call: ChildCall): Promise<BattleRecord & { lastSeasonPvpData?: BattleRecord }> {
  const season = seasonAt(call.now, call.settings);
  const latest = await latestRecord(call.store.read, call, season);
  if (!latest) return begin(call.store.read, call);
  // The usual case ends here without a write: the record is of this season and nothing is left to
  // tell.
  if (latest.currentSeason === season && !isLastSeasonDue(latest, call.now)) return latest;
  // The record is fetched and checked once more under the child's lock, because another request
  // may have changed it since the read above.
  return call.write(async (database) => {
    const record = await enterSeason(database, call);
    if (!isLastSeasonDue(record, call.now)) return record;
    // The first telling sets the mark and later ones keep it, so the time isn't stretched: first
    // told at 1000, it is told again up to 5999 and no longer from 6000.
    await saveRecord(database, call, { ...record, lastSeasonToldAt: record.lastSeasonToldAt || call.now });
    // The limit is an upper bound, so a child who sat out some seasons gets the latest record
    // before this one, however old.
    const last = await latestRecord(database, call, season - 1);
    return {
      ...record,
      lastSeasonPvpData: last && { ...last, rank: last.seasonBestRank, level: last.seasonBestLevel },
    };
  });
}

/** After a battle the game asks twice, and only the later answer counts. */
const isLastSeasonDue = ({ lastSeasonToldAt }: BattleRecord, now: number) =>
  lastSeasonToldAt !== undefined && (lastSeasonToldAt === 0 || now < lastSeasonToldAt + TOLD_AGAIN);

/** Not kept before the first battle or the first choice of a grade: until then it goes along with the map. */
const begin = async (database: Database, { childId, now, settings }: ChildCall) =>
  firstRecord(seasonAt(now, settings), await schoolGradeOf(database, childId));

/**
 * Must run inside a write, since it may store a record. There are three outcomes: the running
 * season's record as it stands, a first one that is left unsaved, or one made from an earlier
 * season's and saved at once.
 */
async function enterSeason(database: Database, call: ChildCall): Promise<BattleRecord> {
  const currentSeason = seasonAt(call.now, call.settings);
  const last = await latestRecord(database, call, currentSeason);
  if (last?.currentSeason === currentSeason) return last;
  if (!last) return begin(database, call);
  const record = nextSeason(last, currentSeason);
  await saveRecord(database, call, record);
  return record;
}

/**
 * Finds the newest record up to and including the given season, or undefined if there is none.
 * Callers must compare currentSeason to learn whether it is of that very season.
 */
async function latestRecord(database: Database, { childId }: ChildCall, season: number) {
  const row = await database
    .selectFrom('season')
    .select('recordJson')
    .where('accountId', '=', childId)
    .where('season', '<=', season)
    .orderBy('season', 'desc')
    .limit(1)
    .executeTakeFirst();
  return row && (JSON.parse(row.recordJson) as BattleRecord);
}

/**
 * The row's season comes from the record itself, not from the clock, so saving overwrites just the
 * season that the record belongs to.
 */
async function saveRecord(database: Database, { childId, now }: ChildCall, record: BattleRecord) {
  const values = { recordJson: JSON.stringify(record), updateTime: now };
  await database
    .insertInto('season')
    .values({ accountId: childId, season: record.currentSeason, ...values })
    .onConflict((conflict) => conflict.columns(['accountId', 'season']).doUpdateSet(values))
    .execute();
}

/** Past seasons in which the child has battled, the latest first. */
async function history({ store, childId, now, settings }: ChildCall) {
  const rows = await store.read
    .selectFrom('season')
    .selectAll()
    .where('accountId', '=', childId)
    .where('season', '<', seasonAt(now, settings))
    .orderBy('season', 'desc')
    .execute();
  // A row alone doesn't prove a battle: choosing a grade or entering a new season saves one too.
  // Hence the filter on seasonBattles.
  return rows
    .map((row) => ({ row, record: JSON.parse(row.recordJson) as BattleRecord }))
    .filter(({ record }) => record.seasonBattles > 0)
    .map(({ row, record }) => {
      const { start, end } = seasonTimes(row.season, settings);
      return {
        currentSeason: row.season,
        startTime: timeText(start, settings.timeZoneOffset),
        endTime: timeText(end, settings.timeZoneOffset),
        updateTime: timeText(row.updateTime, settings.timeZoneOffset),
        grade: record.grade,
        seasonBestRank: record.seasonBestRank,
        seasonBestLevel: record.seasonBestLevel,
        seasonBestStar: record.seasonBestStar,
      };
    });
}
