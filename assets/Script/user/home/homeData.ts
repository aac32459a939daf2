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
import { completeSession, isSessionComplete, watchSession } from '../session/session.ts';
import type { UserCenter } from '../UserCenter.ts';
import type { UserModel } from '../UserModel.ts';
import { isTakenByOther, rememberGuest, setGuestLoggingIn } from './guestSync.ts';
import { type LoadName, load } from './homeLoads.ts';
import { untilHome } from './returns.ts';

/** Milliseconds after which analytics hear of a login. */
const LOGIN_REPORT_DELAY = 2000;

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
    load(center, 'guides'),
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
  // Asked for since the game started: for most it is there.
  void load(center, 'switches');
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

/** What the map is drawn from. */
const MAP: readonly LoadName[] = ['levelMap', 'guides', 'guest', 'boxes', 'placement', 'levels', 'battles'];
const isOnMap = (name: LoadName) => MAP.includes(name);

/**
 * What couldn't be read gets another chance. Quietly, since the child may be in the middle of something when it fails; but
 * who wants to play is asked about the network, and waits for the map alone.
 */
export async function loadWhatFailed(center: UserCenter, isQuiet: boolean): Promise<void> {
  const failed = [...center.failedLoads.keys()];
  if (!isSessionComplete() || !failed.length) return;
  const isElse = (name: LoadName) => !isOnMap(name);
  void loadAgain(center, failed.filter(isElse), true);
  // The child may stand elsewhere.
  if (isQuiet && failed.includes('guides')) return refreshHome(center, false);
  const came = await loadAgain(center, failed.filter(isOnMap), isQuiet);
  if (came.length) eventCenter.emit(TumiCustomEvent.UpdateLevelUnlockInfo);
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
  if (isLoggedIn && !(await load(center, 'guides', true))) return;
  if (!lasts()) return;
  const isElsewhere = savedPlace() !== place;
  const { userModel: child, lacksProgress } = center;
  const before = mapLook(child);
  const names = new Set([...(isLoggedIn ? SHARED : []), ...center.failedLoads.keys()]);
  if (!(await loadAgain(center, [...names], true)).length) return;
  const isNew = mapLook(child) !== before || center.lacksProgress !== lacksProgress;
  if (!(await untilHome()) || !lasts()) return;
  // The child may just be going on by itself.
  const hasMoved = isElsewhere && judgeCurrentLevel(child) !== child.pveModel?.CurrentLevel;
  if (hasMoved) child.pveModel?.standAt(judgeCurrentLevel(child));
  if (hasMoved || isNew) eventCenter.emit(TumiCustomEvent.UpdateLevelUnlockInfo);
}

/** Activities and ads have their days. */
async function loadDay(center: UserCenter): Promise<void> {
  void load(center, 'homePageAd');
  await load(center, 'runningActivities');
  await load(center, 'tasks', true);
}

/** Gives what has come. */
async function loadAgain(center: UserCenter, names: LoadName[], isQuiet: boolean): Promise<LoadName[]> {
  const lasts = watchSession();
  const { lacksProgress } = center;
  const ended = await Promise.all(names.map((name) => load(center, name, isQuiet)));
  const came = names.filter((_, i) => ended[i]);
  if (!lasts() || !came.length) return [];
  const { userModel: child, userPveData } = center;
  const hasCome = (name: LoadName) => came.includes(name);
  if (hasCome('boxes') && !hasCome('gold')) void load(center, 'gold', isQuiet);
  // Levels played meanwhile stay, and with them the child's place.
  const isFirst = lacksProgress && came.some(isOnMap) && !child.pveModel?.playerTravelDatas.size;
  if (hasCome('levelMap') || hasCome('guides') || isFirst) analysisPVEData(child, userPveData);
  else if (hasCome('levels') && child.pveModel) addRecords(child.pveModel, userPveData);
  if (hasCome('activities')) eventCenter.emit(ALLEVENTENUM.UpdateBtnActivity);
  services.ActivityManager.countTasks();
  return came;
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
