import type { RatingConfigRow, RatingTopicRow } from '#curriculum/rows';
import { TumiCustomEvent } from '../data/events/AllEventEnum.ts';
import { eventCenter } from '../data/events/eventCenter.ts';
import { LOG_TAG, QZLog } from '../data/log/QZLog.ts';
import { Singleton } from '../data/Singleton.ts';
import { services } from '../data/services.ts';
import { LocalDataManager } from '../data/storage/LocalDataManager.ts';
import { PLAYERPVEDATA, RATING } from '../data/storageKeys.ts';
import { reachPlace } from '../user/progress/placeAge.ts';
import { UserCenter } from '../user/UserCenter.ts';
import { RatingServiceManagerV2 } from './RatingServiceManagerV2.ts';

/** A grade's questions by the knowledge point that they test, in teaching order. */
export type QuestionBank = ReadonlyMap<number, readonly RatingTopicRow[]>;

/** Tells the map to take the child's place from its start point. */
const PLACED = '0_0';

/** Where children may begin on the map, and where this one does. */
export class RatingManagerV2 extends Singleton {
  static get Instance(): RatingManagerV2 {
    return RatingManagerV2.GetInstance(RatingManagerV2);
  }

  /** In teaching order; null until they are loaded, and after a failure empty. */
  levelRating: RatingConfigRow[] | null = null;
  readonly ratingData = new Map<string, RatingConfigRow[]>();
  readonly topics = new Map<string, QuestionBank>();

  async init(): Promise<void> {
    const rows = (await RatingServiceManagerV2.requestRatingCfg()) ?? [];
    this.levelRating = rows;
    this.ratingData.clear();
    for (const row of rows) {
      const key = this.getGradeKey(row.gradeType, row.gradeId);
      this.ratingData.set(key, [...(this.ratingData.get(key) ?? []), row]);
    }
  }

  getRatingData(): ReadonlyMap<string, RatingConfigRow[]> {
    return this.ratingData;
  }

  /** With -1 the grade's first knowledge point. */
  getRatingInfo(gradeType: number, grade: number, knowledgePointId: number): RatingConfigRow | null {
    const rows = this.ratingData.get(this.getGradeKey(gradeType, grade)) ?? [];
    return rows.find((row) => knowledgePointId === -1 || row.knowledgePointId === knowledgePointId) ?? null;
  }

  getRatingKnowledgeInfoList(gradeType: number, grade: number, term: number): RatingConfigRow[] {
    const rows = this.ratingData.get(this.getGradeKey(gradeType, grade)) ?? [];
    return rows.filter((row) => row.term === term);
  }

  /** One row for each grade and term: that of its first knowledge point. */
  getUniqueGradeTypeAndGradeAndTermList(
    rows: readonly RatingConfigRow[] | null | undefined,
  ): RatingConfigRow[] {
    const firsts = new Map<string, RatingConfigRow>();
    for (const row of rows ?? []) {
      const key = `${this.getGradeKey(row.gradeType, row.gradeId)}_${row.term}`;
      if (!firsts.has(key)) firsts.set(key, row);
    }
    return [...firsts.values()];
  }

  /** Empty when they can't be had now; the next call asks again. */
  async getTopics(gradeType: number, gradeId: number): Promise<QuestionBank> {
    const key = this.getGradeKey(gradeType, gradeId);
    const known = this.topics.get(key);
    if (known) return known;
    const rows = await RatingServiceManagerV2.requestTopicCfg({ gradeType, gradeId });
    const bank = new Map<number, RatingTopicRow[]>();
    if (!Array.isArray(rows)) return bank;
    for (const row of rows) {
      const { knowledgePointId: point } = row;
      bank.set(point, [...(bank.get(point) ?? []), row]);
    }
    this.topics.set(key, bank);
    return bank;
  }

  /**
   * The child begins there from now on: the device knows it at once, and the backend as soon as it can be reached. False
   * where nobody can begin.
   */
  async saveRatingInfo(gradeType: number, grade: number, knowledgePointId: number): Promise<boolean> {
    const row = this.getRatingInfo(gradeType, grade, knowledgePointId);
    QZLog.info(LOG_TAG.RatingManagerV2, 'saveRatingInfo', row);
    if (!row) return false;
    const center = UserCenter.Instance;
    keepStart(row);
    center.failedLoads.delete('placement');
    const { userModel } = center;
    Object.assign(userModel, {
      hasRatingDataV2: true,
      curRatingGradeType: row.gradeType,
      curRatingGrade: row.gradeId,
      curRatingStartLevel: row.travelId,
    });
    LocalDataManager.Instance.setSingleValue(PLAYERPVEDATA.CurrentLevel, PLACED);
    reachPlace();
    const { pveModel } = userModel;
    if (pveModel) pveModel.CurrentLevel = center.judgeCurrentLevel();
    else services.PlayerGuideDataManager.ReportPlayerGuideData();
    eventCenter.emit(TumiCustomEvent.UpdateLevelUnlockInfo);
    return true;
  }

  /**
   * A child who leaves without choosing begins where the map does, unless `start` is known. One whose start point nobody
   * could read may have one: it keeps it.
   */
  async saveDefaultStart(start?: RatingConfigRow): Promise<void> {
    const center = UserCenter.Instance;
    if (center.userModel.hasRatingDataV2 || center.failedLoads.has('placement')) return;
    const first = start ?? this.levelRating?.[0];
    if (first) await this.saveRatingInfo(first.gradeType, first.gradeId, first.knowledgePointId);
  }

  getIsFirstRating(): boolean {
    return !UserCenter.Instance.userModel.hasRatingDataV2;
  }

  getGradeKey(gradeType: number | undefined, gradeId: number | undefined): string {
    return `${gradeType ?? ''}_${gradeId ?? ''}`;
  }
}

/** On the device for a guest; an account's waits there until the backend has it. */
function keepStart(row: RatingConfigRow): void {
  if (!UserCenter.Instance.isUserLogin()) LocalDataManager.Instance.setObjectValue(RATING.RatingInfo, row);
  else
    RatingServiceManagerV2.saveOrUpdateRatingData(row.gradeType, row.gradeId, row.travelId).catch((error) =>
      UserCenter.UpLoadKeywordLog(error, 'saveOrUpdateRatingData'),
    );
}

services.RatingManagerV2 = RatingManagerV2.Instance;
Object.assign(globalThis, { RatingManagerV2 });
