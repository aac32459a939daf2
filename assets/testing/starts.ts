/*
 * Starts the game from an emptied state as a guest, an account or an account in a web view, brings
 * the child home, plays a level and gives what was asked for and what is known. Requests pass
 * through `lose` and files through `loseFile`; both note the name and decide whether it fails.
 * `openPage` has to come first, since it wipes storage and the managers shared by all starts, and
 * only then are the player's data and the host's answers put in place. The lists are closed once
 * the child is home, before the level adds to them.
 */
import { vi } from 'vitest';
import { travelRows } from '#curriculum';
import { assets, director, frame } from '#engine';
import { offers } from '../../server/configuration/rules.ts';
import type { Backend } from '../../server/testing/backend.ts';
import { CompoundADManager } from '../Script/activity/CompoundADManager.ts';
import { playTime } from '../Script/app/playTime.ts';
import { SceneManager } from '../Script/app/scenes/SceneManager.ts';
import { ConfigManagr } from '../Script/data/config/ConfigManagr.ts';
import { __Configs } from '../Script/data/config/configs.ts';
import { NativeEventName } from '../Script/data/events/AllEventEnum.ts';
import { eventCenter } from '../Script/data/events/eventCenter.ts';
import { SceneName } from '../Script/data/paths.ts';
import { H5Modle, usePlatform } from '../Script/data/platform.ts';
import { forgetEverything, GUEST_KEY, writeObject } from '../Script/data/storage/userObjects.ts';
import { GuideType } from '../Script/home/guide/NewbieGuideConst.ts';
import { PVETopicDataManager } from '../Script/level/data/PVETopicDataManager.ts';
import { BusinessFunctionSwitchManager } from '../Script/net/config/BusinessFunctionSwitchManager.ts';
import { CalculateBridge } from '../Script/net/host/CalculateBridge.ts';
import { isNetworkAsked } from '../Script/net/transport/networkCapture.ts';
import { HostWebBridge } from '../Script/net/webview/HostWebBridge.ts';
import { AchievementDataManager } from '../Script/rewards/achievements/AchievementDataManager.ts';
import { TaskName } from '../Script/user/activities/ActivityConfig.ts';
import { ActivityManager } from '../Script/user/activities/ActivityManager.ts';
import { Phone } from '../Script/user/testing/phone.ts';
import { UserCenter } from '../Script/user/UserCenter.ts';
import { Child } from './Child.ts';
import { place } from './ways.ts';

export type Player = 'a guest' | 'an account' | 'an account in an app’s web view';

/** Until the child has been home for a moment, no request but the login gets an answer. */
export const EVERYTHING = 'everything';

const USER = '/api/varko/user';
const CONTENT = '/api/pellora/content/';
const CONFIGURATION = 'configcenter.GameServerConfigHandler';
/** Seconds for which a file can't be had: whoever tries again at once fails too. */
const GONE = 1;
const MOST_TAPS = 60;
/** Where the child has played last, on another device. */
const elsewhere = travelRows().find((row) => row.gradeType === 2 && row.gradeId === 3)!;
/**
 * Made once, when the module loads, so that guest and account have the same `beginTime`.
 */
const missions = { SEVEN_MISSION_INCENTIVES: { beginTime: Date.now(), isAllComplete: false } };
/**
 * The same place, missions and gold that `anAccount` reports to the server, but written straight
 * into the phone's storage; gold is a string here.
 */
const guest = {
  GuideStep: Object.fromEntries(Object.values(GuideType).map((guide) => [guide, true])),
  RatingInfo: place,
  UserActivityData: missions,
  gold: '7',
};

/**
 * Taken once for all starts. `openPage` therefore resets the fields of these objects; a new
 * instance would leave these constants pointing at the old one.
 */
const map = PVETopicDataManager.Instance;
const adverts = CompoundADManager.Instance;
const activities = ActivityManager.Instance;
const achievements = AchievementDataManager.Instance;
const center = UserCenter.Instance;

/**
 * The game is started, and a level played. The request or file of the name `lost` fails at first. Gives all that the game
 * has asked for until the child was home, and what it knows in the end.
 */
