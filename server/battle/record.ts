import { afterBattle, rankIndex, ranks } from '#curriculum/packaged/ladder';
import type { Documents } from '../child/documents.ts';
import { divisionOf } from './ranks.ts';

export interface BattleResult {
  victory: boolean;
  correctQuestionNumber: number;
  wrongQuestionNumber: number;
  totalTime: number;
}

/** A child's king battles in one season; answer figures run on over all seasons. */
export interface BattleRecord {
  grade: number;
  currentSeason: number;
  /** Chinese names of the big ranks. */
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

export const firstRecord = (currentSeason: number, grade: number): BattleRecord => ({
  grade,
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
  ...startAt(rankIndex(last.rank) - 1),
});

/** Another grade is fought for from its lowest rank. */
export const withGrade = (record: BattleRecord, grade: number): BattleRecord =>
  record.grade === grade ? record : { ...record, grade, ...startAt(0), winningStreak: 0, losingStreak: 0 };

export function withBattle(record: BattleRecord, result: BattleResult): BattleRecord {
  const { victory } = result;
  // From the place and grade known here: those of the game may rest on battles that never arrived.
  const { rank, level, star } = afterBattle(record, victory);
  const height = (rank: string, level: number, star: number) => divisionOf(rank, level) * 1_000_000 + star;
  const best =
    height(rank, level, star) > height(record.seasonBestRank, record.seasonBestLevel, record.seasonBestStar);
  return {
    ...record,
    rank,
    level,
    star,
    ...(best && { seasonBestRank: rank, seasonBestLevel: level, seasonBestStar: star }),
    correctQuestionNumber: record.correctQuestionNumber + result.correctQuestionNumber,
    wrongQuestionNumber: record.wrongQuestionNumber + result.wrongQuestionNumber,
    totalTime: record.totalTime + result.totalTime,
    winningStreak: victory ? record.winningStreak + 1 : 0,
    losingStreak: victory ? 0 : record.losingStreak + 1,
    firstPlay: false,
    seasonBattles: record.seasonBattles + 1,
  };
}

/** How many battles were fought on that day. */
export const battlesOn = (day: number, counted: Documents['battleDay'] | undefined) =>
  counted?.day === day ? counted.totalTimes : 0;
