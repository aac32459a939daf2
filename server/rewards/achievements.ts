import { type TravelRow, travelRows } from '#curriculum';
import { type Figures, readDocument, writeDocument } from '../child/documents.ts';
import { gainGold } from '../child/gold.ts';
import { passedLevels } from '../child/travels.ts';
import { timeText } from '../clock.ts';
import type { ChildCall } from '../endpoint.ts';
import type { Database } from '../store/store.ts';
import { type AchievementRow, achievementRows, type UnlockType } from './achievementRows.ts';

const SCHOOL = 2;
const levelsOfGrade = [1, 2, 3].map(
  (grade) => travelRows().filter((row) => row.gradeType === SCHOOL && row.gradeId === grade).length,
);
export const achievements = achievementRows(levelsOfGrade).filter((row) => row.unlockValue > 0);

type Progress = Partial<Record<UnlockType, number>>;

export type AchievementEntry = ReturnType<typeof entryOf>;

interface Reached {
  reachedAt: number;
  received: number;
}

/**
 * Records what the given progress reaches for the first time and pays its coins at once. Gives the new achievements as
 * a reply carries them.
 */
export async function reachAchievements(
  database: Database,
  call: ChildCall,
  progress: Progress,
): Promise<AchievementEntry[]> {
  const { childId: accountId, now, settings } = call;
  const due = achievements.filter((row) => (progress[row.unlockType] ?? 0) >= row.unlockValue);
  if (due.length === 0) return [];
  const inserted = await database
    .insertInto('achievement')
    .values(due.map(({ achievementId }) => ({ accountId, achievementId, reachedAt: now, received: 0 })))
    .onConflict((conflict) => conflict.columns(['accountId', 'achievementId']).doNothing())
    .returning('achievementId')
    .execute();
  const ids = new Set(inserted.map((row) => row.achievementId));
  const reached = due.filter((row) => ids.has(row.achievementId));
  if (reached.length === 0) return [];
  const coins = reached.reduce((sum, row) => sum + row.coins, 0);
  return [
    ...reached.map((row) => entryOf(row, progress, { reachedAt: now, received: 0 }, settings.timeZoneOffset)),
    ...(await earnGold(database, call, coins)),
  ];
}

/** Credits coins and gives the achievements that they reach. */
export async function earnGold(database: Database, call: ChildCall, coins: number) {
  return reachAchievements(database, call, { Coin: await gainGold(database, call.childId, coins) });
}

function entryOf(
  row: AchievementRow,
  progress: Progress,
  reached: Reached | undefined,
  timeZoneOffset: number,
) {
  const done = progress[row.unlockType] ?? 0;
  return {
    achievementId: row.achievementId,
    type: row.type,
    taskTab: row.taskTab,
    name: row.name,
    nameIcon: row.nameIcon,
    description: row.description,
    groupName: row.groupName,
    groupOrder: String(row.groupOrder),
    groupMaxOrder: String(row.groupMaxOrder),
    unlockType: row.unlockType,
    unlockValue: row.unlockValue,
    progress: Math.min(done, row.unlockValue),
    finishStatus: reached ? 1 : done > 0 ? 2 : 0,
    receiveStatus: reached?.received ?? 0,
    achievementTime: reached ? timeText(reached.reachedAt, timeZoneOffset) : '',
    awardVOList: [{ type: '2', value: String(row.coins) }],
  };
}

export async function listAchievements(database: Database, accountId: string, timeZoneOffset: number) {
  const [progress, reached] = await Promise.all([
    progressOf(database, accountId),
    database
      .selectFrom('achievement')
      .select(['achievementId', 'reachedAt', 'received'])
      .where('accountId', '=', accountId)
      .execute(),
  ]);
  const byId = new Map(reached.map((row) => [row.achievementId, row]));
  return achievements.map((row) => entryOf(row, progress, byId.get(row.achievementId), timeZoneOffset));
}

async function progressOf(database: Database, accountId: string): Promise<Progress> {
  const [figures, account, passed] = await Promise.all([
    readDocument(database, accountId, 'figures'),
    database.selectFrom('account').select('goldGained').where('id', '=', accountId).executeTakeFirstOrThrow(),
    passedLevels(database, accountId),
  ]);
  return {
    HighScoreTime: figures?.highScorePages ?? 0,
    GuideMission: figures?.guides?.length ?? 0,
    Division: figures?.bestDivision ?? 0,
    Coin: account.goldGained,
    ...finishedLevels(passed),
  };
}

/** How many of the passed levels lie in each school grade. */
export function finishedLevels(passed: readonly TravelRow[]): Progress {
  const finished: Progress = {};
  for (const row of passed) {
    if (row.gradeType !== SCHOOL) continue;
    const type = `Grade${row.gradeId}` as UnlockType;
    finished[type] = (finished[type] ?? 0) + 1;
  }
  return finished;
}

/** Changes the figures that achievements count, and gives what they are now. */
export async function countFigures(
  database: Database,
  accountId: string,
  change: (figures: Figures) => Partial<Figures>,
): Promise<Figures> {
  const before = {
    pages: 0,
    highScorePages: 0,
    guides: [],
    bestDivision: 0,
    ...(await readDocument(database, accountId, 'figures')),
  };
  const after = { ...before, ...change(before) };
  await writeDocument(database, accountId, 'figures', after);
  return after;
}
