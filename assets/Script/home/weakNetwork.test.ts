import { afterAll, afterEach, beforeEach, expect, it, vi } from 'vitest';
import { Random } from '#curriculum/random';
import { Button, director, type Node } from '#engine';
import { Backend, freshDatabase } from '../../../server/testing/backend.ts';
import '../../parts.ts';
import { defineResources } from '../../resources/index.ts';
import { defineScenes } from '../../Scene/index.ts';
import { PopupManager } from '../app/popups/PopupManager.ts';
import { ToastManager } from '../app/popups/ToastManager.ts';
import { SceneManager } from '../app/scenes/SceneManager.ts';
import { SceneName } from '../data/paths.ts';
import { setRandomSource } from '../data/tools/random.ts';
import { hasWaitingReports } from '../net/api/Reports.ts';
import { isNetworkAsked } from '../net/transport/networkCapture.ts';
import { LoginManager } from '../user/login/LoginManager.ts';
import { goldInPurse } from '../user/progress/treasureBoxes.ts';
import { isSessionComplete } from '../user/session/session.ts';
import { type Fate, Phone } from '../user/testing/phone.ts';
import { UserCenter } from '../user/UserCenter.ts';
import { homePage } from './map/homePage.ts';

const TAPS = 60;
/** What a child taps to get back. */
const WAY_BACK = /close|back|return|cancel|negative|exit|home|quit|leave|Retry|know|sure|ok\b|getreward/i;
/** These leave the game, or another test's account. */
const NOT_HERE = /debug|logout|signout|revoke|destroy|UserCenter|Setting/i;

const database = (await freshDatabase('SQLite'))!;
const backend = await Backend.open(database.url);
const center = UserCenter.Instance;
defineResources();
defineScenes();

let phone: Phone;
let mobile: string;

beforeEach(() => {
  for (const level of ['log', 'debug', 'info', 'warn', 'error'] as const)
    vi.spyOn(console, level).mockImplementation(() => {});
  phone = new Phone(backend);
});
afterEach(async () => {
  setRandomSource();
  phone.fate = () => ({});
  vi.runOnlyPendingTimers();
  await phone.play(2);
  // The next child would wait for a question that nobody has answered, or for a scene that never comes.
  for (; isNetworkAsked() || SceneManager.Instance.isLoadingScene(); await phone.play(1))
    await tap(buttons().find(({ name }) => /Retry/.test(name)));
  vi.restoreAllMocks();
  vi.useRealTimers();
});
afterAll(async () => {
  await backend.store.close();
  await database.stop();
});

const buttons = () =>
  [...director.world.walk()].filter(
    (node) =>
      node.activeInHierarchy &&
      node.getComponent(Button)?.interactable &&
      !NOT_HERE.test(node.name) &&
      isOnScreen(node),
  );

function isOnScreen(node: Node): boolean {
  const { x, y, width, height } = node.boxInWorld;
  const [midX, midY] = [x + width / 2, y + height / 2];
  return midX > 0 && midX < director.width && midY > 0 && midY < director.height;
}

/** The host's login page lies over the game as long as it is open. */
async function tap(node: Node | undefined): Promise<void> {
  if (phone.isPageOpen) await phone.answerPage(mobile);
  else if (node?.isValid) await phone.stage.tap(node);
}

const isHome = () =>
  director.sceneName === SceneName.MainScene &&
  !!homePage()?.node.activeInHierarchy &&
  !PopupManager.Instance.hasPopup();

/** The child looks for the way back, and now and then taps something else. */
async function goHome(random: Random): Promise<void> {
  for (let taps = 0; !isHome(); taps++) {
    if (taps > 200)
      throw new Error(`no way back from ${director.sceneName}: ${buttons().map(({ name }) => name)}`);
    const all = buttons();
    const ways = all.filter(({ name }) => WAY_BACK.test(name));
    await tap(ways.length && random.next() < 0.8 ? ways.at(-1) : random.pick([...all, undefined]));
    await phone.play(1);
  }
}

