import { type TravelRow, travelRows } from '#curriculum';
import { timeText } from '../clock.ts';
import type { Database } from '../store/store.ts';
import { readDocument } from './documents.ts';
import { limitRecords } from './records.ts';

/** How one practice order of a level went. */
export interface Practice {
  order: number;
  practiceCount: number;
  practiceMaxScore: number;
  correctQuestionNumber: number;
  incorrectQuestionNumber: number;
  timeCost: number;
}

/** A child's record of one level of the map. */
export interface Travel {
  gradeType: number;
  travelId: number;
  grade: number;
  star: number;
  practiceCount: number;
  practiceMaxScore: number;
  correctQuestionNumber: number;
  incorrectQuestionNumber: number;
  timeCost: number;
  practiceData: Practice[];
  updateTime: number;
}

/** Its type of school. */
export const PRESCHOOL = 1;
const MOST_PRACTICES = 3;

/** The level of the map with this id in its type of school. */
export const levelOf = (gradeType: number, travelId: number) =>
  travelRows().find((row) => row.gradeType === gradeType && row.travelId === travelId);

const blank = (gradeType: number, travelId: number): Travel => ({
  gradeType,
  travelId,
  grade: levelOf(gradeType, travelId)?.gradeId ?? 0,
  star: 0,
  practiceCount: 0,
  practiceMaxScore: 0,
  correctQuestionNumber: 0,
  incorrectQuestionNumber: 0,
  timeCost: 0,
  practiceData: [],
  updateTime: 0,
});

/** Counts one more play of a practice order; what the first play showed stays. */
export function withPractice(travel: Travel | undefined, base: Travel, play: Practice): Travel {
  if (!travel) return { ...base, ...totals(play), practiceData: [play] };
  const known = travel.practiceData.some((practice) => practice.order === play.order);
  return {
    ...travel,
    practiceData: known
      ? travel.practiceData.map((practice) =>
          practice.order === play.order ? again(practice, play) : practice,
        )
      : [...travel.practiceData, play],
  };
}

const again = (practice: Practice, play: Practice): Practice => ({
  ...practice,
  practiceCount: Math.min(practice.practiceCount + 1, MOST_PRACTICES),
  practiceMaxScore: Math.max(practice.practiceMaxScore, play.practiceMaxScore),
});

const totals = ({ order: _, ...figures }: Practice) => figures;

/** The better of two accounts of the same level, so that taking one over twice changes nothing. */
export function mergeTravels(ours: Travel | undefined, theirs: Travel): Travel {
  if (!ours) return theirs;
  const practices = new Map(ours.practiceData.map((practice) => [practice.order, practice]));
  for (const practice of theirs.practiceData) {
    const known = practices.get(practice.order);
    practices.set(practice.order, known ? { ...known, ...best(known, practice) } : practice);
  }
  return {
    ...(theirs.updateTime > ours.updateTime ? theirs : ours),
    ...best(ours, theirs),
    star: Math.max(ours.star, theirs.star),
    practiceData: [...practices.values()],
  };
}

type Best = Pick<Practice, 'practiceCount' | 'practiceMaxScore'>;

const best = (ours: Best, theirs: Best): Best => ({
  practiceCount: Math.max(ours.practiceCount, theirs.practiceCount),
  practiceMaxScore: Math.max(ours.practiceMaxScore, theirs.practiceMaxScore),
});

/** Reads one level's record, changes it and writes it back. */
export async function changeTravel(
  database: Database,
  accountId: string,
  gradeType: number,
  travelId: number,
  change: (travel: Travel | undefined, base: Travel) => Travel,
) {
  const before = await readTravel(database, accountId, gradeType, travelId);
  const after = change(before, blank(gradeType, travelId));
  const values = { star: after.star, travelJson: JSON.stringify(after) };
  await database
    .insertInto('travel')
    .values({ accountId, gradeType, travelId, ...values })
    .onConflict((conflict) => conflict.columns(['accountId', 'gradeType', 'travelId']).doUpdateSet(values))
    .execute();
  if (!before) await limitRecords(database, 'travel', accountId);
  return { before, after };
}

export async function readTravel(
  database: Database,
  accountId: string,
  gradeType: number,
  travelId: number,
): Promise<Travel | undefined> {
  const row = await database
    .selectFrom('travel')
    .select('travelJson')
    .where('accountId', '=', accountId)
    .where('gradeType', '=', gradeType)
    .where('travelId', '=', travelId)
    .executeTakeFirst();
  return row && JSON.parse(row.travelJson);
}

/** The grade, 1 to 3, in which the child plays on the map: that of the latest level, at first of the placement. */
export async function schoolGradeOf(database: Database, accountId: string): Promise<number> {
  const rows = await database
    .selectFrom('travel')
    .select('travelJson')
    .where('accountId', '=', accountId)
    .execute();
  const latest = rows
    .map((row): Travel => JSON.parse(row.travelJson))
    .reduce<Travel | undefined>((a, b) => (a && a.updateTime >= b.updateTime ? a : b), undefined);
  const placed = await readDocument(database, accountId, 'rating');
  const level = latest ? levelOf(latest.gradeType, latest.travelId) : placed;
  return level && level.gradeType !== PRESCHOOL ? level.gradeId : 1;
}

/** The levels of the map whose challenge the child has passed. */
export async function passedLevels(database: Database, accountId: string): Promise<TravelRow[]> {
  const rows = await database
    .selectFrom('travel')
    .select(['gradeType', 'travelId'])
    .where('accountId', '=', accountId)
    .where('star', '>', 0)
    .execute();
  const passed = new Set(rows.map((row) => `${row.gradeType}_${row.travelId}`));
  return travelRows().filter((row) => passed.has(`${row.gradeType}_${row.travelId}`));
}

/** What cups, treasure boxes and badges ask for: levels that were added since take none away, and pay none again. */
export const countedRows = (): TravelRow[] => travelRows().filter((row) => !row.isAdded);

/** The knowledge points of which every level that counts is passed: each has paid the coins of its treasure box. */
export function finishedPoints(passed: readonly TravelRow[]): Set<number> {
  const isPassed = new Set(passed);
  const points = new Set(passed.map((row) => row.knowledgePointId));
  for (const row of countedRows()) if (!isPassed.has(row)) points.delete(row.knowledgePointId);
  return points;
}

/** All of a child's levels as the game reads them. */
export async function listTravels(database: Database, accountId: string, timeZoneOffset: number) {
  const rows = await database
    .selectFrom('travel')
    .select('travelJson')
    .where('accountId', '=', accountId)
    .orderBy('gradeType')
    .orderBy('travelId')
    .execute();
  return rows.map((row) => {
    const travel: Travel = JSON.parse(row.travelJson);
    return { ...travel, updateTime: timeText(travel.updateTime, timeZoneOffset) };
  });
}
