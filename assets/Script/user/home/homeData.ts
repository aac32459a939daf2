import { inTime } from '../../app/inTime.ts';
import { TumiCustomEvent } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { LOG_TAG, QZLog } from '../../data/log/QZLog.ts';
import { ExportH5Modle, H5Modle, isH5 } from '../../data/platform.ts';
import { services } from '../../data/services.ts';
import { currentKey } from '../../data/storage/userObjects.ts';
import { ApiServiceManager } from '../../net/ApiServiceManager.ts';
import { orKeywordLog } from '../../net/api/asking.ts';
import { CalculateBridge } from '../../net/host/CalculateBridge.ts';
import { GAVE_UP } from '../../net/transport/nativeTransport.ts';
import { addRecords, analysisPVEData } from '../progress/levelProgress.ts';
import { PVEModel } from '../progress/PVEModel.ts';
import { completeSession, inSession, isSessionComplete, watchSession } from '../session/session.ts';
import type { UserCenter } from '../UserCenter.ts';
import { isTakenByOther, rememberGuest } from './guestSync.ts';
import { type LoadName, load } from './homeLoads.ts';

/** Milliseconds after which analytics hear of a login. */
const LOGIN_REPORT_DELAY = 2000;
export const GUEST_TAG = { user_pub_tag: ['login_0', 'other'] };
const ACCOUNT_TAG = { user_pub_tag: ['login_1'] };

const HOME_LOADS = [
  'levelMap',
  'placement',
  'battles',
  'streak',
  'tasks',
  'activities',
  'homePageAd',
  'wrongQuestions',
] as const;

/** Gets everything ready for whoever has just logged in, guest or account. Stops when someone else does. */
export async function updateUserData(center: UserCenter): Promise<void> {
  const lasts = watchSession();
  const child = center.userModel;
  reportIdentity(center);
  if (center.dataOwner === '' && child.newUser && child.pveModel && !isTakenByOther(child)) {
    // Also in the middle of a guest's very first level.
    child.pveModel.owner = currentKey();
    if (child.hasRatingDataV2 || child.pveModel.playerTravelDatas.size) {
      center.dataOwner = child.ucId;
      rememberGuest(child);
    }
  }
  await Promise.all([
    tryWork('RequestGetPlayerGuideData', () => services.PlayerGuideDataManager.RequestGetPlayerGuideData()),
    tryWork('tryMergeActivityDataGuestToPlayer', () =>
      services.ActivityManager.tryMergeActivityDataGuestToPlayer(),
    ),
    tryWork('tryMergeTaskDataGuestToPlayer', () => services.ActivityManager.tryMergeTaskDataGuestToPlayer()),
  ]);
  if (!lasts()) return;
  if (center.isUserLogin()) await load(center, 'guest');
  if (!lasts()) return;
  if (center.dataOwner !== child.ucId) forgetOthers(center);
  const isKingBattleOnly = isH5 && ExportH5Modle === H5Modle.PVP;
  const loaded = isKingBattleOnly ? undefined : center.updateTheDataNecessaryToEnterTheHomePage();
  // Requests leave one a frame: those that the child waits for go first.
  center.setUserTag();
  await loaded;
}

/** All of it at once; the two notices come when every load has ended, well or not. */
export async function loadHomeData(center: UserCenter): Promise<void> {
  const lasts = watchSession();
  const levels = load(center, 'levels');
  const others = Promise.all([
    // There is a home without these two.
    ...[center.requestActivityConfig(), center.getUpdateTheAnnouncementConfigInfo()].map((extra) =>
      inTime<unknown>(extra).catch(() => {}),
    ),
    ...HOME_LOADS.map((name) => load(center, name)),
  ]);
  if (center.isUserLogin()) readPurse(center);
  await others;
  const levelsCame = await levels;
  if (!lasts()) return;
  const child = center.userModel;
  if (levelsCame || !child.pveModel) analysisPVEData(child, center.userPveData);
  completeSession();
  eventCenter.emit(TumiCustomEvent.UpdateLevelUnlockInfo);
  eventCenter.emit(TumiCustomEvent.OnUserNecessaryDataPrepared);
}

