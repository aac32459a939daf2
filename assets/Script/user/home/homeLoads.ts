import { inTime } from '../../app/inTime.ts';
import { ConfigManagr } from '../../data/config/ConfigManagr.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { LOG_TAG, QZLog } from '../../data/log/QZLog.ts';
import { isH5 } from '../../data/platform.ts';
import { services } from '../../data/services.ts';
import { LocalDataManager } from '../../data/storage/LocalDataManager.ts';
import { PLAYERPVEDATA, RATING } from '../../data/storageKeys.ts';
import { CommonTools } from '../../data/tools/CommonTools.ts';
import { ApiServiceManager } from '../../net/ApiServiceManager.ts';
import { answered } from '../../net/api/asking.ts';
import { type KingLevel, readKingLevels } from '../../net/api/battles.ts';
import { type Placement, unsentPlacement } from '../../net/api/learning.ts';
import { unsentResults } from '../../net/api/levelResults.ts';
import { hasWaitingReports, sendReports } from '../../net/api/Reports.ts';
import {
  type ActivityState,
  getDiamondAmount,
  readActivityData,
  readTaskData,
  readTreasureBoxes,
  type TaskRecord,
} from '../../net/api/rewards.ts';
import { BusinessFunctionSwitchManager } from '../../net/config/BusinessFunctionSwitchManager.ts';
import { analysisPVEData } from '../progress/levelProgress.ts';
import { loadStreak } from '../progress/streak.ts';
import { goldInPurse, takeBoxes, tellBoxes } from '../progress/treasureBoxes.ts';
import { inSession, inTurn, watchSession } from '../session/session.ts';
import type { UserCenter } from '../UserCenter.ts';
import { pendingGuest, sendGuest, withGuest } from './guestSync.ts';
import { loadRunningActivities } from './runningActivities.ts';
import { readUserTag } from './userTag.ts';

/** The placement test's result as the device keeps it for a guest; older ones have other names. */
interface GuestPlacement {
  gradeType: number;
  grade?: number;
  gradeId?: number;
  startLevel?: number;
  travelId?: number;
}

type Report = (error: unknown) => void;

interface Load {
  /**
   * Reads an account from the backend, a guest from the device. Rejects when it can't; then all stays as it was. Quietly
   * it asks nobody about a missing network.
   */
  read(center: UserCenter, isQuiet: boolean): Promise<unknown>;
  report: Report;
}

const keyword =
  (place: string): Report =>
  (error) =>
    services.UpLoadKeywordLog(error, place);

const errorLine =
  (label: string): Report =>
  (error) =>
    QZLog.error(
      LOG_TAG.UserCenter,
      label,
      String(error),
      String((error as { reason?: unknown } | undefined)?.reason),
    );

const amongOthers = errorLine('updateTheDataNecessaryToEnterTheHomePage()->Promise.all');

const loads = {
  levelMap: { read: readLevelMap, report: amongOthers },
  guides: { read: readGuides, report: errorLine('RequestGetPlayerGuideData()->') },
  guest: { read: ({ userModel }, isQuiet) => sendGuest(userModel, isQuiet), report: keyword('syncUserData') },
  boxes: { read: readBoxes, report: keyword('getTreasureBoxes') },
  gold: { read: readGold, report: keyword('requestUserGold') },
  diamonds: { read: readDiamonds, report: keyword('getDiamondAmount') },
  placement: { read: readPlacement, report: keyword('updateLevelUnlockInfo') },
  levels: {
    read: readLevels,
    report: errorLine('requestPVEData()->ApiServiceManager.requestPveData() catch!'),
  },
  battles: { read: readBattles, report: keyword('requestKingLevelData') },
  streak: {
    read: ({ userModel }, isQuiet) => afterReports(() => loadStreak(userModel, 7, isQuiet)),
    report: amongOthers,
  },
  tasks: { read: readTasks, report: amongOthers },
  activities: { read: readActivities, report: amongOthers },
  homePageAd: { read: (center) => inTime(readHomePageAd(center)), report: amongOthers },
  wrongQuestions: {
    read: async (_, isQuiet) => services.WrongQuestionSetDataManager.load(isQuiet),
    report: keyword('getAllWrongQuestion'),
  },
  userTag: { read: readUserTag, report: errorLine('getUserTag') },
  runningActivities: { read: loadRunningActivities, report: errorLine('Activity') },
  switches: { read: readSwitches, report: errorLine('BusinessFunctionSwitch') },
  tables: { read: readTables, report: errorLine('loadAllBin()') },
} satisfies Record<string, Load>;

/** What parts above read. */
type LaterLoad = 'adverts' | 'signIn' | 'badges' | 'restTime' | 'boxCoins';
const laterLoads = new Map<LoadName, Load>();

export type LoadName = keyof typeof loads | LaterLoad;

/** Each part adds what it has to read, when it loads. `read` rejects without an answer: then it is tried again. */
export function addLoad(name: LaterLoad, read: () => Promise<unknown>): void {
  laterLoads.set(name, { read, report: errorLine(name) });
}

/**
 * Never rejects: false, with a log line, for a load that failed and is to be tried again. Quietly, what could be read
 * before goes on to hold.
 */
export async function load(center: UserCenter, name: LoadName, isQuiet = false): Promise<boolean> {
  const lasts = watchSession();
  const { read, report }: Load = laterLoads.get(name) ?? loads[name as keyof typeof loads];
  if (!isQuiet) center.failedLoads.delete(name);
  try {
    await read(center, isQuiet);
    if (lasts()) center.failedLoads.delete(name);
    return true;
  } catch (error) {
    if (!lasts() || isQuiet) return false;
    center.failedLoads.set(name, error);
    report(error);
    return false;
  }
}

