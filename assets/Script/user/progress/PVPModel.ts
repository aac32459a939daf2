import { type CfgPVPChapterList, CfgPVPChapterLists } from '../../data/config/configs.ts';
import { TumiCustomEvent } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { BigDanChinese, BigDanEnglish, BigDanEnum, BigDanIndex } from '../../data/ranks.ts';
import { LocalDataManager } from '../../data/storage/LocalDataManager.ts';
import type { BattleRecord } from '../../net/api/battles.ts';

type Stages = ReadonlyMap<number, ReadonlyMap<number, ReadonlyMap<number, CfgPVPChapterList>>>;

/** Under the account. */
const LAST_SEASON = 'lastSeasonPvpData';

/** A child's standing in the king battle; a guest's never changes. */
export class PVPModel {
  Grade = 1;
  currentSeason = 1;
  BigDan: BigDanEnum | undefined = BigDanEnum.Bronze;
  /** The best of the season. */
  BigDanMax: BigDanEnum | undefined = BigDanEnum.Bronze;
  /** Counts down: 1 is the highest level of a big rank. */
  DanLevel = 3;
  DanStar = 3;
  WinContinueCount = 0;
  FailContinueCount = 0;
  /** The running season, and the days left of it. */
  CurSportsSeason = 0;
  CurSportsSeasonTime = 0;
  CorrectTopicNum = 0;
  ErrorTopicNum = 0;
  /** Seconds. */
  PVPTotalTime = 0;
  firstPlay = false;
  /** The backend's record has arrived. */
  hasPVPData = false;

  private _cfg: Stages | undefined;

  /** How the last season ended: the backend tells it once, and the device keeps it until the child has seen it. */
  get lastSeasonPvpData(): Partial<BattleRecord> | undefined {
    return LocalDataManager.Instance.getObjectValue(LAST_SEASON);
  }

  set lastSeasonPvpData(record: Partial<BattleRecord> | undefined) {
    LocalDataManager.Instance.setObjectValue(LAST_SEASON, record);
  }

  /** What is asked at each place of the ladder: by grade, number of the big rank, and level. */
  get cfg(): Stages {
    if (this._cfg) return this._cfg;
    const stages = indexStages(Object.values(CfgPVPChapterLists));
    // The table comes a moment after the login.
    if (stages.size) this._cfg = stages;
    return stages;
  }

  /** 1 to 7; 0 for what is no big rank. */
  getRankNumber(dan: string | undefined): number {
    return BigDanIndex.indexOf(dan as BigDanEnum) + 1;
  }

  getCurrentPvpChapterCfg(): CfgPVPChapterList | undefined {
    return this.getPvpChapterCfg(this.Grade, this.BigDan, this.DanLevel);
  }

  getPvpChapterCfg(
    grade: number,
    rank: string | undefined,
    rankIndex: number,
  ): CfgPVPChapterList | undefined {
    return this.cfg.get(grade)?.get(this.getRankNumber(rank))?.get(rankIndex);
  }

  /** All stages, those of a grade, or those of a big rank; with all three the one, if there is one. */
  getChapterCfgs(grade?: number, rank?: string): CfgPVPChapterList[];
  getChapterCfgs(grade: number, rank: string, rankIndex: number): CfgPVPChapterList | undefined;
  getChapterCfgs(grade?: number, rank?: string, rankIndex?: number) {
    if (grade === undefined) return this.parseGrade();
    if (rank === undefined) return this.parseRank(grade);
    if (rankIndex === undefined) return this.parseRankIndex(grade, rank);
    return this.getPvpChapterCfg(grade, rank, rankIndex);
  }

  parseGrade(): CfgPVPChapterList[] {
    return [...this.cfg.keys()].flatMap((grade) => this.parseRank(grade));
  }

  parseRank(grade: number): CfgPVPChapterList[] {
    return [...(this.cfg.get(grade)?.values() ?? [])].flatMap((levels) => [...levels.values()]);
  }

  parseRankIndex(grade: number, rank: string): CfgPVPChapterList[] {
    return [...(this.cfg.get(grade)?.get(this.getRankNumber(rank))?.values() ?? [])];
  }

  /** Short name of the child's rank, for analytics. */
  getTrackDanName(): string {
    return this.BigDan ? BigDanChinese[this.BigDan].slice(2) : '';
  }

  syncPVPData(data?: BattleRecord): void {
    if (!data) return;
    this.Grade = data.grade;
    this.currentSeason = data.currentSeason;
    this.BigDan = BigDanEnglish[data.rank];
    this.BigDanMax = BigDanEnglish[data.seasonBestRank];
    this.DanLevel = data.level;
    this.DanStar = data.star;
    this.CorrectTopicNum = data.correctQuestionNumber;
    this.ErrorTopicNum = data.wrongQuestionNumber;
    this.WinContinueCount = data.winningStreak;
    this.FailContinueCount = data.losingStreak;
    this.PVPTotalTime = data.totalTime;
    this.firstPlay = Boolean(data.firstPlay);
    if (data.lastSeasonPvpData) this.lastSeasonPvpData = data.lastSeasonPvpData;
    this.hasPVPData = true;
    eventCenter.emit(TumiCustomEvent.SyncDataPvp);
  }
}

function indexStages(rows: readonly CfgPVPChapterList[]): Stages {
  const stages = new Map<number, Map<number, Map<number, CfgPVPChapterList>>>();
  for (const row of rows) {
    const ofGrade = stages.get(row.grade) ?? new Map<number, Map<number, CfgPVPChapterList>>();
    const ofRank = ofGrade.get(row.rank) ?? new Map<number, CfgPVPChapterList>();
    stages.set(row.grade, ofGrade.set(row.rank, ofRank.set(row.rankIndex, row)));
  }
  return stages;
}
