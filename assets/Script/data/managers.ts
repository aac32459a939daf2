import type { AdMaterials } from './adMaterials.ts';
import type { GradeType } from './grades.ts';

/** A level of the map, as its table has it. */
export interface TravelRow {
  readonly idx: number;
  readonly travelId: number;
  readonly gradeType: GradeType;
  readonly gradeId: number;
  readonly chapterId: number;
}

/**
 * Managers of the parts above, as far as shared code and the session call them. Each puts itself into `services` when
 * its module loads: `services.ActivityManager = ActivityManager.Instance`.
 */
export interface Managers {
  /** The level map's table and its questions. */
  PVETopicDataManager: {
    getTravelByIdx(idx: number): TravelRow | undefined;
    getTravelByTravelID(gradeType: GradeType, travelId: number): TravelRow | undefined;
    readonly titleData: ReadonlyMap<number, unknown>;
    parseTitleData(titles: object[]): void;
    pariseKingLevelData(levels: { knowledgePointId: number }[]): void;
    preloadTopicTheme(type: number): Promise<unknown>;
    preloadTopicPrefab(type: number): Promise<unknown>;
  };
  AchievementDataManager: {
    checkHaveAchievementReward(answer: { data?: unknown } | undefined, wait?: boolean): unknown;
    loadLocalAchievementConfig(): unknown;
    getAndUpdateOneClickReceiveList(): Promise<unknown>;
    getAndUpdateAllAchievementList(): Promise<unknown>;
    getAndUpdateCompletedList(): Promise<unknown>;
    clearUserCache(): void;
  };
  ActivityManager: {
    runningActivityList: unknown[];
    registerActivity(rawInfo: object, adId: string | undefined): void;
    bindUserTaskData(tasks: Record<string, object[]>): void;
    tryMergeActivityDataGuestToPlayer(): Promise<unknown>;
    tryMergeTaskDataGuestToPlayer(): Promise<unknown>;
  };
  /** The child's guides, kept in step with the backend. */
  PlayerGuideDataManager: {
    RequestGetPlayerGuideData(): Promise<unknown>;
    ReportPlayerGuideData(): unknown;
  };
  NewbieGuideViewManager: { checkNewbieGuideIsFinish(guide: string): boolean };
  WrongQuestionSetDataManager: { getAndUpdateALlWrongQuestion(): Promise<unknown> };
  ADService: { getEffectADsConfigInfo(configKey: string): Promise<HomePageAd[] | undefined> };
  /** The scene's class: which tab the next main scene opens on. */
  MainScene: { initialPage: number };
  PageActivitySevenMissionIncentives: { snapshoot: unknown };
}

export interface HomePageAd extends AdMaterials {
  /** It may be shown now. */
  enable(): boolean;
}