export async function start(backend: Backend, player: Player, mobile: string, lost = '') {
  const phone = openPage(backend, player);
  const requests = new Set<string>();
  let isHome = false;
  let left = 1;
  // Notes each name, even one that then fails. A single lost name fails once: `left` goes from 1
  // to 0, and the second request gets through. With `EVERYTHING` all names fail until `isHome`,
  // except those that end in login or join.
  const lose = (name: string) => {
    requests.add(name);
    if (lost === EVERYTHING) return !isHome && !/login$|join$/i.test(name);
    return name === lost && left-- > 0;
  };
  phone.fate = (path) => (lose(path) ? { end: 'refused' } : {});
  // Has to follow `openPage`, whose `forgetEverything` would wipe what is written here.
  if (player === 'a guest') writeObject(GUEST_KEY, guest);
  else phone.token = await anAccount(backend, mobile);
  const configure = async (operation: string, query: Record<string, unknown>) => {
    // Content is known by operation and key together, as in `getSingleAdContent K` for a key K;
    // `lost` has to be spelled the same way.
    if (lose(`${operation} ${query.configKey}`)) return undefined;
    return (await backend.ask(`GET ${CONTENT}${operation}`, { configKey: query.configKey })).data ?? null;
  };
  playHost(phone, configure);
  if (player === 'an account in an app’s web view') playWebView(phone, configure, lose);
  // Before the first scene is loaded, or its files would be neither noted nor lost.
  const files = loseFile(lost);

  const child = new Child(phone, mobile);
  void director.loadScene('AppStart');
  await phone.until(() => director.sceneName === SceneName.LoginScene);
  let hasSeenStory = false;
  // The child goes back until it is home, at most 61 times. Where the game asks about the network,
  // it taps `Retry` if that is in reach. With `EVERYTHING` lost it doesn't try again but always
  // goes back.
  for (let taps = 0; !child.isHome; taps++) {
    if (taps > MOST_TAPS) throw new Error(`no way home from ${child.sight}`);
    // Looked for before each tap, since the tap may close the page; once seen, it stays true.
    hasSeenStory ||= child.sight.includes('PageRatingNew');
    if (lost === EVERYTHING || !isNetworkAsked() || !(await child.tap('Retry'))) await child.goBack();
  }
  // With `EVERYTHING` lost, requests still fail during these 2 s. Only then is `isHome` set, and
  // without it `loadMissing` below would be refused too.
  await phone.play(2);
  isHome = true;
  // Copies, because both sets go on growing while the level is played.
  const needed = { requests: [...requests], files: [...files] };
  // As a tap on a level does it.
  let knows = !center.lacksProgress;
  if (!knows) void center.loadMissing().then(() => (knows = true));
  await phone.until(() => knows);
  void phone.pass(center.userModel.pveModel!.CurrentLevel);
  void center.reportFlameRecord();
  activities.tryCompleteTask(TaskName.PracticeOneLevel);
  await phone.play(0.5);
  void director.loadScene(SceneName.MainScene);
  await phone.play(2);
  // Ends the spies and the stubbed `fetch`. Fields that were set by assignment, such as
  // `playTime.seconds`, keep their values until the next `openPage`.
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
  return { ...needed, known: { hasSeenStory, ...known() } };
}

