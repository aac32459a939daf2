import { afterAll, afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { travelRows } from '#curriculum';
import { assets, director, Node } from '#engine';
import { storage } from '#engine/storage';
import { Backend, freshDatabase } from '../../../../server/testing/backend.ts';
import { UIIndex } from '../../app/layers/UIIndex.ts';
import { UIManager } from '../../app/layers/UIManager.ts';
import { beginGame } from '../../app/playing.ts';
import { PopupBaseView } from '../../app/popups/PopupBaseView.ts';
import { PopupManager } from '../../app/popups/PopupManager.ts';
import { SceneManager } from '../../app/scenes/SceneManager.ts';
import { AudioController } from '../../app/sound/AudioController.ts';
import { PopupResPath } from '../../data/paths.ts';
import { travelTable } from '../../data/TravelTable.ts';
import { reportGuideStage } from '../../net/api/learning.ts';
import { LoginManager } from '../../user/login/LoginManager.ts';
import { dueBoxes, openBox } from '../../user/progress/treasureBoxes.ts';
import { isSessionComplete } from '../../user/session/session.ts';
import { loadPopups } from '../../user/settings/testing/parent.ts';
import { Phone } from '../../user/testing/phone.ts';
import { UserCenter } from '../../user/UserCenter.ts';
import type { AchievementBadgeGetPopup } from './AchievementBadgeGetPopup.ts';
import { AchievementDataManager } from './AchievementDataManager.ts';

const askToTryAgain = vi.hoisted(() => vi.fn());

// Nobody tries again: the game is closed instead.
vi.mock('../../net/transport/networkCapture.ts', async (original) => ({
  ...(await original<object>()),
  networkCapture: askToTryAgain.mockImplementation((_text: string, _retry: () => void, back?: () => void) =>
    back?.(),
  ),
}));

const database = (await freshDatabase('SQLite'))!;
const backend = await Backend.open(database.url);
const center = UserCenter.Instance;
const achievements = AchievementDataManager.Instance;

let phone: Phone;
let numbers = 0;

beforeAll(
  () => loadPopups(PopupResPath.AchievementBadgeGetPopup, 'Prefabs/FlyCoin', 'AchievementConfig'),
  60_000,
);
beforeEach(() => {
  for (const level of ['log', 'debug', 'info', 'warn', 'error'] as const)
    vi.spyOn(console, level).mockImplementation(() => {});
  vi.spyOn(AudioController.Instance, 'playEffect').mockResolvedValue();
  vi.spyOn(AudioController.Instance, 'playOneShot').mockResolvedValue();
  phone = new Phone(backend);
});
afterEach(async () => {
  UserCenter.ClearUserCache();
  await phone.play(0.1);
  vi.restoreAllMocks();
  vi.useRealTimers();
});
afterAll(async () => {
  await backend.store.close();
  await database.stop();
});

const newNumber = () => `137${String(numbers++).padStart(8, '0')}`;

/** The game is started, or started again, with nothing but what the device and the backend keep. */
async function start(mobile?: string) {
  UserCenter.ClearUserCache();
  phone.token = mobile ? (await backend.logIn(mobile)).token : '';
  void LoginManager.Instance.requestServerLogin();
  await phone.until(isSessionComplete);
  await phone.play(0.3);
}

const popup = () =>
  director.canvas!.getComponentInChildren<AchievementBadgeGetPopup>('AchievementBadgeGetPopup');

/** On the map: takes all that is shown, tapping wildly, and gives what it said. */
async function claimAll() {
  const told: string[] = [];
  PopupManager.Instance.showAchivementPopop();
  await phone.play(0.1);
  for (let shown = popup(); shown; shown = popup()) {
    told.push(shown.labelDescription.text);
    for (let taps = 0; taps < 3; taps++) void shown.onClickGetReward();
    await phone.until(() => popup() !== shown);
    await phone.play(0.1);
  }
  return told;
}

const backendGold = () =>
  backend.ask('GET /api/varko/user/v1/get/gold', {}, { token: phone.token }).then(({ data }) => data);

it('a child that plays the whole road gets each badge of the road once, and all of its coins', async () => {
  await start(newNumber());
  const told: string[] = [];
  for (const { idx } of travelRows().map(
    (row) => travelTable.getTravelByTravelID(row.gradeType, row.travelId)!,
  )) {
    void phone.pass(idx);
    await phone.play(0.1);
    if (dueBoxes().length) openBox(center.userModel, travelTable.getTravelByIdx(idx)!);
    told.push(...(await claimAll()));
  }
  expect(told.sort()).toEqual(
    [
      ...['一', '二', '三'].map((grade) => `完成${grade}年级所有关卡`),
      ...['1000', '5000', '1万', '3万'].map((coins) => `获得${coins}金币`),
    ].sort(),
  );
  expect(center.userModel.Gold).toBe(await backendGold());
  expect(achievements.completedAchievementList.filter(({ unlockType }) => unlockType === 'Cup')).toHaveLength(
    7,
  );
});

it('tells of a badge whose answer was lost at the next start, and of none twice', async () => {
  const mobile = newNumber();
  await start(mobile);
  phone.fate = (path) => (path.endsWith('reportGuideStage') ? { end: 'lost' } : {});
  void reportGuideStage(0, 6, '连加计算').catch(() => {});
  await phone.play(0.5);
  phone.fate = () => ({});
  expect(achievements.hasAchievement()).toBe(false);

  await start(mobile);
  expect([achievements.getAchievementList().length, center.userModel.Gold]).toEqual([1, 0]);
  // Closed once more, while the badge was on screen.
  PopupManager.Instance.showAchivementPopop();
  await phone.play(0.5);
  expect(popup()).not.toBeNull();
  const hasLists = () => {
    const { allAchievementList, completedAchievementList, unreceivedAchievementList } = achievements;
    return [allAchievementList, completedAchievementList, unreceivedAchievementList].map(
      (list) => !!list.length,
    );
  };
  expect(hasLists()).toEqual([true, true, true]);
  // Whoever plays next has lists of its own.
  UserCenter.ClearUserCache();
  expect(hasLists()).toEqual([false, false, false]);

  await start(mobile);
  expect(center.userModel.Gold).toBe(0);
  expect(await claimAll()).toEqual(['观看1个引导视频']);
  expect([center.userModel.Gold, await backendGold()]).toEqual([100, 100]);
  await start(mobile);
  expect([await claimAll(), center.userModel.Gold]).toEqual([[], 100]);
});

it('rewards leave with their child and come back with it, also those that another popup pushed aside', async () => {
  const [first, second] = [newNumber(), newNumber()];
  await start(first);
  void reportGuideStage(0, 6, '连加计算');
  void reportGuideStage(0, 7, '数的分与合');
  // They come by themselves.
  await phone.until(popup, 3);
  PopupManager.Instance.clearQueueRestInListView();
  expect(achievements.getAchievementList().map(({ groupOrder }) => groupOrder)).toEqual(['2']);

  await start(second);
  expect([popup(), await claimAll(), center.userModel.Gold]).toEqual([null, [], 0]);
  await start(first);
  expect(await claimAll()).toEqual(['观看1个引导视频', '观看2个引导视频']);
  expect(center.userModel.Gold).toBe(200);
});

it('a badge for a film waits until the child has played, or is back on the map', async () => {
  await start(newNumber());
  const game = new Node('Game').addComponent(PopupBaseView);
  UIManager.Instance.pushView(game, UIIndex.STACK);
  beginGame(game);
  void reportGuideStage(0, 6, '连加计算');
  await phone.until(() => UIManager.Instance.hasView('AchievementBadgeGetPopup'));
  expect(popup()).toBeNull();
  game.close();
  await phone.play(0.1);
  expect(await claimAll()).toEqual(['观看1个引导视频']);
  const leaving = vi.spyOn(SceneManager.Instance, 'isLoadingScene').mockReturnValue(true);
  void reportGuideStage(0, 7, '数的分与合');
  await phone.until(() => achievements.hasAchievement());
  await phone.play(2);
  expect(popup()).toBeNull();
  leaving.mockRestore();
  expect(await claimAll()).toEqual(['观看2个引导视频']);
});

it('a network that is lost right after a film keeps no badge back, and asks the child nothing', async () => {
  await start(newNumber());
  askToTryAgain.mockClear();
  phone.fate = (path) => (path.endsWith('reportGuideStage') ? {} : { end: 'lost' });
  void reportGuideStage(0, 6, '连加计算');
  await phone.until(popup, 3);
  expect(askToTryAgain).not.toHaveBeenCalled();
});

it('a badge without its picture is told all the same', async () => {
  await start(newNumber());
  // Nothing answers for it.
  vi.spyOn(assets, 'load').mockReturnValue(new Promise(() => {}));
  void reportGuideStage(0, 6, '连加计算');
  await phone.until(popup, 3);
  await phone.until(() => popup()?.container.active, 2);
  expect(popup()!.spriteBadge.spriteFrame).toBeNull();
  void popup()!.onClickGetReward();
  // Not even a coin can be shown.
  await phone.until(() => !popup(), 2);
  expect(center.userModel.Gold).toBe(100);
});

it('coins on their way are the child’s, also if the scene changes under them', async () => {
  await start(newNumber());
  void reportGuideStage(0, 6, '连加计算');
  await phone.until(popup, 3);
  void popup()!.onClickGetReward();
  await phone.play(0.5);
  expect(center.userModel.Gold).toBe(0);
  PopupManager.Instance.closeAllPopup();
  await phone.play(0.1);
  expect([center.userModel.Gold, achievements.hasAchievement()]).toEqual([100, false]);
});

it('badges come before achievements, and what this version doesn’t show never comes', () => {
  storage.clear();
  const of = (achievementId: number, type: string, rest = {}) => ({
    ...{ achievementId, type, unlockType: 'HighScoreTime', groupName: '1', awardVOList: [{ value: '50' }] },
    ...rest,
  });
  const list = [
    of(12, '1'),
    of(7, '1'),
    of(79, '2'),
    of(2, '2'),
    of(10001, '2', { unlockType: 'MissionV2' }),
    of(90001, '2', { unlockType: 'Cup', groupName: '28' }),
  ];
  achievements.parseAchievements({ data: { achievements: list as never } });
  expect(achievements.getAchievementList().map(({ achievementId }) => achievementId)).toEqual([7, 12, 2, 79]);
});
