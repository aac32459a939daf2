import type { RatingConfigRow, RatingTopicRow } from '#curriculum/rows';
import { PopupManager } from '../app/popups/PopupManager.ts';
import { TumiCustomEvent } from '../data/events/AllEventEnum.ts';
import { eventCenter } from '../data/events/eventCenter.ts';
import { LOG_TAG, QZLog } from '../data/log/QZLog.ts';
import { Singleton } from '../data/Singleton.ts';
import { services } from '../data/services.ts';
import { LocalDataManager } from '../data/storage/LocalDataManager.ts';
import { PLAYERPVEDATA, RATING } from '../data/storageKeys.ts';
import { GAVE_UP, type RequestFailure } from '../net/transport/nativeTransport.ts';
import { reachPlace } from '../user/progress/placeAge.ts';
import { watchSession } from '../user/session/session.ts';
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
   * The child begins there from now on. Somebody is asked to try again as long as the backend doesn't take it; if
   * nobody wants to, the child stays where it was, and this gives false.
   */
  async saveRatingInfo(gradeType: number, grade: number, knowledgePointId: number): Promise<boolean> {
    const row = this.getRatingInfo(gradeType, grade, knowledgePointId);
    QZLog.info(LOG_TAG.RatingManagerV2, 'saveRatingInfo', row);
    if (!row) return false;
    const lasts = watchSession();
    if (!(await keepStart(row, lasts)) || !lasts()) return false;
    const center = UserCenter.Instance;
    LocalDataManager.Instance.setSingleValue(PLAYERPVEDATA.CurrentLevel, PLACED);
    reachPlace();
    services.PlayerGuideDataManager.ReportPlayerGuideData();
    await center.requestUserLevelInfo();
    if (!lasts()) return false;
    const { userModel } = center;
    // Also when it can't be read back: the former start would take the child back.
    Object.assign(userModel, {
      hasRatingDataV2: true,
      curRatingGradeType: row.gradeType,
      curRatingGrade: row.gradeId,
      curRatingStartLevel: row.travelId,
    });
    const { pveModel } = userModel;
    if (pveModel) pveModel.CurrentLevel = center.judgeCurrentLevel();
    eventCenter.emit(TumiCustomEvent.UpdateLevelUnlockInfo);
    return true;
  }

  /**
   * A child who leaves without choosing begins where the map does. One whose start point nobody could read may have
   * one: it keeps it.
   */
  async saveDefaultStart(): Promise<void> {
    const center = UserCenter.Instance;
    if (center.userModel.hasRatingDataV2 || center.failedLoads.has('placement')) return;
    const [first] = this.getUniqueGradeTypeAndGradeAndTermList(this.levelRating);
    if (first) await this.saveRatingInfo(first.gradeType, first.gradeId, first.knowledgePointId);
  }

  getIsFirstRating(): boolean {
    return !UserCenter.Instance.userModel.hasRatingDataV2;
  }

  getGradeKey(gradeType: number | undefined, gradeId: number | undefined): string {
    return `${gradeType ?? ''}_${gradeId ?? ''}`;
  }
}

/** On the backend for an account, on the device for a guest. */
async function keepStart(row: RatingConfigRow, lasts: () => boolean): Promise<boolean> {
  if (!UserCenter.Instance.isUserLogin()) {
    LocalDataManager.Instance.setObjectValue(RATING.RatingInfo, row);
    return true;
  }
  while (lasts()) {
    try {
      await RatingServiceManagerV2.saveOrUpdateRatingData(row.gradeType, row.gradeId, row.travelId);
      return true;
    } catch (error) {
      UserCenter.UpLoadKeywordLog(error, 'saveOrUpdateRatingData');
      // Without a network somebody has been asked already.
      if ((error as RequestFailure | undefined)?.code === GAVE_UP || !(await wantsToTryAgain())) return false;
    }
  }
  return false;
}

const wantsToTryAgain = () =>
  new Promise<boolean>((resolve) =>
    PopupManager.Instance.openNetworkPopup(
      null,
      '新的起点还没有保存好，要再试一次吗？',
      () => resolve(true),
      () => resolve(false),
    ),
  );

services.RatingManagerV2 = RatingManagerV2.Instance;
Object.assign(globalThis, { RatingManagerV2 });