/** Nothing is left of the start before. */
function openPage(backend: Backend, player: Player): Phone {
  for (const level of ['log', 'debug', 'info', 'warn', 'error'] as const)
    vi.spyOn(console, level).mockImplementation(() => {});
  // Nothing of the network but what the test answers.
  vi.stubGlobal('fetch', async () => new Response('', { status: 404 }));
  const isWeb = player === 'an account in an app’s web view';
  usePlatform({ kind: isWeb ? 'web' : 'native', insideHostApp: isWeb, exportMode: H5Modle.PVE });
  const phone = new Phone(backend);
  forgetEverything();
  SceneManager.Instance.resLoader.release();
  playTime.seconds = 0;
  Object.assign(BusinessFunctionSwitchManager, { enabled: ['Flame', 'IgnoreSysProxy'] });
  Object.assign(activities, { runningActivityList: [], sevenMissionActivity: undefined });
  Object.assign(adverts, { gzhADModel: null, bannerADModels: null, linkCourseADModel: null });
  Object.assign(adverts, { videoADModels: null, signActivityIDs: undefined, signModel: undefined });
  ConfigManagr.hasLoadBinAll = false;
  // Emptied in place, so that whoever holds a table sees it empty too. The flag above goes with
  // it: left true, it would claim that the tables are loaded.
  for (const table of Object.values(__Configs)) for (const id in table) delete table[id];
  achievements.localAchievementMap.clear();
  // `known` gives these two under `rules`: any other value there has come in during this start.
  Object.assign(map, { antiAddictionTime: 15, knowledgeCoin: 1 });
  // `Reflect.get` reaches a field that the types don't offer. If it is renamed, the compiler stays
  // silent and `clear` throws here.
  Reflect.get(CalculateBridge.Instance, 'cachedSingleAdMap').clear();
  CalculateBridge.Instance.setConfigUserTag({});
  center.homePageAdModelList = [];
  return phone;
}

async function anAccount(backend: Backend, mobile: string): Promise<string> {
  const account = await backend.logIn(mobile);
  const SP51GuideData = { BigMap: true, LevelHand: true, LevelStatus: true };
  // Gives `2_` and the travel's number. This level lies in grade 3 while the rating data say
  // `place`, so the two can be told apart in what `known` gives.
  const CurrentLevel = `${elsewhere.gradeType}_${elsewhere.travelId}`;
  const playerGuideData = { Plot: true, GuideStep: true, SP51GuideData, CurrentLevel };
  const reports = {
    'v1/join': {},
    'v4/saveOrUpdateRatingData': place,
    'v1/report/gold': { gold: 7 },
    'v1/reportPlayerGuideData': { playerGuideData },
    'v1/reportActivityData': missions,
  };
  // One after another, in the order written, so that `v1/join` is through before anything else is
  // reported.
  for (const [path, report] of Object.entries(reports)) await account.get(`POST ${USER}/${path}`, report);
  return account.token;
}

/**
 * Gives undefined when the request is lost and null when the server has no data. The web view
 * makes a server error of the first and a success of the second.
 */
type Configure = (operation: string, query: Record<string, unknown>) => Promise<unknown>;

function playHost({ host }: Phone, configure: Configure): void {
  // `offers` belongs to the server's rules and is filled in place, so these entries outlast the
  // start.
  for (const position of ['CompoundADBanner', 'CompoundADLinkCourse', 'CompoundADGZH', 'HomePageAD'])
    offers[position] = [{ ad_material: [{ url: 'https://pictures.test/course.png' }] }];
  offers.CompoundADVideo = [{ title: 'film' }];
  Object.assign(host, {
    'calculate.CalculateGameHandler/gameEngineInitialized': () =>
      eventCenter.emit(NativeEventName.OnNativeInitialized),
    'base.GameBaseHandler/getDeviceInfo': () => ({ deviceUUID: 'u1' }),
    'calculate.CalculateGameHandler/getAPPVariousKeys': () => ({ productSecretKey: '0123456789abcdef' }),
    'calculate.CalculateGameHandler/getABTagNumber': () => ({ ABTag: 'ABTag_3' }),
    'upgrade.UpgradeHandler/checkVersionUpdate': () => ({ updateType: 0 }),
  });
  const operations = {
    getConfigInfoWithKeyNew: 'getSingleAdContent',
    getRuleListWithKeyNew: 'getMultipleAdContent',
    getAllConfigByAdLocation: 'v2/getContent',
    getConfigListWithKeysNew: 'getPositionsAdContent',
  };
  // Translates the host's method into the server's operation: `getAllConfigByAdLocation` asks for
  // `v2/getContent`, and is noted and lost under that name.
  for (const [method, operation] of Object.entries(operations))
    host[`${CONFIGURATION}/${method}`] = (query) => configure(operation, query);
}

