import { after, type JsonAsset } from '#engine';
import { PopupManager } from '../../app/popups/PopupManager.ts';
import { SceneManager } from '../../app/scenes/SceneManager.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { LOG_TAG, QZLog } from '../../data/log/QZLog.ts';
import { isH5, isInTuMiApp } from '../../data/platform.ts';
import { Singleton } from '../../data/Singleton.ts';
import { registered, services } from '../../data/services.ts';
import { Utils } from '../../data/tools/Utils.ts';
import { answered } from '../../net/api/asking.ts';
import { addLoad, load } from '../../user/home/homeLoads.ts';
import { keepAwards, unclaimedAwards } from '../../user/progress/unclaimedAwards.ts';
import { watchSession } from '../../user/session/session.ts';
import { UserCenter } from '../../user/UserCenter.ts';
import {
  AchievementDataItem,
  AchievementType,
  AchievementUnlockType,
  isReached,
  keyOf,
} from './AchievementDataItem.ts';
import { AchievementServiceManager } from './AchievementServiceManager.ts';

interface Reply {
  data?: { achievements?: AchievementDataItem[] };
}

/** Cups: they come out of the map's treasure boxes. */
const TROPHIES = '28';
const REWARD_POPUP = 'AchievementBadgeGetPopup';
/** Seconds before the first popup, for each that is to come. */
const PAUSE = 0.5;

/** What the child has reached, and the rewards that it hasn't seen yet. */
export class AchievementDataManager extends Singleton {
  static get Instance(): AchievementDataManager {
    return AchievementDataManager.GetInstance(AchievementDataManager);
  }

  /** One entry for each group: the order that the child is at. */
  allAchievementList: AchievementDataItem[] = [];
  completedAchievementList: AchievementDataItem[] = [];
  unreceivedAchievementList: AchievementDataItem[] = [];
  /** The packaged table, by `keyOf`. */
  readonly localAchievementMap = new Map<string, AchievementDataItem>();
  /** Rewards whose popups are still to come, in their order. */
  _achivementList: AchievementDataItem[] = [];

  /** Whose rewards the list holds; what the child hasn't claimed waits under its account. */
  private owner: string | undefined;

  /** Rewards leave with their child, and come back with it. */
  clearUserCache(): void {
    this.allAchievementList = [];
    this.completedAchievementList = [];
    this.unreceivedAchievementList = [];
    this.owner = undefined;
    while (PopupManager.Instance.isPopupHas(REWARD_POPUP))
      PopupManager.Instance.closePopupByName(REWARD_POPUP);
    this.clearAchivementList();
  }

  async loadLocalAchievementConfig(): Promise<void> {
    await load(UserCenter.Instance, 'badges');
  }

  /** Once a run. */
  async readTable(): Promise<void> {
    if (this.localAchievementMap.size) return;
    const table = await answered(SceneManager.Instance.resLoader.load<JsonAsset>('AchievementConfig'));
    this.analysisAchievementData(table.json);
  }

  analysisAchievementData(rows: unknown): void {
    if (!Array.isArray(rows)) return;
    for (const row of rows) this.localAchievementMap.set(keyOf(row), AchievementDataItem.from(row));
  }

  // ---- rewards

  getAchievementList(): AchievementDataItem[] {
    return [...this._achivementList];
  }

  clearAchivementList(): void {
    this._achivementList = [];
  }

  hasAchievement(): boolean {
    return this._achivementList.length > 0;
  }

  parseAchievements(reply: Reply): void {
    this.take(reply.data?.achievements);
  }

  /** A popup has gone: the reward waits again, unless the child has claimed it. */
  giveBack({ achievementId }: AchievementDataItem): void {
    const isSame = (other: AchievementDataItem) => other.achievementId === achievementId;
    const unclaimed = unclaimedAwards<AchievementDataItem>().find(isSame);
    if (unclaimed && !this._achivementList.some(isSame)) this.line([unclaimed]);
  }

  /**
   * For every reply that may tell of achievements. Their popups come soon; with `needWait` they come when the child is
   * back on the map.
   */
  async checkHaveAchievementReward(res: unknown, needWait = false): Promise<void> {
    if (isH5 && isInTuMiApp) return;
    const reply = Utils.parseData<Reply>(res);
    if (!reply?.data) return;
    const lasts = watchSession();
    // Kept first: the game may be closed at any time.
    const hasNew = this.take(reply.data.achievements);
    // Nobody has asked for these lists: a network that is lost just now is no matter.
    await this.getAndUpdateAllAchievementList(true);
    await this.getAndUpdateCompletedList(true);
    if (!lasts()) return;
    eventCenter.emit('UpdateAchievementProgress');
    if (hasNew) void this.receive(true);
    if (needWait) showOnFreeMap();
    else after(PAUSE * this._achivementList.length, () => lasts() && showRewards());
  }