/** The child is home: what couldn't be read at the login gets another chance, but nobody is asked twice in a row. */
export async function loadWhatFailed(center: UserCenter, hasJustLoggedIn: boolean): Promise<void> {
  const failed = [...center.failedLoads].filter(([, reason]) => !hasJustLoggedIn || reason !== GAVE_UP);
  if (!isSessionComplete() || !failed.length) return;
  const lasts = watchSession();
  const names: LoadName[] = failed.map(([name]) => name);
  const came = await Promise.all(names.map((name) => load(center, name)));
  if (!lasts() || !came.includes(true)) return;
  const { userModel: child, userPveData } = center;
  const hasCome = (name: LoadName) => came[names.indexOf(name)];
  // Levels played meanwhile stay, and with them the child's place.
  if (hasCome('levelMap') || !child.pveModel?.playerTravelDatas.size) analysisPVEData(child, userPveData);
  else if (hasCome('levels')) addRecords(child.pveModel, userPveData);
  eventCenter.emit(TumiCustomEvent.UpdateLevelUnlockInfo);
}

/** For the configuration platform and analytics. Doesn't wait. */
export function setUserTag(center: UserCenter): void {
  const bridge = CalculateBridge.Instance;
  if (!center.isUserLogin()) {
    bridge.TrackSetUserTag(GUEST_TAG);
    return;
  }
  inSession(ApiServiceManager.requestUserTag(), ({ data }) => {
    bridge.setConfigUserTag(data ?? {});
    if (data) bridge.TrackSetUserTag(ACCOUNT_TAG);
  }).catch(() => {});
}

function reportIdentity({ userModel: child }: UserCenter): void {
  if (!child.ucId) return;
  CalculateBridge.Instance.TrackSetUserId(child.ucId);
  setTimeout(() => {
    ApiServiceManager.isWechatInstall((installed) =>
      CalculateBridge.Instance.trackUserLogin({
        first_login: child.newUser ? '是' : '否',
        custom_state: installed ? '安装微信' : '未安装微信',
        business_type: child.loginType,
      }),
    );
  }, LOGIN_REPORT_DELAY);
}

/** What the child owns shows when it comes; nobody waits for it. */
function readPurse(center: UserCenter): void {
  void load(center, 'gold');
  void load(center, 'diamonds');
  void orKeywordLog(readAchievements(), 'getAndUpdateOneClickReceiveList', undefined);
}

async function readAchievements(): Promise<void> {
  const achievements = services.AchievementDataManager;
  achievements.loadLocalAchievementConfig();
  await achievements.getAndUpdateOneClickReceiveList();
  await achievements.getAndUpdateAllAchievementList();
  await achievements.getAndUpdateCompletedList();
  eventCenter.emit('UpdateAchievementProgress');
}

/** A login fills the model of the one who played before: nothing of theirs may pass for the account's. */
function forgetOthers(center: UserCenter): void {
  const child = center.userModel;
  center.dataOwner = child.ucId;
  center.userPveData = undefined;
  child.Gold = 0;
  child.Diamond = 0;
  child.hasRatingDataV2 = false;
  child.curRatingStartLevel = 1;
  if (child.pveModel?.owner !== currentKey()) child.pveModel &&= new PVEModel();
  child.kingLevelData = new Map();
  child.flameModel.setRecords([]);
  services.WrongQuestionSetDataManager.clearUserCache();
}

/** One thing that goes wrong must not keep the home data from the child. */
async function tryWork(what: string, work: () => Promise<unknown>): Promise<void> {
  try {
    await work();
  } catch (error) {
    QZLog.error(LOG_TAG.UserCenter, `updateUserData()->${what}`, String(error));
  }
}