function playWebView(phone: Phone, configure: Configure, lose: (name: string) => boolean): void {
  const app = HostWebBridge.Instance;
  app.isReady = true;
  vi.spyOn(HostWebBridge, 'DynamicImport').mockResolvedValue(undefined);
  vi.spyOn(app, 'call').mockImplementation(async (method) => {
    const data = method === 'nativeLogin' ? { authToken: phone.token } : {};
    return lose(method) ? undefined : { status: 200, msg: '', data: data as never };
  });
  // Takes the place of the `fetch` from `openPage` that answers 404, so it has to be stubbed
  // later. The path `/api/pellora/content/v2/getContent` is cut to `v2/getContent` for
  // `configure`; other paths go to the phone. The HTTP status is 200 even for lost content: the
  // failure stands in the body.
  vi.stubGlobal('fetch', async (url: string, { method = '', body }: { method?: string; body?: string }) => {
    const { pathname, searchParams } = new URL(url, 'https://game.test');
    const ask = async () => {
      const data = await configure(pathname.slice(CONTENT.length), Object.fromEntries(searchParams));
      return data === undefined ? { code: 'SERVER_ERROR', status: 500 } : { code: 'SUCCESS', data };
    };
    const isContent = pathname.startsWith(CONTENT);
    const answer = isContent ? ask() : phone.send(pathname, method, body && JSON.parse(body));
    return new Response(JSON.stringify(await answer));
  });
}

/** Gives those that were asked for; pictures come by themselves. */
function loseFile(lost: string): Set<string> {
  // Kept before the spy is set; looked up later, `assets.load` would be `loadLater` itself and
  // call itself without end.
  const { load } = assets;
  const files = new Set<string>();
  let since: number | undefined;
  const loadLater = async (path: string, ...kind: []) => {
    if (!path.startsWith('Texture/')) files.add(path);
    // The time counts from the first request: asked for at 12.5 s, the file gives null until 13.5
    // s and loads from then on. A lost picture fails as well, though it isn't noted.
    if (path === lost) since ??= frame.time;
    return path === lost && frame.time - since! < GONE ? null : load(path, ...kind);
  };
  vi.spyOn(assets, 'load').mockImplementation(loadLater as typeof load);
  return files;
}

/** Titles and the placement test's table are left out: who needs them asks for them. */
function known() {
  // Mostly counts, keys and plain values, so that two starts can be compared. A missing list gives
  // undefined, an empty one 0, which keeps "never loaded" apart from "nothing there".
  const { userModel: child, homePageAdModelList, failedLoads } = center;
  const { pveModel, flameModel } = child;
  const { gzhADModel, bannerADModels, linkCourseADModel, videoADModels, signActivityIDs, signModel } =
    adverts;
  const { allAchievementList, completedAchievementList, localAchievementMap } = achievements;
  return {
    isLoggedIn: center.isUserLogin(),
    purse: [child.Gold, child.Diamond],
    start: [child.hasRatingDataV2, child.curRatingStartLevel],
    levels: [pveModel?.CurrentLevel, ...(pveModel?.playerTravelDatas.keys() ?? [])],
    streak: [flameModel.isEnable(), flameModel.getValidDays(), flameModel.getRecords().length],
    activities: activities.runningActivityList.map(({ rawInfo }) => rawInfo.activityKey),
    missions: [Object.keys(child.userActivityData), Object.values(child.userTaskData).flat().length],
    adverts: [bannerADModels, linkCourseADModel, videoADModels, homePageAdModelList].map(
      (all) => all?.length,
    ),
    account: gzhADModel?.name,
    signIn: [signActivityIDs, signModel?.getSignInfoList()?.length],
    tables: Object.values(__Configs).map((table) => Object.keys(table).length),
    badges: [allAchievementList.length, completedAchievementList.length, localAchievementMap.size],
    rules: [map.antiAddictionTime, map.knowledgeCoin, CalculateBridge.Instance.getConfigUserTag()],
    failed: [...failedLoads.keys()],
  };
}
