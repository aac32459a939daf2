import { ranks } from '#curriculum/packaged/kingBattle';
import type { Documents } from '../child/documents.ts';
import { afterDefeat, afterVictory, divisionOf } from './ranks.ts';

export interface BattleResult {
  grade: number;
  victory: boolean;
  correctQuestionNumber: number;
  wrongQuestionNumber: number;
  totalTime: number;
}

/** A child's king battles in one season; answer figures run on over all seasons. */
export interface BattleRecord {
  grade: number;
  currentSeason: number;
  rank: string;
  level: number;
  star: number;
  seasonBestRank: string;
  seasonBestLevel: number;
  seasonBestStar: number;
  correctQuestionNumber: number;
  wrongQuestionNumber: number;
  winningStreak: number;
  losingStreak: number;
  totalTime: number;
  firstPlay: boolean;
  seasonBattles: number;
  /** When the child was first told how last season ended; 0 as long as that is due. */
  lastSeasonToldAt?: number;
}

const STARS_AT_START = 3;

function startAt(rank: number) {
  const [name, level] = ranks[Math.max(0, rank)]!;
  const star = rank <= 0 ? STARS_AT_START : 0;
  return { rank: name, level, star, seasonBestRank: name, seasonBestLevel: level, seasonBestStar: star };
}

export const firstRecord = (currentSeason: number): BattleRecord => ({
  grade: 1,
  currentSeason,
  ...startAt(0),
  correctQuestionNumber: 0,
  wrongQuestionNumber: 0,
  winningStreak: 0,
  losingStreak: 0,
  totalTime: 0,
  firstPlay: true,
  seasonBattles: 0,
});

/** A new season begins one big rank below the end of the last one. */
export const nextSeason = (last: BattleRecord, currentSeason: number): BattleRecord => ({
  ...last,
  currentSeason,
  seasonBattles: 0,
  lastSeasonToldAt: last.seasonBattles > 0 ? 0 : undefined,
  ...startAt(ranks.findIndex(([name]) => name === last.rank) - 1),
});

/** Another grade is fought for from its lowest rank. */
export const withGrade = (record: BattleRecord, grade: number): BattleRecord =>
  record.grade === grade ? record : { ...record, grade, ...startAt(0), winningStreak: 0, losingStreak: 0 };

export function withBattle(record: BattleRecord, result: BattleResult): BattleRecord {
  const { grade, victory } = result;
  const current = withGrade(record, grade);
  // From the place that is known here: what the game worked out may rest on battles that never arrived.
  const { rank, level, star } = victory ? afterVictory(current) : afterDefeat(current);
  const height = (rank: string, level: number, star: number) => divisionOf(rank, level) * 1_000_000 + star;
  const best =
    height(rank, level, star) >
    height(current.seasonBestRank, current.seasonBestLevel, current.seasonBestStar);
  return {
    ...current,
    rank,
    level,
    star,
    ...(best && { seasonBestRank: rank, seasonBestLevel: level, seasonBestStar: star }),
    correctQuestionNumber: record.correctQuestionNumber + result.correctQuestionNumber,
    wrongQuestionNumber: record.wrongQuestionNumber + result.wrongQuestionNumber,
    totalTime: record.totalTime + result.totalTime,
    winningStreak: victory ? current.winningStreak + 1 : 0,
    losingStreak: victory ? 0 : current.losingStreak + 1,
    firstPlay: false,
    seasonBattles: record.seasonBattles + 1,
  };
}

/** How many battles were fought on that day. */
export const battlesOn = (day: number, counted: Documents['battleDay'] | undefined) =>
  counted?.day === day ? counted.totalTimes : 0;
