/*
 * Plays the ladder's page and popups on a test stage, from the tab to the battle and through
 * grades and seasons. Requests end in a mock that looks up its reply in a map, so a test sets up
 * the backend by filling that map and may change it midway. Time moves only as the stage is
 * advanced, which lets tests count seconds exactly. Managers and the user model are shared
 * singletons, so the setup before each test has to reset them.
 */
import { afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { travelRows } from '#curriculum';
import { Random } from '#curriculum/random';
import { delayFiles } from '#engine/testing/delayFiles';
import { Stage } from '#engine/testing/stage';
import page from '../../../resources/Prefabs/Page/PagePVP.tsx';
import { UIManager } from '../../app/layers/UIManager.ts';
import { PopupManager } from '../../app/popups/PopupManager.ts';
import { ToastManager } from '../../app/popups/ToastManager.ts';
import { AudioController } from '../../app/sound/AudioController.ts';
import { TumiCustomEvent } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { PopupResPath } from '../../data/paths.ts';
import { usePlatform } from '../../data/platform.ts';
import { services } from '../../data/services.ts';
import type { Travel } from '../../data/Travel.ts';
import { setRandomSource } from '../../data/tools/random.ts';
import { PVETopicDataManager } from '../../level/data/PVETopicDataManager.ts';
import { HttpAPI } from '../../net/transport/HttpAPI.ts';
import { NetworkModuleBase } from '../../net/transport/NetworkModuleBase.ts';
import { tumi } from '../../net/tumi.ts';
import { UserCenter } from '../../user/UserCenter.ts';
import { loadBattles } from '../testing/playBattle.ts';
import type { ConfirmTheGradePopup } from './ConfirmTheGradePopup.ts';

let stage: Stage;
let answers: Map<unknown, unknown>;
/**
 * Reads the map at the moment of the call, so a reply set later counts for the next request. An
 * endpoint without an entry gets undefined.
 */
const asked = vi.fn(async (endpoint: unknown, _params: unknown) => answers.get(endpoint));

beforeAll(loadBattles);
beforeEach(() => {
  for (const level of ['log', 'debug', 'info'] as const)
    vi.spyOn(console, level).mockImplementation(() => {});
  vi.spyOn(AudioController.Instance, 'playOneShot').mockResolvedValue();
  vi.spyOn(AudioController.Instance, 'playEffect').mockResolvedValue();
  vi.spyOn(AudioController.Instance, 'playBackgroundMusic').mockResolvedValue();
  // A fixed seed makes the search time, head and name the same on each run.
  const random = new Random('season');
  setRandomSource(() => random.next());
  // The reply counts tickets already used: the page shows 20 less that number, so 3 gives the 17
  // many tests wait for.
  answers = new Map<unknown, unknown>([[HttpAPI.getPvpDailyData, { totalTimes: 3 }]]);
  asked.mockClear();
  // Only sendRequest is replaced; the rest of the network module runs as it is.
  tumi.network = Object.assign(new NetworkModuleBase(), { sendRequest: asked });
  // Closes what an earlier test left open, since the layers outlive a test.
  UIManager.Instance.clearAllLayerView();
  stage = new Stage();
  UserCenter.Instance.init();
});
afterEach(() => {
  // Called without a source, this ends the use of the seeded one.
  setRandomSource();
  vi.restoreAllMocks();
});

const isOpen = (name: string) => PopupManager.Instance.isPopupHas(name);
const text = (name: string) => stage.find(name).getComponent('Label') as unknown as { text: string };
/**
 * Sets the fields directly and emits no login event; a test that needs the event sends it itself.
 */
const logIn = () =>
  Object.assign(UserCenter.Instance.userModel, { _isUserJoined: true, id: 'anna', ucId: 'anna' });

/** Seconds until the test holds. */
async function secondsUntil(test: () => unknown): Promise<number> {
  // Counts frames of 1/60 second, so 90 frames are 1.5 seconds; the result is 0 if the test holds
  // at once. There is no limit of its own here.
  let frames = 0;
  for (; !test(); frames++) await stage.advance(1 / 60);
  return frames / 60;
}

it('leads from the tab to the first cards, and waits only for the search and the meeting', async () => {
  logIn();
  stage.show(page);
  await stage.until(() => text('Last').text === '17');
  await stage.tap('StartPlay');
  // Up to three seconds of search, one for the success, and the kings' greeting.
  expect(await secondsUntil(() => isOpen('PVPBattlePopup'))).toBeLessThan(5.2);
  // Counted anew from the moment the battle opened, not from the tap.
  expect(await secondsUntil(() => stage.find('card_0').activeInHierarchy)).toBeLessThan(0.8);
  expect(isOpen('PVPStartMatchPopup')).toBe(false);
});

it.each([
  ['whose battle is 8 s late has it then', 8, true],
  ['whose battle never comes is back on the page', Number.POSITIVE_INFINITY, false],
])('a child %s', async (_, seconds, comes) => {
  logIn();
  // Only the battle's prefab is late; the page and the search popup load as usual.
  delayFiles((path) => path === PopupResPath.PVPBattlePopup, seconds);
  stage.show(page);
  await stage.until(() => text('Last').text === '17');
  await stage.tap('StartPlay');
  // Without this wait the next one could hold at once, before the search has even opened.
  await stage.until(() => isOpen('PVPStartMatchPopup'));
  // The limit leaves room for the 8 seconds and for the loader to give up on a battle that never
  // comes.
  await stage.until(() => !isOpen('PVPStartMatchPopup'), 30);
  expect(isOpen('PVPBattlePopup')).toBe(comes);
});

it('shows the next day’s tickets and season to whoever finds the page open in the morning', async () => {
  answers.set(HttpAPI.seasonInfo, { data: { currentSeason: 3, seasonCountdown: 1 } });
  answers.set(HttpAPI.getPvpDailyData, { totalTimes: 20 });
  logIn();
  stage.show(page);
  const season = () => ['CountDownBtn/Content', 'Time_0', 'Time_1', 'Last'].map(text);
  await stage.until(() => text('Last').text === '0');
  // One day left fills the two digits as 0 and 1, and 20 used tickets leave 0.
  expect(season().map((label) => label.text)).toEqual(['S3赛季倒计时', '0', '1', '0']);

  // What is asked for without a word gets the data alone.
  answers.set(HttpAPI.seasonInfo, { currentSeason: 4, seasonCountdown: 92 });
  // The new replies must be in place before the events, which make the page ask again.
  answers.set(HttpAPI.getPvpDailyData, { totalTimes: 0 });
  eventCenter.emit('NewDay');
  eventCenter.emit('BackHome', true);
  await stage.until(() => text('Last').text === '20');
  expect(season().map((label) => label.text)).toEqual(['S4赛季倒计时', '9', '2', '20']);
});

it('makes up no season where none can be read', async () => {
  stage.show(page);
  // A guest sees 1 ticket, although the reply of 3 used would give a logged-in child 17.
  await stage.until(() => text('Last').text === '1');
  expect(stage.find('CountDownBtn').active).toBe(false);
  answers.set(HttpAPI.seasonInfo, { currentSeason: 4, seasonCountdown: 92 });
  // Coming back makes the page ask again, so a season that could not be read at first still
  // appears.
  eventCenter.emit('BackHome', false);
  await stage.until(() => stage.find('CountDownBtn').active);
});

it('asks a guest for the grade in which it plays', async () => {
  const level = travelRows().find(({ gradeType, gradeId }) => gradeType === 2 && gradeId === 3)!;
  // The guest's grade is taken from the current travel, so a travel of grade 3 has to give both
  // the label 三年级 and a Grade of 3.
  vi.spyOn(PVETopicDataManager.Instance, 'getCurTravel').mockReturnValue(level as Travel);
  stage.show(page);
  await stage.until(() => text('Grade').text === '三年级');
  expect(UserCenter.Instance.userModel.pvpModel.Grade).toBe(3);
});

it('lets a child play in an app that never answers', async () => {
  usePlatform({ kind: 'web', insideHostApp: true });
  // A promise that never settles: whatever waits for the app without a limit would hang here.
  services.operationNativeValue = () => new Promise(() => {});
  stage.show(page);
  await stage.until(() => isOpen('PVPGradeChoicePopup'));
  // The grade choice is dismissed without a pick, and StartPlay has to work all the same.
  PopupManager.Instance.closeAllPopup();
  await stage.advance(0.5);
  await stage.tap('StartPlay');
  // Put back before the check, so a failing check does not leave the web platform to later tests.
  usePlatform({ kind: 'native', insideHostApp: false });
  expect(isOpen('PVPStartMatchPopup')).toBe(true);
});

it('tells a child without tickets so, and one who taps before they are counted to wait', async () => {
  let count = (_today: unknown) => {};
  // The promise hands out its resolve function at once, so count later delivers the reply at a
  // moment the test chooses.
  answers.set(HttpAPI.getPvpDailyData, new Promise((resolve) => (count = resolve)));
  const toast = vi.spyOn(ToastManager.Instance, 'showWhile').mockResolvedValue();
  logIn();
  stage.show(page);
  await stage.advance(0.5);
  await stage.tap('StartPlay');
  expect(toast).toHaveBeenCalledWith('请稍等', expect.anything());
  // All 20 tickets are used, so the next tap must bring a dialog and no search.
  count({ totalTimes: 20 });
  await stage.until(() => text('Last').text === '0');
  await stage.tap('StartPlay');
  await stage.until(() => isOpen('Dialog'));
  expect(isOpen('PVPStartMatchPopup')).toBe(false);
});

it('switches the grade once a guest has logged in, and only to the one chosen last', async () => {
  for (const grade of [2, 3]) {
    PopupManager.Instance.Popup<ConfirmTheGradePopup>(
      PopupResPath.ConfirmTheGradePopup,
      'ConfirmTheGradePopup',
      (popup) => popup?.chioceGradeinit(grade),
    );
    await stage.until(() => isOpen('ConfirmTheGradePopup'));
    await stage.advance(0.6);
    await stage.tap('RightBtn');
    // Only the round for grade 2 goes on to LeftBtn; the one for grade 3 is left waiting for the
    // login.
    if (grade === 2) await stage.tap('LeftBtn');
    await stage.advance(0.5);
  }
  const switches = () => asked.mock.calls.filter(([endpoint]) => endpoint === HttpAPI.switchPvpGrade);
  // While the child is a guest, neither choice may reach the backend.
  expect(switches()).toEqual([]);
  logIn();
  eventCenter.emit(TumiCustomEvent.OnGetNativeLoginResult, 'WeChatLoginSuccess');
  await stage.advance(0.1);
  eventCenter.emit(TumiCustomEvent.OnLoginProcessComplete);
  // Sent twice on purpose: the second completion must not repeat the switch.
  eventCenter.emit(TumiCustomEvent.OnLoginProcessComplete);
  // The lists must match in length too, so this also proves that grade 2 was never sent.
  expect(switches().map(([, params]) => params)).toMatchObject([{ grade: 3 }]);
  expect(isOpen('ConfirmTheGradePopup')).toBe(false);
});

it('shows the best rank of the last season before the new one begins', async () => {
  Object.assign(UserCenter.Instance.userModel.pvpModel, {
    CurSportsSeason: 3,
    lastSeasonPvpData: { currentSeason: 2, grade: 1, rank: '敏捷铂金', level: 2 },
  });
  PopupManager.Instance.Popup(PopupResPath.PVPParagraphAupgrade, 'PVPParagraphAupgrade');
  await stage.until(() => isOpen('PVPParagraphAupgrade'));
  const shown = () => [text('Content').text, stage.find('Btn_Close').active];
  // One second falls within the 1.5 for which the old rank is held, when the close button is still
  // hidden.
  await stage.advance(1);
  expect(shown()).toEqual(['S2最高段位', false]);
  // Now 2.2 seconds have passed, just beyond the 1.5 of holding and 0.5 of light.
  await stage.advance(1.2);
  expect(shown()).toEqual(['S3起始段位', true]);
  expect(UserCenter.Instance.userModel.pvpModel.lastSeasonPvpData).toBeUndefined();
});

it('tells of the last season only where the child sees it', async () => {
  answers.set(HttpAPI.seasonInfo, { data: { currentSeason: 2, seasonCountdown: 1 } });
  logIn();
  stage.show(page);
  await stage.until(() => text('Last').text === '17');
  // Makes the page believe that a popup covers it, as after a battle.
  const covers = vi.spyOn(PopupManager.Instance, 'hasPopup').mockReturnValue(true);
  // The answer to a battle's report.
  const { pvpModel } = UserCenter.Instance.userModel;
  const last = { currentSeason: 2, grade: 1, rank: '敏捷铂金', level: 2 };
  pvpModel.syncPVPData({ grade: 1, currentSeason: 3, rank: '新秀青铜', lastSeasonPvpData: last } as never);
  // The second reply carries no past season and must not wipe out the one still waiting to be
  // shown.
  pvpModel.syncPVPData({ grade: 1, currentSeason: 3, rank: '新秀青铜' } as never);
  await stage.advance(0.5);
  expect(isOpen('PVPParagraphAupgrade')).toBe(false);
  covers.mockReturnValue(false);
  answers.set(HttpAPI.seasonInfo, { currentSeason: 3, seasonCountdown: 92 });
  // With nothing in the way any more, a closing view is the page's cue to tell of the past season.
  eventCenter.emit('OnViewClose');
  await stage.until(() => isOpen('PVPParagraphAupgrade'));
  // The path is needed because the page has a Content of its own, under CountDownBtn.
  await stage.until(() => text('Root/Content').text === 'S3起始段位');
});

it('lists past seasons by year', async () => {
  const season = (currentSeason: number, year: number) => ({
    currentSeason,
    startTime: `${year}-03-01 00:00:00`,
    endTime: `${year}-04-01 00:00:00`,
    grade: 1,
    seasonBestRank: '聪慧黄金',
    seasonBestLevel: 2,
  });
  answers.set(HttpAPI.getHistoryPvpData, [season(3, 2027), season(2, 2027), season(1, 2026)]);
  logIn();
  PopupManager.Instance.Popup(PopupResPath.PVPHistorySeasonInfo, 'PageHistorySeasonList');
  await stage.until(() => isOpen('PageHistorySeasonList'));
  await stage.advance(0.5);
  const rows = stage.canvas.parent!.getComponentsInChildren('SeasonListItem') as unknown as {
    splitTitleNode: { active: boolean };
    splitTitleLabel: { text: string };
    time: { text: string };
  }[];
  // A row without a heading yields false, whatever its hidden label says. The second row shares
  // 2027 with the first, so only the first and third show a year.
  expect(rows.map((row) => [row.splitTitleNode.active && row.splitTitleLabel.text, row.time.text])).toEqual([
    ['2027年', '赛季时间：2027/03-2027/04'],
    [false, '赛季时间：2027/03-2027/04'],
    ['2026年', '赛季时间：2026/03-2026/04'],
  ]);
});