/**
 * After a start the device alone knows what a guest has reached. It belongs to the account that was made for it, even if
 * the game was closed before it heard of that account.
 */
export async function readGuest(center: UserCenter): Promise<void> {
  await Promise.all([load(center, 'placement'), load(center, 'battles'), load(center, 'streak')]);
  analysisPVEData(center.userModel, undefined);
}

async function readGuides(center: UserCenter, isQuiet: boolean): Promise<void> {
  const hasCome = await services.PlayerGuideDataManager.RequestGetPlayerGuideData(isQuiet);
  if (center.isUserLogin() && hasCome === false) throw new Error('no guide data');
}

/** The backend has to know all reports first. Where it does, the request takes its place in the queue at once. */
const afterReports = (read: () => Promise<void>) =>
  hasWaitingReports() ? inSession(sendReports(), read) : read();

/** Which boxes are still closed tells how much of the account's gold the child has. */
let boxes: Promise<unknown> = Promise.resolve();

async function readBoxes(center: UserCenter, isQuiet: boolean): Promise<void> {
  if (!center.isUserLogin()) return;
  tellBoxes();
  const reading = afterReports(() => inSession(readTreasureBoxes(isQuiet), takeBoxes));
  boxes = reading.catch(() => {});
  await reading;
}

async function readGold({ userModel: child }: UserCenter, isQuiet: boolean): Promise<void> {
  const lasts = watchSession();
  await boxes;
  if (!lasts()) return;
  await afterReports(() =>
    inSession(ApiServiceManager.requestUserGold(isQuiet), (gold) => {
      child.Gold = goldInPurse(gold);
    }),
  );
}

async function readDiamonds({ userModel: child }: UserCenter, isQuiet: boolean): Promise<void> {
  await inSession(getDiamondAmount(isQuiet), (diamonds) => {
    child.Diamond = diamonds;
  });
}

async function readPlacement({ userModel: child }: UserCenter, isQuiet: boolean): Promise<void> {
  const start = (gradeType: number, grade: number, travelId: number) => {
    child.hasRatingDataV2 = true;
    child.curRatingGradeType = gradeType;
    child.curRatingGrade = grade;
    child.curRatingStartLevel = travelId;
  };
  if (child._isUserJoined) {
    const take = (placement: Placement | undefined) => {
      if (placement?.travelId) start(placement.gradeType, placement.gradeId, placement.travelId);
    };
    await afterReports(async () => {
      const unsent = unsentPlacement();
      if (unsent) return take(unsent);
      await inSession(ApiServiceManager.requestUserRatingData(isQuiet), (answer) =>
        take(answer?.travelId ? answer : pendingGuest()?.ratingData),
      );
    });
    return;
  }
  const kept = LocalDataManager.Instance.getObjectValue<GuestPlacement>(RATING.RatingInfo);
  if (kept) start(kept.gradeType, kept.grade ?? kept.gradeId ?? 1, kept.startLevel ?? kept.travelId ?? 1);
}

/** Without it no record of a child finds its place. */
async function readLevelMap(): Promise<void> {
  if (!(await services.PVETopicDataManager.init())) throw new Error('there is no level map');
}

async function readLevels(center: UserCenter, isQuiet: boolean): Promise<void> {
  if (!center.isUserLogin()) return;
  await afterReports(() =>
    inSession(ApiServiceManager.requestPveData(isQuiet), (records) => {
      center.userPveData = { ...withGuest(records), unsent: unsentResults() };
    }),
  );
}

async function readBattles(center: UserCenter, isQuiet: boolean): Promise<void> {
  const file = (levels: KingLevel[]) => services.PVETopicDataManager.pariseKingLevelData(levels);
  if (!center.isUserLogin()) file(LocalDataManager.Instance.getPlayerPVEBattleData<KingLevel>());
  else
    await afterReports(() =>
      inSession(readKingLevels(isQuiet), (levels) =>
        file([...(pendingGuest()?.kingLevelDatas ?? []), ...levels]),
      ),
    );
}

async function readTasks(center: UserCenter, isQuiet: boolean): Promise<void> {
  const take = (tasks: Record<string, TaskRecord[]> | undefined) => {
    if (!tasks) return;
    center.userModel.userTaskData = tasks;
    services.ActivityManager.bindUserTaskData(tasks);
  };
  if (center.isUserLogin()) await inSession(readTaskData(isQuiet), take);
  else take(LocalDataManager.Instance.getObjectValue(PLAYERPVEDATA.UserTaskData) ?? {});
}

async function readActivities(center: UserCenter, isQuiet: boolean): Promise<void> {
  const take = (activities: Record<string, ActivityState> | undefined) => {
    if (activities) center.userModel.userActivityData = activities;
  };
  if (center.isUserLogin()) await inSession(readActivityData(isQuiet), take);
  else take(LocalDataManager.Instance.getObjectValue(PLAYERPVEDATA.UserActivityData));
}

/** The streak may be one of the functions that have been switched off. */
async function readSwitches(): Promise<void> {
  await BusinessFunctionSwitchManager.Instance.read();
  eventCenter.emit('StreakChanged');
}

async function readTables(): Promise<void> {
  await ConfigManagr.loadAllBin();
  if (!ConfigManagr.hasLoadBinAll) throw new Error('not all tables are there');
}

async function readHomePageAd(center: UserCenter): Promise<void> {
  if (isH5) return;
  await inTurn('HomePageAD', answered(services.ADService.getEffectADsConfigInfo('HomePageAD')), (ads) => {
    center.homePageAdModelList = ads;
  });
  await Promise.all(center.homePageAdModelList.map((ad) => CommonTools.Instance.loadAdModeResources(ad)));
}
