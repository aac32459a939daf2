import { preloadTopicPrefab, preloadTopicTheme } from '../../app/assets/preloadTopic.ts';
import { ALLEVENTENUM } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import type { Topic } from '../../data/questions/Topic.ts';
import { Singleton } from '../../data/Singleton.ts';
import { services } from '../../data/services.ts';
import type { Travel } from '../../data/Travel.ts';
import { installTravelTable } from '../../data/TravelTable.ts';
import { CommonTools } from '../../data/tools/CommonTools.ts';
import { ApiServiceManager } from '../../net/ApiServiceManager.ts';
import type { KingLevel } from '../../net/api/battles.ts';
import { CalculateBridge } from '../../net/host/CalculateBridge.ts';
import { addLoad, load } from '../../user/home/homeLoads.ts';
import { UserCenter } from '../../user/UserCenter.ts';
import { LevelMap } from './LevelMap.ts';
import { fetchTopics, splitTopics } from './levelTopics.ts';

/** Questions on their way to the next level, or there already. */
interface Prepared {
  travel: Travel;
  order: number;
  topics: Promise<Topic[]>;
  /** What the cache holds meanwhile: another list there means that nobody wants these any more. */
  cached: Topic[];
}

/** Loads the level map, its titles and the questions of the coming level. */
export class PVETopicDataManager extends LevelMap {
  static get Instance(): PVETopicDataManager {
    return Singleton.GetInstance(PVETopicDataManager);
  }

  /** Minutes of play until the child is asked to rest. */
  antiAddictionTime = 15;
  /** The questions of the coming level. Putting a new list here also cancels those on their way. */
  cachedTopicData: Topic[] = [];
  readonly chapterTopicDataMap = new Map<number, Topic[]>();

  readonly splitTopics = splitTopics;
  readonly preloadTopicPrefab = preloadTopicPrefab;
  readonly preloadTopicTheme = preloadTopicTheme;

  private loading: Promise<boolean> | undefined;
  private prepared: Prepared | undefined;

  /** Loads the map unless it is there. Never rejects; false when there still is none. */
  init(): Promise<boolean> {
    this.loading ??= this.load().finally(() => {
      this.loading = undefined;
    });
    return this.loading;
  }

  /** Files results of monster battles for whoever plays. */
  pariseKingLevelData(levels: readonly KingLevel[]): void {
    const { kingLevelData } = UserCenter.Instance.userModel;
    for (const level of levels) {
      // The backend may still have to hear of a battle.
      const won = kingLevelData.get(level.knowledgePointId)?.star ?? 0;
      kingLevelData.set(level.knowledgePointId, { ...level, star: Math.max(won, level.star) });
    }
    eventCenter.emit(ALLEVENTENUM.UpdatePveLevelRank);
  }

  requestAntiAddictionTime(): void {
    void load(UserCenter.Instance, 'restTime');
  }

  requestKnowledgeCoin(): void {
    void load(UserCenter.Instance, 'boxCoins');
  }

  getTopics(travel: Travel, order: number, isAhead = false): Promise<Topic[]> {
    return fetchTopics(travel, order, isAhead);
  }

  /**
   * Fetches the questions of the coming level into the cache. Of several requests the latest fills it. `isAhead`: the
   * child hasn't asked for the level yet, and hears nothing of a missing network.
   */
  async preloadCurrentTravelTopic(travel: Travel, order: number, isAhead = false): Promise<Topic[]> {
    const prepared: Prepared = { travel, order, topics: this.getTopics(travel, order, isAhead), cached: [] };
    this.prepared = prepared;
    this.cachedTopicData = prepared.cached;
    const topics = await prepared.topics;
    if (this.cachedTopicData === prepared.cached) {
      prepared.cached = topics;
      this.cachedTopicData = topics;
    }
    return topics;
  }

  /** The questions of a level that starts now: those prepared for it, even if still on their way, else new ones. */
  async getLevelTopics(travel: Travel, order: number): Promise<Topic[]> {
    const { prepared } = this;
    const isPrepared = prepared?.cached === this.cachedTopicData;
    // Put there by hand.
    if (!isPrepared && this.cachedTopicData.length) return this.cachedTopicData;
    if (isPrepared && prepared?.travel === travel && prepared.order === order) {
      const topics = await prepared.topics;
      if (topics.length) return topics;
    }
    return this.preloadCurrentTravelTopic(travel, order);
  }

  /** Questions of a chapter in random order. */
  getTopicsByChapterForChallenge(chapterId: number, count = 10): Topic[] | undefined {
    const rest = [...(this.chapterTopicDataMap.get(chapterId) ?? [])];
    if (!rest.length) console.log('no topics in chapter', chapterId);
    const draw = () => rest.splice(CommonTools.Instance.randomNum(0, rest.length - 1, true), 1)[0]!;
    return rest.length ? Array.from({ length: Math.min(count, rest.length) }, draw) : undefined;
  }

  getTopicsByChapterSlice(chapterId: number, start = 0, end = 10): Topic[] | undefined {
    const topics = this.chapterTopicDataMap.get(chapterId)?.slice(start, end);
    console.log(topics?.length ? topics : 'no topics', 'in chapter', chapterId);
    return topics?.length ? topics : undefined;
  }

  private async load(): Promise<boolean> {
    if (this._travelCfgs.size) return true;
    const rows = await ApiServiceManager.requestTravelCfg();
    try {
      this.analysisTravelData(rows);
    } catch (error) {
      UserCenter.UpLoadKeywordLog(error, 'requestTravelCfg');
    }
    return this._travelCfgs.size > 0;
  }
}

/** Leaves things as they are when there is no such number. Rejects without an answer. */
async function readNumber(configKey: string, take: (value: number) => void): Promise<void> {
  const rule = await CalculateBridge.Instance.readRule(configKey);
  const value = Number.parseFloat(String(rule?.configValue?.value));
  if (!Number.isNaN(value)) take(value);
}

addLoad('restTime', () =>
  readNumber('AntiAddictionTime', (minutes) => {
    PVETopicDataManager.Instance.antiAddictionTime = minutes;
  }),
);
addLoad('boxCoins', () =>
  readNumber('KnowledgeCoin', (coins) => {
    PVETopicDataManager.Instance.knowledgeCoin = coins;
  }),
);
services.PVETopicDataManager = PVETopicDataManager.Instance;
installTravelTable(PVETopicDataManager.Instance);
