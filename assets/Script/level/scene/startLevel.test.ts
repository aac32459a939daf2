import { beforeEach, expect, it, vi } from 'vitest';
import { travels } from '#curriculum/travels';
import { director, Node } from '#engine';
import { PopupManager } from '../../app/popups/PopupManager.ts';
import { SceneName } from '../../data/paths.ts';
import { LocalDataManager } from '../../data/storage/LocalDataManager.ts';
import { PLAYERPVEDATA } from '../../data/storageKeys.ts';
import { UserCenter } from '../../user/UserCenter.ts';
import { PVETopicDataManager } from '../data/PVETopicDataManager.ts';
import { PlayedLevel } from '../testing/PlayedLevel.ts';
import { returnToMap } from './returnToMap.ts';
import { startLevel } from './startLevel.ts';

beforeEach(() => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
});

it('a level beside a teaching video is a visit: the child keeps its own place, also when the game is closed there', async () => {
  const { stage } = await PlayedLevel.start(1);
  const { userModel } = UserCenter.Instance;
  const progress = userModel.pveModel!;
  const reach = (scene: string) => stage.until(() => director.sceneName === scene, 20);
  const place = () => [
    progress.CurrentLevel,
    progress.order,
    LocalDataManager.Instance.getSingleValue(PLAYERPVEDATA.CurrentLevel),
  ];
  returnToMap();
  await reach(SceneName.MainScene);
  const [idx, order, saved] = place();
  userModel.isTeachingVideoIng = true;
  // Of the same questions, whose view is loaded.
  const { row } = travels.filter(({ type }) => type === 1).at(-1)!;
  const visited = PVETopicDataManager.Instance.getTravelByTravelID(row.gradeType, row.travelId)!;
  await startLevel(visited, 3);
  await reach(SceneName.PVEScene);
  expect(place()).toEqual([visited.idx, 3, saved]);
  returnToMap();
  expect(place()).toEqual([idx, order, saved]);
});

it.each([
  ['a glance ahead leaves the child where it was', false],
  ['who has answered a question stays there', true],
])('%s', async (_, answers) => {
  const level = await PlayedLevel.start(1);
  const { stage } = level;
  const map = PVETopicDataManager.Instance;
  const reach = (scene: string) => stage.until(() => director.sceneName === scene, 20);
  returnToMap();
  await reach(SceneName.MainScene);
  const progress = UserCenter.Instance.userModel.pveModel!;
  const home = progress.CurrentLevel;
  const ahead = map.getTravelTotal();
  await startLevel(map.getTravelByIdx(ahead)!, 1);
  await reach(SceneName.PVEScene);
  await level.question(0);
  expect(progress.CurrentLevel).toBe(ahead);
  if (answers) await level.answer(false);
  await stage.tap('BackBtn');
  await stage.until(() => PopupManager.Instance.isPopupHas('Dialog'));
  await stage.advance(0.5);
  await stage.tap('btn_negative');
  await reach(SceneName.MainScene);
  expect(progress.CurrentLevel).toBe(answers ? ahead : home);
});

it('behind an overlay of its own a level waits until that has been seen', async () => {
  const { stage } = await PlayedLevel.start(1);
  const travel = PVETopicDataManager.Instance.getCurTravel()!;
  returnToMap();
  await stage.until(() => director.sceneName === SceneName.MainScene, 20);
  await startLevel(travel, 1, { overlay: new Node('Overlay'), text: '题目设置中', minTime: 3 });
  await stage.advance(2.9);
  expect([director.sceneName, !!director.canvas!.getChildByName('Overlay')]).toEqual([
    SceneName.MainScene,
    true,
  ]);
  await stage.until(() => director.sceneName === SceneName.PVEScene, 1);
});

it('the way back is tried until it comes: the child may have nothing else to tap', async () => {
  const { stage } = await PlayedLevel.start(1);
  let isOpen = false;
  director.defineScene(SceneName.MainScene, async () => {
    if (!isOpen) throw new Error('no such file');
    return { build: () => [new Node('Canvas')], needs: [] };
  });
  vi.spyOn(console, 'error').mockImplementation(() => {});
  returnToMap();
  for (isOpen of [false, true]) {
    await stage.until(() => director.canvas!.getChildByName('PopupLayer/NetworkPopup'));
    await stage.advance(0.6);
    await stage.tap('Retry');
  }
  await stage.until(() => director.sceneName === SceneName.MainScene);
});

it('whoever doesn’t get to the map goes on with the level', async () => {
  const level = await PlayedLevel.start(11);
  const { stage } = level;
  director.defineScene(SceneName.MainScene, () => Promise.reject(new Error('no such file')));
  vi.spyOn(console, 'error').mockImplementation(() => {});
  await level.question(0);
  const progress = UserCenter.Instance.userModel.pveModel!;
  const here = progress.CurrentLevel;
  progress.initSnapshoot(1);
  await stage.tap('BackBtn');
  await stage.until(() => PopupManager.Instance.isPopupHas('Dialog'));
  await stage.advance(0.5);
  await stage.tap('btn_negative');
  await stage.until(() => PopupManager.Instance.isPopupHas('NetworkPopup'));
  await stage.advance(0.6);
  await stage.tap('Backup');
  expect(progress.CurrentLevel).toBe(here);
  await level.answer(true);
  await level.question(1);
});
