import type { TravelRow } from '#curriculum';
import { type UnlockType, WHOLE_GRADE } from '#curriculum/packaged/achievements';
import { type Figures, readDocument, writeDocument } from '../child/documents.ts';
import { countedRows, finishedPoints, passedLevels } from '../child/travels.ts';
import type { Database } from '../store/store.ts';

/** How far a child has come towards each kind of goal. */
export type Counters = Record<UnlockType, number>;

const SCHOOL = 2;

const nothingYet: Figures = {
  pages: 0,
  highScorePages: 0,
  guides: [],
  bestDivision: 0,
  wins: 0,
  bestWinningStreak: 0,
  birdRescues: 0,
  birdPlaces: [],
};

export async function readCounters(database: Database, accountId: string): Promise<Counters> {
  const [figures, account, passed] = await Promise.all([
    readFigures(database, accountId),
    database.selectFrom('account').select('goldGained').where('id', '=', accountId).executeTakeFirstOrThrow(),
    passedLevels(database, accountId),
  ]);
  const stoodOn = (place: number) => Number(figures.birdPlaces.includes(place));
  return {
    HighScoreTime: figures.highScorePages,
    Grade1: partOfGrade(1, passed),
    Grade2: partOfGrade(2, passed),
    Grade3: partOfGrade(3, passed),
    Grade4: partOfGrade(4, passed),
    Grade5: partOfGrade(5, passed),
    Grade6: partOfGrade(6, passed),
    Division: figures.bestDivision,
    // Nothing counts these any more.
    MissionV2: 0,
    GuideMission: figures.guides.length,
    Coin: account.goldGained,
    WinTime: figures.wins,
    Winning: figures.bestWinningStreak,
    SaveBird: figures.birdRescues,
    SaveBirdRankNo1: stoodOn(1),
    SaveBirdRankNo2: stoodOn(2),
    SaveBirdRankNo3: stoodOn(3),
    Cup: finishedPoints(passed).size,
  };
}

/** Changes what is counted for achievements alone. */
export async function changeFigures(
  database: Database,
  accountId: string,
  change: (figures: Figures) => Partial<Figures>,
): Promise<void> {
  const figures = await readFigures(database, accountId);
  await writeDocument(database, accountId, 'figures', { ...figures, ...change(figures) });
}

const readFigures = async (database: Database, accountId: string): Promise<Figures> => ({
  ...nothingYet,
  ...(await readDocument(database, accountId, 'figures')),
});

/** In parts of a whole grade, of its levels that count. */
function partOfGrade(grade: number, passed: readonly TravelRow[]): number {
  const count = (rows: readonly TravelRow[]) =>
    rows.filter((row) => row.gradeType === SCHOOL && row.gradeId === grade && !row.isAdded).length;
  // The highest grades have no levels.
  return Math.floor((count(passed) / (count(countedRows()) || 1)) * WHOLE_GRADE);
}
