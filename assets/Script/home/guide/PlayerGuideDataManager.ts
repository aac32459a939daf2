import { LOG_TAG, QZLog } from '../../data/log/QZLog.ts';
import { Singleton } from '../../data/Singleton.ts';
import { services } from '../../data/services.ts';
import { EnumLocalDataType, LocalDataManager } from '../../data/storage/LocalDataManager.ts';
import { PLAYERPVEDATA } from '../../data/storageKeys.ts';
import { ApiServiceManager } from '../../net/ApiServiceManager.ts';
import { readGuideRecord } from '../../net/api/account.ts';
import { placeAge, reachPlace } from '../../user/progress/placeAge.ts';
import { watchSession } from '../../user/session/session.ts';
import { UserCenter } from '../../user/UserCenter.ts';
import { isSame, merge, type PlayerGuideData, type ServerGuideData } from './guideRecord.ts';
import { GuideType } from './NewbieGuideConst.ts';
import type { GuideFlags } from './NewbieGuideManager.ts';

const { Guest, Player } = EnumLocalDataType;
const { GuideStep, FlameGuide, FlameLastOpenTime, CurrentLevel } = PLAYERPVEDATA;
/** Under the account, while the backend doesn't know the latest record. */
const UNREPORTED = 'isGuideDataUnreported';

/** Keeps a child's guides in step between guest, account and backend. */
export class PlayerGuideDataManager extends Singleton {
  static get Instance(): PlayerGuideDataManager {
    return PlayerGuideDataManager.GetInstance(PlayerGuideDataManager);
  }

  /** The child whose record is under way, and whether a newer one waits for it. */
  private report: { child: string; isDue: boolean } | undefined;

  /** After a login; quietly, when the child comes back to the game. True when the backend has told; never rejects. */
  async RequestGetPlayerGuideData(isQuiet = false): Promise<boolean> {
    if (!UserCenter.Instance.isUserLogin()) return false;
    const lasts = watchSession();
    try {
      const guest = this.GetLocalData(Guest);
      this.MergeGusetPlayerGuideData();
      const { playerGuideData, placeAge: serverAge = Number.POSITIVE_INFINITY } =
        await readGuideRecord(isQuiet);
      if (!lasts()) return false;
      const server = playerGuideData as ServerGuideData | undefined;
      if (!server || !Object.keys(server).length) {
        this.ReportPlayerGuideData();
        return true;
      }
      // The child may have played meanwhile.
      const player = this.GetLocalData(Player);
      const merged = merge(guest, player, server);
      // The child has gone on here since it was last seen elsewhere, and the backend has still to hear of it.
      const isAhead = local.getObjectValue(UNREPORTED) && player.CurrentLevel && placeAge() <= serverAge;
      if (isAhead) merged.CurrentLevel = player.CurrentLevel;
      else {
        local.setObjectValue(UNREPORTED, undefined);
        if (Number.isFinite(serverAge)) reachPlace(undefined, serverAge);
      }
      this.refreshLocalStorageData(merged);
      if (!isSame(merged, server)) this.ReportPlayerGuideData();
      return true;
    } catch (error) {
      if (!isQuiet) QZLog.error(LOG_TAG.UserCenter, 'RequestGetPlayerGuideData()->', String(error));
      return false;
    }
  }

  /** Sends the account's record in the background. While one is under way, only the latest waits. */
  ReportPlayerGuideData(): void {
    const { userModel } = UserCenter.Instance;
    if (!userModel?._isUserJoined) return;
    local.setObjectValue(UNREPORTED, true);
    if (this.report?.child === userModel.ucId) {
      this.report.isDue = true;
      return;
    }
    this.report = { child: userModel.ucId, isDue: true };
    void this.sendReports(this.report);
  }

  /** The guest's guides count for the account too. */
  MergeGusetPlayerGuideData(): PlayerGuideData {
    const player = this.GetLocalData(Player);
    const merged = merge(this.GetLocalData(Guest), player);
    if (!isSame(merged, player)) this.refreshLocalStorageData(merged);
    return merged;
  }