it.each(Array.from({ length: 20 }, (_, child) => child))(
  'whatever gets lost, the game goes on, and ends up with what the account has: child %i',
  async (seed) => {
    const random = new Random(`weak ${seed}`);
    setRandomSource(() => random.next());
    mobile = `1370000${String(1000 + seed)}`;
    const account = await backend.logIn(mobile);
    await account.get('POST /api/varko/user/v1/join');
    await account.get('POST /api/varko/user/v4/saveOrUpdateRatingData', {
      gradeType: 2,
      gradeId: 2,
      travelId: 20,
    });
    phone.token = account.token;

    const isLate = () => ({ delay: random.next() * 6 });
    const weak = (): Fate =>
      random.pick([
        {},
        {},
        isLate(),
        { end: 'lost' },
        { end: 'refused' },
        { end: 'unreachable' },
        { end: 'silent' },
      ]);
    phone.fate = weak;
    void director.loadScene(SceneName.LoginScene);
    for (let taps = 0; taps < TAPS; taps++) {
      await tap(random.pick([...buttons(), undefined]));
      await phone.play(random.pick([0.1, 0.5, 2]));
    }

    phone.fate = () => ({});
    director.events.emit('online');
    await goHome(random);
    await phone.until(() => isSessionComplete() && !hasWaitingReports(), 90);
    await phone.until(() => !ToastManager.Instance.isShown(), 20);
    await goHome(random);
    // What couldn't be read when the child came is read at its next tap on a level.
    if (center.lacksProgress) {
      // Others may lie below the tabs.
      const isInMiddle = ({ boxInWorld: { y } }: Node) =>
        y > 0.3 * director.height && y < 0.7 * director.height;
      await tap(buttons().find((node) => node.name === 'PageHomeNewLevelButton' && isInMiddle(node)));
      await phone.until(() => !center.lacksProgress, 20);
    }
    expect(center.isUserLogin()).toBe(true);
    const gold = await (await backend.logIn(mobile)).get('GET /api/varko/user/v1/get/gold');
    expect(center.userModel.Gold).toBe(goldInPurse(gold));
  },
);

it('at home nobody is asked about a missing network before they want something', async () => {
  phone.token = (await backend.logIn('13700002000')).token;
  phone.fate = (path) => (path.endsWith('/join') ? {} : { end: 'refused' });
  void LoginManager.Instance.requestServerLogin();
  await phone.until(isSessionComplete);
  void center.bindNewUserData();
  await phone.play(1);
  const question = vi.spyOn(PopupManager.Instance, 'openNetworkPopup');
  phone.fate = () => ({ end: 'unreachable' });
  void director.loadScene(SceneName.MainScene);
  await phone.until(isHome);
  for (const notice of ['online', 'show']) {
    director.events.emit(notice);
    await phone.play(40);
  }
  expect([question.mock.calls.length, center.lacksProgress]).toEqual([0, true]);
  void center.loadMissing();
  await phone.until(isNetworkAsked);
});

it.each([
  ['a new account begins there', '13700003000', undefined, SceneName.PVEScene, 3411],
  ['one with a place of its own goes on there', '13700003001', 20, SceneName.MainScene, 20],
])(
  'where a child has chosen its start before its login is through, %s',
  async (_, number, own, scene, start) => {
    const account = await backend.logIn(number);
    const placement = { gradeType: 2, gradeId: 2, travelId: own };
    if (own) await account.get('POST /api/varko/user/v4/saveOrUpdateRatingData', placement);
    phone.token = '';
    void director.loadScene(SceneName.LoginScene);
    const tapOn = async (name: string) => {
      const find = () => buttons().findLast((node) => node.name === name);
      await phone.until(find, 30);
      await phone.play(1);
      await phone.stage.tap(find()!);
    };
    await tapOn('ButtonLogin');
    await phone.until(() => phone.isPageOpen);
    phone.fate = (path) => (path.endsWith('/join') ? {} : { delay: 14 });
    await phone.answerPage(number);
    for (const name of ['ButtonStart', 'RatingGradeItemNew', 'ButtonOK', 'ButtonSkip', 'ButtonOK'])
      await tapOn(name);
    expect(isSessionComplete()).toBe(false);
    await phone.until(() => director.sceneName === scene, 90);
    expect(center.userModel.curRatingStartLevel).toBe(start);
  },
);
