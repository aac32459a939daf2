import { TumiCustomEvent } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { BigDanChinese, BigDanEnglish, BigDanEnum } from '../../data/ranks.ts';
import type { BattleRecord } from '../../net/api/battles.ts';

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
  /** How the last season ended, until the child has seen it. */
  lastSeasonPvpData: Partial<BattleRecord> | undefined;
  /** The backend's record has arrived. */
  hasPVPData = false;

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
    this.lastSeasonPvpData = data.lastSeasonPvpData ?? undefined;
    this.hasPVPData = true;
    eventCenter.emit(TumiCustomEvent.SyncDataPvp);
  }
}
