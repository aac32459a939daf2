import { inTime } from '../../app/inTime.ts';
import { ALLEVENTENUM, TumiCustomEvent } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { LOG_TAG, QZLog } from '../../data/log/QZLog.ts';
import { isKingBattleAlone } from '../../data/platform.ts';
import { services } from '../../data/services.ts';
import { currentKey, readObject } from '../../data/storage/userObjects.ts';
import { PLAYERPVEDATA } from '../../data/storageKeys.ts';
import { ApiServiceManager } from '../../net/ApiServiceManager.ts';
import { orKeywordLog } from '../../net/api/asking.ts';
import { CalculateBridge } from '../../net/host/CalculateBridge.ts';
import { addRecords, analysisPVEData, judgeCurrentLevel } from '../progress/levelProgress.ts';
import { PVEModel } from '../progress/PVEModel.ts';
import { completeSession, inSession, isSessionComplete, watchSession } from '../session/session.ts';
import type { UserCenter } from '../UserCenter.ts';
import type { UserModel } from '../UserModel.ts';
import { isTakenByOther, rememberGuest, setGuestLoggingIn } from './guestSync.ts';
import { type LoadName, load } from './homeLoads.ts';
import { untilHome } from './returns.ts';

/** Milliseconds after which analytics hear of a login. */
const LOGIN_REPORT_DELAY = 2000;
export const GUEST_TAG = { user_pub_tag: ['login_0', 'other'] };
const ACCOUNT_TAG = { user_pub_tag: ['login_1'] };

const HOME_LOADS = [
  'levelMap',
  'placement',
  'battles',
  'boxes',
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
  if (center.isUserLogin()) setGuestLoggingIn(false);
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
  const loaded = isKingBattleAlone() ? undefined : center.updateTheDataNecessaryToEnterTheHomePage();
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

/** What the child may have changed on another device. */
const SHARED = ['boxes', 'gold', 'levels', 'battles', 'streak', 'wrongQuestions'] as const;

/** What couldn't be read gets another chance. Quietly, since the child may be in the middle of something when it fails. */
export async function loadWhatFailed(center: UserCenter, isQuiet: boolean): Promise<void> {
  const failed = [...center.failedLoads.keys()];
  if (!isSessionComplete() || !failed.length) return;
  if (await loadAgain(center, failed, isQuiet)) eventCenter.emit(TumiCustomEvent.UpdateLevelUnlockInfo);
}

/**
 * The child is back, perhaps from another device. The first answer tells whether there is a network, and whether the
 * login still lasts; nobody is asked about either. The map is drawn anew only where something on it has changed.
 */
export async function refreshHome(center: UserCenter, isNewDay: boolean): Promise<void> {
  if (!isSessionComplete() || isKingBattleAlone()) return;
  const lasts = watchSession();
  if (isNewDay) void loadDay(center);
  const place = savedPlace();
  const isLoggedIn = center.isUserLogin();
  if (isLoggedIn && !(await services.PlayerGuideDataManager.RequestGetPlayerGuideData(true))) return;
  if (!lasts()) return;
  const isElsewhere = savedPlace() !== place;
  const { userModel: child } = center;
  const before = mapLook(child);
  const names = new Set([...(isLoggedIn ? SHARED : []), ...center.failedLoads.keys()]);
  if (!(await loadAgain(center, [...names], true))) return;
  const isNew = mapLook(child) !== before;
  if (!(await untilHome()) || !lasts()) return;
  // The child may just be going on by itself.
  const hasMoved = isElsewhere && judgeCurrentLevel(child) !== child.pveModel?.CurrentLevel;
  if (hasMoved) child.pveModel?.standAt(judgeCurrentLevel(child));
  if (hasMoved || isNew) eventCenter.emit(TumiCustomEvent.UpdateLevelUnlockInfo);
}

/** Activities and ads have their days. */
async function loadDay(center: UserCenter): Promise<void> {
  void load(center, 'homePageAd', true);
  await center.requestActivityConfig().catch(() => {});
  await load(center, 'tasks', true);
  eventCenter.emit(ALLEVENTENUM.UpdateBtnActivity);
}

/** False when nothing has come. */
async function loadAgain(center: UserCenter, names: LoadName[], isQuiet = false): Promise<boolean> {
  const lasts = watchSession();
  const { lacksProgress } = center;
  const came = await Promise.all(names.map((name) => load(center, name, isQuiet)));
  if (!lasts() || !came.includes(true)) return false;
  const { userModel: child, userPveData } = center;
  const hasCome = (name: LoadName) => came[names.indexOf(name)];
  if (hasCome('boxes') && !hasCome('gold')) void load(center, 'gold', isQuiet);
  // Levels played meanwhile stay, and with them the child's place.
  const isFirst = lacksProgress && !child.pveModel?.playerTravelDatas.size;
  if (hasCome('levelMap') || isFirst) analysisPVEData(child, userPveData);
  else if (hasCome('levels') && child.pveModel) addRecords(child.pveModel, userPveData);
  return true;
}

/** What the map shows of a child's progress. A treasure box looks for itself whether it is still closed. */
function mapLook({ pveModel, kingLevelData }: UserModel): string {
  const levels = [...(pveModel?.playerTravelDatas ?? [])].map(([idx, record]) => [
    idx,
    record.star,
    record.getTravelState(),
  ]);
  const monsters = [...kingLevelData].map(([point, { star }]) => [point, star]);
  return JSON.stringify([levels.sort(byNumber), monsters.sort(byNumber)]);
}

const byNumber = ([one = 0]: number[], [other = 0]: number[]) => one - other;

const savedPlace = () => readObject(currentKey())[PLAYERPVEDATA.CurrentLevel];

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
