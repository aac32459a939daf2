import type { Node } from '#engine';
import type { COREPAGE, MainSceneReffer } from './mainScene.ts';
import type { Travel } from './Travel.ts';
import type { TravelTable } from './TravelTable.ts';

/**
 * Managers of the parts above, as far as shared code and the session call them. Each puts itself into `services` when
 * its module loads: `services.ActivityManager = ActivityManager.Instance`.
 */
export interface Managers {
  LoginManager: { init(): void };
  UserCenter: {
    init(): void;
    /** The coming login scene logs in with the host's token. */
    isFirstLogin: boolean;
    savePlayerPVEPracticeData(
      correctNum: number,
      travelIdx: number,
      order: number,
      incorrectNum: number,
      timeCost: number,
    ): Promise<unknown>;
    savePlayerPVEChallengeData(
      starNum: number,
      travelIdx: number,
      correctNum: number,
      incorrectNum: number,
      timeCost: number,
    ): Promise<unknown>;
  };
  RatingManagerV2: { init(): unknown };
  PVPTopicCreateManager: object;
  PVPGameManager: object;
  /** The level map as the child meets it. What needs no child stands in `travelTable`. */
  PVETopicDataManager: TravelTable & {
    /** False while there is no map. */
    init(): Promise<boolean>;
    getCurTravel(): Travel | undefined;
    getIsUnlockedByTravelId(idx: number): boolean;
    isAllDoneKnowledgePoint(knowledgePointId: number): boolean;
    pariseKingLevelData(levels: readonly { knowledgePointId: number; star: number }[]): void;
  };
  AchievementDataManager: {
    /** The earned achievements whose popups are still to come. */
    getAchievementList(): unknown[];
    hasAchievement(): boolean;
    clearAchivementList(): void;
    /** Its popup has closed: unless the child has claimed it, it waits again. */
    giveBack(achievement: unknown): void;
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
    /** The child has done what a running activity may ask for. */
    tryCompleteTask(task: string): unknown;
    /** The same for what was done before the activities were known. */
    countTasks(): void;
    /** Each running activity queues the popup that is due, if any: its first one, or the one of new progress. */
    tryShowActivityTriggeredPopup(): void;
    tryShowActivityProgressUpdatePopup(): void;
    /** Those that run. */
    readonly sevenMissionActivity?: { tryShowProgressUpdatePopup?(): void } | null;
    readonly saveBirdActivity?: { readonly endTimeStamp: number } | null;
    getIsAllCompleteByKey(activityKey: string): boolean;
  };
  /** The child's guides, kept in step with the backend. */
  PlayerGuideDataManager: {
    /** True when the backend has told. */
    RequestGetPlayerGuideData(isQuiet?: boolean): Promise<boolean>;
    ReportPlayerGuideData(): unknown;
  };
  /** Which guides the child has seen, by the names of `GuideType`. */
  NewbieGuideViewManager: {
    checkNewbieGuideIsFinish(guide: string): boolean;
    saveNewbieGuide(guide: string): void;
    /** Resolves when the flags that only the app around the web build has are here. */
    readHost(): Promise<void>;
  };
  WrongQuestionSetDataManager: {
    /** Never rejects. */
    getAndUpdateALlWrongQuestion(): Promise<unknown>;
    /** The same, but rejects when the book can't be read. */
    load(isQuiet?: boolean): Promise<void>;
    clearUserCache(): void;
    /** All questions by their type. */
    getTypeTopicMap(): Promise<ReadonlyMap<number, unknown>>;
    spawnAllTypeTopic(): Promise<void>;
    spawnSpecifyTypeTopic(type: number): Promise<void>;
    /** Questions that the child hasn't answered right since. */
    readonly wrongQuestionUndoneSetMap: readonly unknown[];
  };
  ADService: {
    getEffectADsConfigInfo(configKey: string): Promise<HomePageAd[] | null | undefined>;
    /** The first ad of a position that can be used. */
    getAdConfigInfo(position: string): Promise<PositionAd | null | undefined>;
    /** What a tap on an ad does; `parentNode` is the view that shows it. */
    handleAdBussiness(parentNode: Node, ad: object, start?: () => void, complete?: () => void): void;
    /** The ad that was tapped last can be tapped again. */
    releaseAD(): void;
  };
  CompoundADManager: {
    init(): void;
    /** The ad behind the entry of the official account. */
    getGZHADModel(): object | null | undefined;
  };
  /** The scene's class. */
  MainScene: {
    /** The tab that the next main scene opens on. */
    initialPage: COREPAGE;
    reffer?: MainSceneReffer;
    /** Null outside the main scene. */
    Instance?: {
      /** Shows today's flame of the practice streak, unless the child has seen it. */
      checkFlamePopup(): void;
      /** Shows the advertisement of the home page that is due, if any. */
      tryShowIndexAd(): void;
      /** Shows what the running activities have to say. */
      tryShowActivityTriggeredPopup(): void;
      readonly tabView: { switchToIndex(index: number): void };
    } | null;
  };
  /** Shared by the save-bird poster and its entry: the best children. */
  ActiveBirdFirstPopup: { RankDataList: { ucId: string; score: number }[] };
  /** Has a worksheet photographed and judged. */
  openPhotograph(): void;
  PageActivitySevenMissionIncentives: { snapshoot: unknown };
  /** The placement page's class: whether it opens with the story. */
  PageRatingNew: { isFirstRating: boolean };
}

/** An operations ad, as far as its materials are loaded ahead. */
export interface AdMaterials {
  /** An `AdAniType`; any other text shows nothing. */
  aniType: string;
  frameInterval: number;
  imageUrl?: string | undefined;
  ad_material: readonly { url: string }[];
}

/** A picture that the operators put up, with what a tap does. */
export interface PositionAd {
  adId: string;
  name: string;
  imageUrl?: string | undefined;
  /** It may be shown now. */
  enable(): boolean;
  /** Counts that it was shown. */
  saveAdLocalData(): void;
}

export interface HomePageAd extends AdMaterials {
  adId?: string;
  name?: string;
  /** It may be shown now. */
  enable(): boolean;
}