  // ---- the backend's lists

  async getAndUpdateAllAchievementList(isQuiet = false): Promise<AchievementDataItem[]> {
    const list = await this.ask('getAllAchievementInfo', isQuiet);
    if (list) this.allAchievementList = list;
    return this.allAchievementList;
  }

  async getAndUpdateCompletedList(isQuiet = false): Promise<AchievementDataItem[]> {
    const list = await this.ask('getCompletedInfo', isQuiet);
    if (list) this.completedAchievementList = list;
    return this.completedAchievementList;
  }

  async getAndUpdateOneClickReceiveList(): Promise<AchievementDataItem[]> {
    this.welcome();
    if (isH5 || this.unreceivedAchievementList.length) return this.unreceivedAchievementList;
    this.unreceivedAchievementList = await this.receive();
    return this.unreceivedAchievementList;
  }

  getRedDotIsShow(): boolean {
    const isDue = (entry: AchievementDataItem) => isReached(entry) && entry.receiveStatus === 0;
    return UserCenter.Instance.isUserLogin() && this.allAchievementList.some(isDue);
  }

  /** Badges that the new list has reached and the old one hadn't. */
  checkNewBadge(
    oldList: readonly AchievementDataItem[],
    newList: readonly AchievementDataItem[],
  ): AchievementDataItem[] {
    const badges = (list: readonly AchievementDataItem[]) => list.filter(isBadge).sort(inOrder);
    const before = badges(oldList);
    return badges(newList).filter((badge, i) => isReached(badge) && before[i] && !isReached(before[i]));
  }

  /** What the child left unclaimed, here, waits for it. */
  private welcome(): void {
    const { ucId } = UserCenter.Instance.userModel;
    if (this.owner === ucId) return;
    this.owner = ucId;
    this.clearAchivementList();
    this.line(unclaimedAwards());
  }

  /**
   * Tells the backend that the game knows of all rewards. Its answer also has those of which the game never heard,
   * because it was closed or offline.
   */
  private async receive(isQuiet = false): Promise<AchievementDataItem[]> {
    const list = (await this.ask('getOneClickReceiveAward', isQuiet)) ?? [];
    if (this.take(list)) {
      // Their coins were counted in the purse, which has to be right when the popup shows it.
      await load(UserCenter.Instance, 'gold');
      showOnFreeMap();
    }
    return list;
  }

  /** Keeps what nobody has told the child yet; true when there is any. */
  private take(entries: readonly AchievementDataItem[] | undefined): boolean {
    if (!Array.isArray(entries)) return false;
    const fresh = keepAwards(entries.filter((entry) => isShown(entry) && entry.groupName !== TROPHIES));
    this.line(fresh);
    return fresh.length > 0;
  }

  private line(rewards: readonly AchievementDataItem[]): void {
    this._achivementList.push(...rewards);
    this._achivementList.sort((a, b) => Number(isBadge(b)) - Number(isBadge(a)) || inOrder(a, b));
  }

  /** Never rejects: nothing when the request fails, or when someone else plays by then. */
  private async ask(
    name: 'getAllAchievementInfo' | 'getCompletedInfo' | 'getOneClickReceiveAward',
    isQuiet: boolean,
  ): Promise<AchievementDataItem[] | undefined> {
    const lasts = watchSession();
    try {
      const { data } = await AchievementServiceManager[name](isQuiet);
      if (lasts())
        return Object.values(data ?? {})
          .filter(isShown)
          .map(AchievementDataItem.from);
    } catch (error) {
      if (lasts()) UserCenter.UpLoadKeywordLog(error, name);
    }
    return undefined;
  }
}

const isBadge = ({ type }: AchievementDataItem) => type === AchievementType.Badge;

const inOrder = (a: AchievementDataItem, b: AchievementDataItem) =>
  Number(a.achievementId) - Number(b.achievementId);

function isShown({ unlockType }: AchievementDataItem): boolean {
  if (unlockType in AchievementUnlockType) return true;
  QZLog.warn(LOG_TAG.Default, `不支持的成就类型: ${unlockType}`);
  return false;
}

const showRewards = () => PopupManager.Instance.showAchivementPopop();

/** On a map without any popup nobody else will call for the rewards. */
function showOnFreeMap(): void {
  if (registered.MainScene?.Instance && !PopupManager.Instance.hasPopup()) showRewards();
}

addLoad('badges', () => AchievementDataManager.Instance.readTable());
services.AchievementDataManager = AchievementDataManager.Instance;
