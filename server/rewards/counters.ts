import { type TravelRow, travelRows } from '#curriculum';
import { WHOLE_GRADE } from '#curriculum/packaged/achievements';
import { type Figures, readDocument, writeDocument } from '../child/documents.ts';
import { finishedPoints, passedLevels } from '../child/travels.ts';
import type { Database } from '../store/store.ts';

/** How far a child has come towards each kind of goal, by `unlockType`. */
export type Counters = Partial<Record<string, number>>;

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
  return {
    HighScoreTime: figures.highScorePages,
    GuideMission: figures.guides.length,
    Division: figures.bestDivision,
    WinTime: figures.wins,
    Winning: figures.bestWinningStreak,
    SaveBird: figures.birdRescues,
    ...Object.fromEntries(figures.birdPlaces.map((place) => [`SaveBirdRankNo${place}`, 1])),
    Coin: account.goldGained,
    ...countLevels(passed),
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

/** Grades in parts of a whole one, so that new levels leave the goal where it is; and a cup for each finished point. */
function countLevels(passed: readonly TravelRow[]): Counters {
  const counters: Counters = { Cup: finishedPoints(passed).size };
  for (const grade of [1, 2, 3]) {
    const within = (row: TravelRow) => row.gradeType === SCHOOL && row.gradeId === grade;
    const share = passed.filter(within).length / travelRows().filter(within).length;
    counters[`Grade${grade}`] = Math.floor(share * WHOLE_GRADE);
  }
  return counters;
}
