import { afterAll, afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { Random } from '#curriculum/random';
import { titleRows } from '#curriculum/titles';
import { director, Node } from '#engine';
import type { Stage } from '#engine/testing/stage';
import { Backend, freshDatabase } from '../../../../server/testing/backend.ts';
import { defineResources } from '../../../resources/index.ts';
import scene from '../../../Scene/PVEScene.tsx';
import { sceneOf } from '../../../Scene/sceneOf.ts';
import { PopupManager } from '../../app/popups/PopupManager.ts';
import { TumiCustomEvent } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { ConstLevelPerLayer } from '../../data/levels.ts';
import { SceneName } from '../../data/paths.ts';
import { LocalDataManager } from '../../data/storage/LocalDataManager.ts';
import { hasWaitingReports } from '../../net/api/Reports.ts';
import { loadFormulaElements } from '../../question/testing/formulaElements.ts';
import { LoginManager } from '../../user/login/LoginManager.ts';
import { isSessionComplete } from '../../user/session/session.ts';
import { Phone } from '../../user/testing/phone.ts';
import { UserCenter } from '../../user/UserCenter.ts';
import { PVETopicDataManager } from '../data/PVETopicDataManager.ts';
import { LevelPlayer } from '../testing/LevelPlayer.ts';
import { returnToMap } from './returnToMap.ts';
import { startLevel } from './startLevel.ts';

// A login may come at any moment of a level, and take its time.

const RUNS = Number(process.env.LOGINS ?? 24);

const database = (await freshDatabase('SQLite'))!;
const backend = await Backend.open(database.url, { verifyCodesPerAddress: Number.POSITIVE_INFINITY });
const center = UserCenter.Instance;
const map = PVETopicDataManager.Instance;

defineResources();
director.defineScene(SceneName.PVEScene, async () => sceneOf(scene));
for (const name of [SceneName.MainScene, SceneName.LoginScene])
  director.defineScene(name, async () => ({ needs: [], build: () => [new Node('Canvas')] }));

let phone: Phone;
let level: LevelPlayer;

beforeAll(loadFormulaElements);
beforeEach(() => {
  for (const kind of ['log', 'debug', 'info', 'warn', 'error'] as const)
    vi.spyOn(console, kind).mockImplementation(() => {});
  // The main scene has loaded the tables.
  vi.spyOn(center, 'requestAndLoadTopicNecessary').mockResolvedValue();
  phone = new Phone(backend);
  map.parseTitleData(titleRows());
  // The phone's clock moves the stage's.
  const advance = (seconds: number) => phone.play(seconds);
  level = new LevelPlayer(Object.create(phone.stage, { advance: { value: advance } }) as Stage);
});
afterEach(async () => {
  // The host's login page opens at most once a second.
  await phone.play(2);
  vi.restoreAllMocks();
  vi.useRealTimers();
});
afterAll(async () => {
  await backend.store.close();
  await database.stop();
});

type Stars = Record<number, number>;

const starsOf = (travels: Iterable<[number, { star: number }]>): Stars =>
  Object.fromEntries([...travels].map(([idx, { star }]) => [idx, star]));
const stars = () => starsOf(center.userModel.pveModel!.playerTravelDatas);

/** Of the guest whom the device still knows. */
function guestStars(): Stars {
  const travels: { idx: number; star: number }[] = JSON.parse(
    String(LocalDataManager.Instance.getGuestData().travelDatas ?? '[]'),
  );
  return starsOf(travels.map((travel) => [travel.idx, travel]));
}

const isIn = () => center.isUserLogin() && isSessionComplete();

/** The game starts, as whoever is signed in with the host. */
async function start(mobile?: string): Promise<void> {
  center.init();
  phone.token = mobile ? (await backend.logIn(mobile)).token : '';
  void LoginManager.Instance.requestServerLogin();
  await phone.until(() => isSessionComplete() && center.isUserLogin() === !!mobile, 60);
}

async function logIn(mobile: string): Promise<void> {
  eventCenter.emit(TumiCustomEvent.OpenNativeLoginPage);
  await phone.until(() => phone.isPageOpen);
  await phone.answerPage(mobile);
}

async function pass(...levels: number[]): Promise<void> {
  for (const idx of levels) void phone.pass(idx);
  await phone.until(() => !hasWaitingReports());
}

/** Taps on the level until it begins. */
async function enter(idx: number): Promise<void> {
  while (director.sceneName !== SceneName.PVEScene) {
    void startLevel(map.getTravelByIdx(idx)!, ConstLevelPerLayer);
    await phone.play(0.2);
  }
}

const three = (...levels: number[]): Stars => Object.fromEntries(levels.map((idx) => [idx, 3]));

it.each(Array.from({ length: RUNS }, (_, i) => i + 1))(
  'whoever logs in, and whenever: run %i keeps what the child won for whom it was',
  async (seed) => {
    const random = new Random(seed);
    const mobile = `137${String(seed).padStart(8, '0')}`;
    const kind = random.pick([
      'a new account',
      'an account with levels of its own',
      'an account that was left',
    ]);
    if (kind !== 'a new account') {
      await start(mobile);
      await pass(1, 2);
    }
    if (kind !== 'an account that was left') {
      await start();
      await phone.placeGuest();
      await pass(1, 2, 3);
    }
    await director.loadScene(SceneName.MainScene);
    phone.fate = () => ({ delay: random.next() * random.pick([0, 0.3, 3]) });

    let steps = Math.floor(random.next() * 50);
    const isOnMap = steps < 8 && kind !== 'an account that was left';
    const change = async () => {
      if (kind !== 'an account that was left') return logIn(mobile);
      center.init();
      phone.token = '';
    };
    if (isOnMap) {
      void change();
      await phone.play(random.next());
    }
    // Open to all of them.
    await enter(3);
    while (!PopupManager.Instance.isPopupHas('PVEResultView')) {
      if (steps-- === 0 && !isOnMap) void change();
      await level.goOn();
    }
    if (steps >= 0 && !isOnMap) void change();
    returnToMap();
    await phone.until(() => director.sceneName === SceneName.MainScene);
    if (kind === 'an account that was left') void change().then(() => start(mobile));
    await phone.until(isIn, 60);
    await phone.until(() => !hasWaitingReports(), 60);

    const isGuests = kind === 'an account with levels of its own' && !isOnMap;
    const account = isGuests ? three(1, 2) : three(1, 2, 3);
    expect([kind, stars()]).toEqual([kind, account]);
    await start(mobile);
    const { CurrentLevel } = center.userModel.pveModel!;
    expect([stars(), map.getIsUnlockedByTravelId(CurrentLevel)]).toEqual([account, true]);
    if (kind === 'an account with levels of its own') expect(guestStars()).toEqual(three(1, 2, 3));
  },
);