  GetLocalData(localType: EnumLocalDataType): PlayerGuideData {
    const data: PlayerGuideData = {
      Plot: false,
      FlameGuide: false,
      FlameLastOpenTime: '',
      GuideStep: false,
      SP51GuideData: { BigMap: false, LevelHand: false, LevelStatus: false },
    };
    if (localType !== Guest && localType !== Player) return data;
    const stored = local.getLocalStorageData(localType);
    if (stored[FlameLastOpenTime]) data.FlameLastOpenTime = String(stored[FlameLastOpenTime]);
    if (stored[FlameGuide]) data.FlameGuide = String(stored[FlameGuide]);
    if (stored[CurrentLevel]) data.CurrentLevel = String(stored[CurrentLevel]);
    this.parseGuideStep(stored[GuideStep] as GuideFlags | undefined, data);
    return data;
  }

  parseGuideStep(guideStep: GuideFlags | undefined, playerGuideData: PlayerGuideData): void {
    if (!guideStep) return;
    const hasPlayed = (guide: GuideType) => guideStep[guide] ?? false;
    playerGuideData.Plot = hasPlayed(GuideType.POLT_GAME_START);
    playerGuideData.GuideStep = hasPlayed(GuideType.ISLAND_PRACTICE1);
    playerGuideData.SP51GuideData = {
      BigMap: hasPlayed(GuideType.BIG_MAP_GRADE),
      LevelHand: hasPlayed(GuideType.LEVEL_HAND),
      LevelStatus: hasPlayed(GuideType.LEVEL_STATUS),
    };
  }

  /** Writes what is set in a record to the account on this device; the guest's part of it is taken over, but not its days. */
  refreshLocalStorageData(data: ServerGuideData | undefined): void {
    if (!data) return;
    if (data.Plot) this.finish(GuideType.POLT_GAME_START);
    if (data.GuideStep) this.finish(GuideType.ISLAND_PRACTICE1, GuideType.ISLAND_CHALLENGE_EXIT);
    if (data.FlameGuide) {
      local.setLocalStorageData(FlameGuide, '1', Player);
      local.setLocalStorageData(FlameGuide, '', Guest);
    }
    if (data.FlameLastOpenTime) {
      local.setLocalStorageData(FlameLastOpenTime, data.FlameLastOpenTime, Player);
      local.setLocalStorageData(FlameLastOpenTime, '', Guest);
    }
    if (typeof data.CurrentLevel === 'string')
      local.setLocalStorageData(CurrentLevel, data.CurrentLevel, Player);
    this.parseSp51Guide(data);
  }

  parseSp51Guide({ SP51GuideData: guides }: ServerGuideData): void {
    if (guides?.BigMap) this.finish(GuideType.BIG_MAP_GRADE);
    if (guides?.LevelHand) this.finish(GuideType.LEVEL_HAND);
    if (guides?.LevelStatus) this.finish(GuideType.LEVEL_STATUS);
  }

  getPlotLocalData(): GuideFlags {
    return local.getObjectValue<GuideFlags>(GuideStep) ?? {};
  }

  savePlayerNewbieGuide(newbieGuideInfo: GuideFlags): void {
    local.setObjectValue(GuideStep, newbieGuideInfo);
    local.setLocalStorageData(GuideStep, '{}', Guest, true);
  }

  private finish(...guides: GuideType[]): void {
    const played = Object.fromEntries(guides.map((guide) => [guide, true]));
    this.savePlayerNewbieGuide({ ...this.getPlotLocalData(), ...played });
  }

  private async sendReports(report: { child: string; isDue: boolean }): Promise<void> {
    const isPlaying = () => UserCenter.Instance.userModel.ucId === report.child;
    while (report.isDue && isPlaying()) {
      report.isDue = false;
      const record = this.GetLocalData(Player);
      const kept = await ApiServiceManager.reportPlayerGuideData({ ...record }, placeAge());
      if (!kept || report.isDue || !isPlaying()) continue;
      local.setObjectValue(UNREPORTED, undefined);
      // On another device the child has gone on since: there it will stand at the next start.
      if (kept.CurrentLevel !== record.CurrentLevel)
        local.setLocalStorageData(CurrentLevel, kept.CurrentLevel, Player);
    }
    if (this.report === report) this.report = undefined;
  }
}

const local = LocalDataManager.Instance;

services.PlayerGuideDataManager = PlayerGuideDataManager.Instance;
