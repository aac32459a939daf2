import { afterAll, afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { Random } from '#curriculum/random';
import { definePrefabs, director, wait } from '#engine';
import { storage } from '#engine/storage';
import { Backend, freshDatabase } from '../../../../server/testing/backend.ts';
import loginScene from '../../../Scene/LoginScene.tsx';
import mainScene from '../../../Scene/NewMainScene.tsx';
import { sceneOf } from '../../../Scene/sceneOf.ts';
import { PopupManager } from '../../app/popups/PopupManager.ts';
import { ToastManager } from '../../app/popups/ToastManager.ts';
import { TumiCustomEvent } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { SceneName } from '../../data/paths.ts';
import { usePlatform } from '../../data/platform.ts';
import { LocalDataManager } from '../../data/storage/LocalDataManager.ts';
import { PLAYERPVEDATA } from '../../data/storageKeys.ts';
import { skipGuides } from '../../data/testing/silence.ts';
import { PVETopicDataManager } from '../../level/data/PVETopicDataManager.ts';
import { hasWaitingReports } from '../../net/api/Reports.ts';
import type { Endpoint } from '../../net/transport/HttpAPI.ts';
import { type Envelope, endedLogins, SUCCESS } from '../../net/transport/NetworkModuleBase.ts';
import { tumi } from '../../net/tumi.ts';
import { HostWebBridge } from '../../net/webview/HostWebBridge.ts';
import { ONE_DAY_MS } from '../progress/FlameModel.ts';
import { dueBoxes } from '../progress/treasureBoxes.ts';
import { isSessionComplete } from '../session/session.ts';
import { Phone, type Signal } from '../testing/phone.ts';
import { UserCenter } from '../UserCenter.ts';
import { LoginManager } from './LoginManager.ts';
import { LoginModule } from './LoginModule.ts';

const popups = vi.hoisted(() => ({ triesAgain: (): boolean => true }));
vi.mock('../../net/transport/networkCapture.ts', async (original) => ({
  ...(await original<object>()),
  networkCapture: (_text: string, retry: () => void, back?: () => void) =>
    popups.triesAgain() || !back ? retry() : back(),
  wantsToTryAgain: async (canRefuse = true) => popups.triesAgain() || !canRefuse,
}));

const database = (await freshDatabase('SQLite'))!;
const backend = await Backend.open(database.url);
const center = UserCenter.Instance;
definePrefabs({}, './');
director.defineScene(SceneName.LoginScene, async () => sceneOf(loginScene));
director.defineScene(SceneName.MainScene, async () => sceneOf(mainScene));
// The frames of a test don't wait for code that is still being loaded.
await Promise.all([SceneName.LoginScene, SceneName.MainScene].map((name) => director.preloadScene(name)));

let numbers = 0;
const newNumber = () => `139${String(numbers++).padStart(8, '0')}`;
const openPage = () => eventCenter.emit(TumiCustomEvent.OpenNativeLoginPage);
const travels = () => [...(center.userModel.pveModel?.playerTravelDatas.keys() ?? [])].sort((a, b) => a - b);

let phone: Phone;

beforeEach(async () => {
  for (const level of ['log', 'debug', 'info', 'warn', 'error'] as const)
    vi.spyOn(console, level).mockImplementation(() => {});
  skipGuides();
  phone = new Phone(backend);
});
afterEach(async () => {
  // What still runs ends now, not in the next test.
  await phone.play(2);
  vi.runOnlyPendingTimers();
  vi.restoreAllMocks();
  vi.useRealTimers();
});
afterAll(async () => {
  await backend.store.close();
  await database.stop();
});

async function start() {
  await director.loadScene(SceneName.LoginScene);
  await phone.until(() => director.sceneName === SceneName.MainScene);
}

/** The game is closed and started again: only what the device and the host keep is left. */
async function restart() {
  closeGame();
  await start();
}

function closeGame() {
  center.init();
  center.isFirstLogin = true;
}

async function logIn(mobile: string, signal?: Signal) {
  openPage();
  await phone.until(() => phone.isPageOpen);
  await phone.answerPage(mobile, signal);
  return phone.until(() => center.isUserLogin() && isSessionComplete());
}

/** The app around the game has logged somebody in. */
function playInWebView(authToken: string) {
  const reply = { status: 200, msg: '', data: { authToken } };
  vi.spyOn(HostWebBridge.Instance, 'nativeLogin').mockResolvedValue(reply);
  tumi.network.sendRequest = async <T>({ api, method }: Endpoint, params?: object, isInner = true) => {
    const answer = (await phone.send(api, method, params)) as Envelope;
    if (answer.code !== SUCCESS) throw endedLogins.get(answer.status) ?? answer.code;
    return (isInner ? answer.data : answer) as T;
  };
  usePlatform({ kind: 'web' });
}

const guest = () => JSON.parse(storage.getItem('User_Guest') ?? '{}');

/** Travel indexes that the device keeps for a guest. */
function guestLevels(): number[] {
  return JSON.parse(guest().travelDatas ?? '[]').map(({ idx }: { idx: number }) => idx);
}

describe('a login', () => {
  it.each(['reply', 'event', 'both'] as const)('joins once, whether the host tells by %s', async (signal) => {
    await start();
    const outcomes: unknown[] = [];
    eventCenter.on(TumiCustomEvent.OnGetNativeLoginResult, (result: string) => outcomes.push(result), phone);
    openPage();
    // The host takes one call a frame, so each of them costs the child time.
    expect(await logIn(newNumber(), signal)).toBeLessThan(0.4);
    await phone.play(1);
    eventCenter.targetOff(phone);
    const joins = phone.requests.filter((path) => path.endsWith('/join'));
    expect([joins.length, outcomes]).toEqual([1, ['WeChatLoginSuccess']]);
  });

  it('is shown while it takes its time, and meanwhile no page opens again', async () => {
    await start();
    const toast = vi.spyOn(ToastManager.Instance, 'showWhile');
    phone.fate = () => ({ delay: 1 });
    openPage();
    await phone.until(() => phone.isPageOpen);
    await phone.answerPage(newNumber());
    openPage();
    await phone.until(() => center.isUserLogin() && isSessionComplete());
    expect([toast.mock.lastCall?.[0], phone.isPageOpen]).toEqual(['正在登录', false]);
    await phone.play(0.5);
    expect(toast.mock.lastCall![1]()).toBe(false);
  });

  it('whose page doesn’t open leads on all the same: after a logout as a guest, or once it is there', async () => {
    await start();
    const outcomes: unknown[] = [];
    eventCenter.on(TumiCustomEvent.OnGetNativeLoginResult, (result: string) => outcomes.push(result), phone);
    phone.hasPage = false;
    openPage();
    await phone.until(() => outcomes.length);
    let questions = 0;
    popups.triesAgain = () => ++questions < 3;
    const leave = () => {
      UserCenter.Logout(false);
      return phone.until(() => director.sceneName === SceneName.LoginScene);
    };
    await leave();
    await phone.until(() => director.sceneName === SceneName.MainScene);
    expect([questions, outcomes, isSessionComplete()]).toEqual([3, ['Cancel', 'Cancel'], true]);
    popups.triesAgain = () => {
      phone.hasPage = true;
      return true;
    };
    phone.hasPage = false;
    await leave();
    expect(await logIn(newNumber())).toBeLessThan(3);
    eventCenter.targetOff(phone);
  });

  it('leads to no empty map: the child is asked until there is one', async () => {
    const init = vi.spyOn(PVETopicDataManager.Instance, 'init').mockResolvedValue(false);
    let questions = 0;
    popups.triesAgain = () => {
      if (++questions === 3) init.mockRestore();
      return false;
    };
    await start();
    expect([questions, center.lacksProgress]).toEqual([3, false]);
  });

  it('that came another way leaves the page nothing to say', async () => {
    await start();
    openPage();
    await phone.until(() => phone.isPageOpen);
    phone.token = (await backend.logIn(newNumber())).token;
    void LoginModule.MarketLoginSuccess();
    await phone.until(() => center.isUserLogin());
    const outcomes = vi.fn();
    eventCenter.once(TumiCustomEvent.OnGetNativeLoginResult, outcomes, phone);
    await phone.answerPage('guest');
    eventCenter.targetOff(phone);
    expect([outcomes.mock.calls, center.isUserLogin()]).toEqual([[], true]);
  });

  it.each([
    ['token', undefined],
    ['account', {}],
    ['refusal', { end: 'refused' }],
  ] as const)('hears nothing of a late %s for the one before it', async (_, end) => {
    await start();
    const [first, second] = [await backend.logIn(newNumber()), await backend.logIn(newNumber())];
    const { ucId } = await second.get('POST /api/varko/user/v1/join');
    phone.token = first.token;
    if (end) phone.fate = (path) => (path.endsWith('/join') ? { delay: 1, ...end } : {});
    else
      vi.spyOn(LoginManager.Instance, 'getUserLoginInfo').mockImplementationOnce(async () => {
        await wait(1);
        return { userToken: first.token, loginType: '' };
      });
    void LoginManager.Instance.requestServerLogin();
    await phone.play(0.5);
    phone.fate = () => ({});
    phone.token = second.token;
    void LoginModule.MarketLoginSuccess();
    await phone.play(2);
    expect(center.userModel).toMatchObject({ ucId, userToken: second.token, _isUserJoined: true });
    expect(phone.isPageOpen).toBe(false);
  });

  it('brings a guest’s progress into a new account, and tries again until the backend has it', async () => {
    await start();
    await phone.placeGuest();
    await phone.pass(1);
    await phone.pass(2);
    phone.fate = (path) => (path.endsWith('/sync/data') ? { end: 'refused' } : {});
    const mobile = newNumber();
    await logIn(mobile);
    expect([travels(), center.userModel.hasRatingDataV2]).toEqual([[1, 2], true]);
    expect(storage.getItem('User_Guest')).toContain('travelDatas');

    await restart();
    expect([travels(), center.userModel.hasRatingDataV2]).toEqual([[1, 2], true]);
    phone.fate = () => ({});
    await restart();
    expect(storage.getItem('User_Guest')).toBeNull();
    expect(travels()).toEqual([1, 2]);
    expect((await phone.accountOf(mobile)).levels).toEqual([1, 2]);
  });

  it('brings it to nobody else who logs in while it is about to leave', async () => {
    await start();
    await phone.placeGuest();
    await phone.pass(1);
    void center.reportFlameRecord();
    // The backend's clock, which it goes by.
    phone.fate = (path) => (path.endsWith('/current_time') ? { delay: 3 } : {});
    const [mobile, other] = [newNumber(), newNumber()];
    openPage();
    await phone.until(() => phone.isPageOpen);
    await phone.answerPage(mobile);
    await phone.until(() => phone.requests.at(-1)?.endsWith('/current_time'));
    phone.token = (await backend.logIn(other)).token;
    void LoginModule.MarketLoginSuccess();
    await phone.play(5);
    expect(center.isUserLogin()).toBe(true);
    expect((await phone.accountOf(other)).levels).toEqual([]);
    phone.token = (await backend.logIn(mobile)).token;
    await restart();
    expect((await phone.accountOf(mobile)).levels).toEqual([1]);
  });

  it('brings there what a guest played who was never placed, and places nobody', async () => {
    await start();
    await phone.pass(1);
    const mobile = newNumber();
    await logIn(mobile);
    await restart();
    expect([travels(), center.userModel.hasRatingDataV2]).toEqual([[1], false]);
    expect((await phone.accountOf(mobile)).levels).toEqual([1]);
  });

  it.each([
    ['a device', 'Asia/Shanghai', 0],
    ['a device abroad', 'America/New_York', 0],
    ['a device abroad whose clock is days behind', 'America/New_York', -2],
  ])('brings its days of practice there whole from %s, and shows them so', async (_, zone, ahead) => {
    vi.stubEnv('TZ', zone);
    vi.setSystemTime(new Date(2027, 2, 3, 8));
    phone.ahead = ahead * ONE_DAY_MS;
    await start();
    const days = [4, 3, 2, 1].map((day) => ({ flag: true, time: Date.now() - day * ONE_DAY_MS }));
    LocalDataManager.Instance.setObjectValue(PLAYERPVEDATA.FlameRecords, days);
    await restart();
    await phone.placeGuest();
    await logIn(newNumber());
    await restart();
    const streak = center.userModel.flameModel;
    expect([streak.getValidDays(), streak.hasTodayRecord()]).toEqual([4, false]);
    void center.reportFlameRecord();
    await phone.play(1);
    expect([streak.getValidDays(), streak.hasTodayRecord()]).toEqual([5, true]);
    vi.unstubAllEnvs();
  });

  it('brings it there too when the first answers get lost and the game is closed and opened again', async () => {
    await start();
    await phone.placeGuest();
    await phone.pass(1);
    center.userModel.Gold = 5;
    popups.triesAgain = () => false;
    phone.fate = (path) => (path.endsWith('/join') ? { end: 'lost' } : {});
    const mobile = newNumber();
    const playOn = async () => {
      // Once the join is given up, the page opens again.
      await phone.until(() => phone.isPageOpen);
      await phone.answerPage('guest');
      await phone.until(isSessionComplete);
    };
    openPage();
    await phone.until(() => phone.isPageOpen);
    await phone.answerPage(mobile);
    await playOn();
    await phone.pass(2);
    closeGame();
    await director.loadScene(SceneName.LoginScene);
    await playOn();
    phone.fate = () => ({});
    await restart();
    expect([travels(), center.userModel.Gold, center.isUserLogin()]).toEqual([[1, 2], 5, true]);
    expect((await phone.accountOf(mobile)).levels).toEqual([1, 2]);
  });

  it('has ended on a phone that comes back after the child has played elsewhere, before anything is tapped', async () => {
    const mobile = newNumber();
    await start();
    await logIn(mobile);
    const tablet = await backend.logIn(mobile);
    await tablet.get('POST /api/varko/user/v2/reportPveData', {
      ...{ gradeType: 1, travelId: 1111, star: 3 },
      ...{ correctQuestionNumber: 5, incorrectQuestionNumber: 0, timeCost: 20 },
    });
    vi.setSystemTime(Date.now() + 3_600_000);
    director.events.emit('show');
    await phone.until(() => phone.isPageOpen, 5);
    await phone.answerPage(mobile);
    await phone.until(() => center.isUserLogin() && isSessionComplete());
    expect(travels()).toEqual([1]);
  });

  it('that still lasts brings what has changed, without a word about a network that is lost', async () => {
    const mobile = newNumber();
    const asked = vi.spyOn(popups, 'triesAgain');
    await start();
    await logIn(mobile);
    void phone.pass(1);
    void center.savePlayerPVEPracticeData(2, 2, 1, 3, 20);
    await phone.play(2);
    const redrawn = vi.fn();
    eventCenter.on(TumiCustomEvent.UpdateLevelUnlockInfo, redrawn, phone);
    const comeBack = async () => {
      vi.setSystemTime(Date.now() + 3_600_000);
      director.events.emit('show');
      await phone.play(3);
    };
    // Another page with the same login.
    const { ucId, userToken } = center.userModel;
    await backend.store.write((database) =>
      database.updateTable('account').set({ gold: 70 }).where('id', '=', ucId).execute(),
    );
    phone.fate = () => ({ end: 'unreachable' });
    await comeBack();
    expect([center.userModel.Gold, asked.mock.calls.length]).toEqual([0, 0]);
    phone.fate = () => ({});
    await comeBack();
    expect([center.userModel.Gold, center.userModel.userToken === userToken]).toEqual([70, true]);
    expect(redrawn).not.toHaveBeenCalled();
    const report = { gradeType: 1, travelId: 1112, star: 3, timeCost: 20 };
    const answers = { correctQuestionNumber: 5, incorrectQuestionNumber: 0 };
    const caller = { token: userToken };
    await backend.ask('POST /api/varko/user/v2/reportPveData', { ...report, ...answers }, caller);
    // The child opens something before the answers come.
    const popup = vi.spyOn(PopupManager.Instance, 'hasPopup');
    phone.fate = () => {
      popup.mockReturnValue(true);
      return {};
    };
    await comeBack();
    expect([redrawn.mock.calls.length, travels()]).toEqual([0, [1, 2]]);
    popup.mockReturnValue(false);
    await phone.play(2);
    eventCenter.targetOff(phone);
    expect(redrawn).toHaveBeenCalledTimes(1);
  });

  it('tells the backend of treasure boxes that an older game kept on the device alone', async () => {
    const mobile = newNumber();
    await start();
    await logIn(mobile);
    const { ucId } = center.userModel;
    for (const idx of [1, 2, 3, 4]) void phone.pass(idx);
    await phone.until(() => !hasWaitingReports());
    const user = JSON.parse(storage.getItem(`User_${ucId}`)!);
    storage.setItem(
      `User_${ucId}`,
      JSON.stringify({ ...user, dueTreasureBoxes: ['1_1114'], areTreasureBoxesTold: undefined }),
    );
    await backend.store.write((database) =>
      database.deleteFrom('document').where('accountId', '=', ucId).where('name', '=', 'boxes').execute(),
    );
    await restart();
    await phone.play(1);
    storage.clear();
    await restart();
    await phone.play(1);
    expect([dueBoxes(), center.userModel.Gold]).toEqual([['1_1114'], 0]);
  });

  it('brings a guest’s progress into the new account also when the host has asked for a login', async () => {
    await start();
    await phone.placeGuest();
    await phone.pass(1);
    UserCenter.Logout(false);
    await phone.until(() => phone.isPageOpen);
    await phone.answerPage(newNumber());
    await phone.until(() => center.isUserLogin() && isSessionComplete());
    expect(travels()).toEqual([1]);
  });

  it('leaves it alone when a parent logs in to another’s account first, and that is removed and made anew', async () => {
    const others = newNumber();
    await (await backend.logIn(others)).get('GET /api/varko/user/v1/getUserTag');
    await start();
    await phone.placeGuest();
    await phone.pass(1);
    await logIn(others);
    await backend.store.write((database) =>
      database.deleteFrom('account').where('mobile', '=', others).execute(),
    );
    UserCenter.Logout(false);
    await phone.until(() => phone.isPageOpen);
    await phone.answerPage(others);
    await phone.until(() => center.isUserLogin() && isSessionComplete());
    expect([travels(), guestLevels()]).toEqual([[], [1]]);
  });

  it('brings it there on the web too, where the app around the game logs in and says nothing', async () => {
    await start();
    await phone.placeGuest();
    await phone.pass(1);
    closeGame();
    playInWebView((await backend.logIn(newNumber())).token);
    void LoginManager.Instance.requestServerLogin();
    await phone.until(() => center.isUserLogin() && isSessionComplete());
    usePlatform({ kind: 'native' });
    expect(travels()).toEqual([1]);
  });

  it.each([
    [
      'a child whose login gets lost joins when somebody wants to try again',
      { end: 'refused' },
      true,
      [true, 1],
    ],
    ['it goes on as a guest when nobody does', { end: 'refused' }, false, [false, 1]],
    ['nobody is asked about a login that has ended', {}, true, [false, 0]],
  ] as const)('in a web view: %s', async (_, fate, triesAgain, expected) => {
    const { token } = await backend.logIn(newNumber());
    if (!('end' in fate)) await backend.ask('POST /api/user-center/logout', {}, { token });
    playInWebView(token);
    phone.fate = () => fate;
    let questions = 0;
    popups.triesAgain = () => {
      questions++;
      phone.fate = () => ({});
      return triesAgain;
    };
    void LoginManager.Instance.requestServerLogin();
    await phone.until(isSessionComplete);
    usePlatform({ kind: 'native' });
    popups.triesAgain = () => true;
    expect([center.isUserLogin(), questions]).toEqual(expected);
  });

  it('leaves a guest’s progress alone when another’s account is removed and made anew', async () => {
    const mobile = newNumber();
    await start();
    await phone.placeGuest();
    await logIn(mobile);
    UserCenter.Logout(false);
    await phone.until(() => phone.isPageOpen);
    await phone.answerPage('guest');
    await phone.until(isSessionComplete);
    await phone.placeGuest();
    await phone.pass(1);
    openPage();
    await phone.until(() => phone.isPageOpen);
    await phone.answerPage('back');
    await backend.store.write((database) =>
      database.deleteFrom('account').where('mobile', '=', mobile).execute(),
    );
    phone.token = (await backend.logIn(mobile)).token;
    await restart();
    expect([center.isUserLogin(), travels(), guestLevels()]).toEqual([true, [], [1]]);
  });

  it('shows an account its own gold and place only, and asks for it again when it couldn’t be read', async () => {
    const mobile = newNumber();
    const account = await backend.logIn(mobile);
    await account.get('GET /api/varko/user/v1/getUserTag');
    await account.get('POST /api/varko/user/v1/report/gold', { gold: 7 });
    await start();
    await phone.placeGuest();
    center.userModel.Gold = 120;
    phone.fate = (path) => (path.endsWith('/get/gold') ? { end: 'refused' } : {});
    await logIn(mobile);
    await phone.play(0.5);
    expect([center.userModel.Gold, guest().gold, center.userModel.hasRatingDataV2]).toEqual([
      0,
      '120',
      false,
    ]);
    phone.fate = () => ({});
    await director.loadScene(SceneName.MainScene);
    await phone.until(() => center.userModel.Gold === 7);
  });
});

/** Levels by who passed them; no level is passed twice. */
class Passed {
  private readonly levels = new Map<string, number[]>();

  add(child: string, idx: number) {
    this.levels.set(child, [...this.by(child), idx]);
  }

  by(child: string) {
    return this.levels.get(child) ?? [];
  }
}

describe('twenty children who log in and out as they like', () => {
  const games = Array.from({ length: 20 }, (_, i) => i + 1);
  const signals = ['reply', 'event', 'both'] as const;

  it.each(games)('leave one session, the right data and all that they reached: %i', async (seed) => {
    const chance = new Random(seed);
    const mobiles = [newNumber(), newNumber()];
    popups.triesAgain = () => chance.next() < 0.7;
    phone.fate = () => ({
      delay: chance.next() * 0.4,
      end: chance.pick([...Array(17), 'lost', 'lost', 'refused']),
    });
    const passed = new Passed();
    let level = 1;
    const playLevel = async () => {
      if (!isSessionComplete() || director.sceneName !== SceneName.MainScene) return;
      if (!center.isUserLogin()) await phone.placeGuest();
      const child = center.userModel.ucId;
      const idx = level++;
      passed.add(child, idx);
      await phone.pass(idx);
    };
    const answerPage = (...choices: string[]) =>
      phone.isPageOpen && phone.answerPage(chance.pick(choices), chance.pick(signals));
    const steps: (() => unknown)[] = [
      playLevel,
      playLevel,
      playLevel,
      openPage,
      openPage,
      () => answerPage(...mobiles, 'guest', 'back'),
      () => answerPage(...mobiles),
      () => answerPage(...mobiles),
      () => UserCenter.Logout(chance.next() < 0.5),
      () => phone.endLogin(chance.pick(['expired', 'displaced'])),
      () => phone.token && !phone.isPageOpen && LoginModule.MarketLoginSuccess(),
    ];
    await director.loadScene(SceneName.LoginScene);
    for (let i = 0; i < 30; i++) {
      await phone.play(chance.next() * 0.8);
      void chance.pick(steps)();
    }

    popups.triesAgain = () => true;
    phone.fate = () => ({});
    const isSettled = () => isSessionComplete() && director.sceneName === SceneName.MainScene;
    await phone.play(3);
    // The next request tells the game of a login that has ended.
    void center.requestUserLevelInfo();
    await phone.play(1);
    if (phone.isPageOpen) await phone.answerPage('back');
    await phone.until(isSettled);

    const { ucId, userToken } = center.userModel;
    const byGuests = passed.by('');
    const isLoggedIn = center.isUserLogin();
    expect([isLoggedIn, isLoggedIn && userToken]).toEqual([ucId !== '', isLoggedIn && phone.token]);
    expect([...passed.by(ucId), ...byGuests]).toEqual(expect.arrayContaining(travels()));

    const kept = [...travels(), ...guestLevels()];
    for (const mobile of mobiles) {
      const account = await phone.accountOf(mobile);
      kept.push(...account.levels);
      const reached = [...account.levels, ...phone.unsentLevels(account.ucId)];
      expect(reached).toEqual(expect.arrayContaining(passed.by(account.ucId)));
      expect([...passed.by(account.ucId), ...byGuests]).toEqual(expect.arrayContaining(account.levels));
    }
    expect(kept).toEqual(expect.arrayContaining(byGuests));
  });
});
