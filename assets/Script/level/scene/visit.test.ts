import { beforeEach, describe, expect, it, vi } from 'vitest';
import { assets, director, Label } from '#engine';
import { delayFiles } from '#engine/testing/delayFiles';
import { PopupManager } from '../../app/popups/PopupManager.ts';
import { ToastManager } from '../../app/popups/ToastManager.ts';
import { TumiCustomEvent } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { PopupResPath, SceneName } from '../../data/paths.ts';
import { LocalDataManager } from '../../data/storage/LocalDataManager.ts';
import { skipGuides } from '../../data/testing/silence.ts';
import { tumi } from '../../net/tumi.ts';
import { PVETopicDataManager } from '../data/PVETopicDataManager.ts';
import { PlayedLevel } from '../testing/PlayedLevel.ts';

const QUESTIONS = 5;

let level: PlayedLevel;
beforeEach(async () => {
  for (const kind of ['log', 'debug', 'warn'] as const) vi.spyOn(console, kind).mockImplementation(() => {});
  skipGuides();
  level = await PlayedLevel.start(11, { questions: QUESTIONS });
});

/** Plays a level, giving up so many of its questions, and returns what was asked. */
async function play(givenUp: number): Promise<string[]> {
  for (let index = 0; index < QUESTIONS; index++) {
    await level.question(index);
    if (index >= givenUp) await level.answer(true);
    else {
      await level.answer(false);
      await level.question(index);
      await level.answer(false);
      await level.question(index);
      await level.stage.tap('skip');
    }
  }
  await level.stage.until(() => PopupManager.Instance.isPopupHas('PVEResultView'));
  return level.controller.asked.map(({ topic }) => topic.topic);
}

async function tapInResult(button: string): Promise<void> {
  await level.stage.until(() => level.stage.find(button).activeInHierarchy);
  await level.stage.tap(button);
}

it('both practices, a missed challenge and another try: each asks its own questions and is saved as what it was', async () => {
  const saved = () => [...LocalDataManager.Instance.getPlayerPVEData().values()];
  const asked = [await play(1)];
  await tapInResult('CenterBtn');
  asked.push(await play(0));
  const practices = [
    { order: 1, correctQuestionNumber: 4, incorrectQuestionNumber: 1, practiceCount: 1 },
    { order: 2, correctQuestionNumber: 5, incorrectQuestionNumber: 0, practiceCount: 1 },
  ];
  expect(saved()).toMatchObject([{ star: 0, practiceData: practices }]);

  await tapInResult('CenterBtn');
  asked.push(await play(3));
  expect(saved()).toMatchObject([{ star: 0, practiceData: practices }]);

  await tapInResult('RightBtn');
  asked.push(await play(1));
  expect(saved()).toMatchObject([
    { star: 2, correctQuestionNumber: 4, incorrectQuestionNumber: 1, practiceData: practices },
  ]);
  expect(new Set(asked.map(String)).size).toBe(4);
  expect(level.requests.map(({ position }) => position)).toEqual([1, 2, 3, 3]);
});

it('ends with its result, and without a word, where the network has gone', async () => {
  await level.question(0);
  assets.releaseUnused();
  vi.spyOn(assets, 'load').mockImplementation(async (path: string) => assets.get(path));
  const asked = vi.spyOn(tumi.network, 'sendRequest').mockRejectedValue('no network');
  vi.spyOn(tumi.network, 'tryRequest').mockResolvedValue(undefined);
  await play(0);
  await level.stage.until(() => level.stage.find('CenterBtn').activeInHierarchy);
  expect(asked).not.toHaveBeenCalled();
  vi.restoreAllMocks();
});

const isOpen = (name: string) => PopupManager.Instance.isPopupHas(name);
const isOnMap = () => director.sceneName === SceneName.MainScene;
const told = () => ToastManager.Instance.curToastNode?.getChildByName('Content/Label')?.getComponent(Label);

it.each([
  ['that is 4 s late is waited for', 4, () => isOpen('PVEResultView')],
  ['that never comes leads on to the map', Number.POSITIVE_INFINITY, isOnMap],
])('a result %s, and what was won is safe', async (_, seconds, hasGoneOn) => {
  delayFiles((path) => path === PopupResPath.PVEResultView, seconds);
  level = await PlayedLevel.start(11, { questions: 1 });
  await level.question(0);
  await level.answer(true);
  await level.stage.until(hasGoneOn, 10);
  expect(LocalDataManager.Instance.getPlayerPVEData().size).toBe(1);
  if (isOnMap()) expect(told()!.text).toBe('成绩存好啦，接着玩吧！');
  vi.restoreAllMocks();
});

describe('a level whose questions don’t come', () => {
  it('can be left from its first moment on', async () => {
    await play(0);
    const questions = vi.spyOn(tumi.network, 'sendRequest').mockReturnValue(new Promise(() => {}));
    PVETopicDataManager.Instance.cachedTopicData = [];
    eventCenter.emit(TumiCustomEvent.PVEGameAgainStart);
    PopupManager.Instance.closeAllPopup();
    await level.stage.advance(0.1);
    await level.stage.tap('BackBtn');
    await level.stage.until(() => isOpen('Dialog'));
    await level.stage.advance(0.5);
    await level.stage.tap('btn_negative');
    await level.stage.until(isOnMap);
    expect(questions).toHaveBeenCalled();
    vi.restoreAllMocks();
  });

  it.each([
    ['says so', false],
    ['says so on the way to the map where another message is open', true],
  ])('%s', async (_, hasMessage) => {
    delayFiles((path) => path.startsWith('Prefabs/TopicViews/TopicView'));
    level = await PlayedLevel.start(11);
    if (hasMessage) PopupManager.Instance.openTipsPopup(null, '游戏更新啦');
    await level.stage.until(() => isOnMap() || (!hasMessage && isOpen('Dialog')), 40);
    if (hasMessage) expect(told()!.text).toMatch('题目还在路上');
    else {
      await level.stage.advance(0.5);
      await level.stage.tap('btn_positive');
      await level.stage.until(isOnMap);
    }
    vi.restoreAllMocks();
  });
});

it.each([
  ['a sheet', 11, 4.2],
  ['a scene whose harvest is waited for', 101, 8.4],
])('from the last answer to the way on: %s', async (_, type, most) => {
  const level = await PlayedLevel.start(type, { questions: 1 });
  const { stage, controller } = level;
  await level.question(0);
  await level.answer(true);
  await stage.until(() => controller.asked[0]!.isSolved || controller.asked[0]!.state);
  await stage.until(
    () => PopupManager.Instance.isPopupHas('PVEResultView') && stage.find('CenterBtn').active,
    most,
  );
});

it('a tap on the result’s sheet shows all of it at once; who taps on and on sees it before the way on is there', async () => {
  const level = await PlayedLevel.start(11, { questions: 1 });
  const { stage } = level;
  await level.question(0);
  await level.answer(true);
  await stage.until(() => PopupManager.Instance.isPopupHas('PVEResultView'));
  const sight = () => [stage.find('CenterBtn').active, stage.find('Content3').opacity];
  // Still meant for the keys.
  await stage.advance(0.6);
  await stage.tap('Body1');
  await stage.advance(0.4);
  expect(sight()).toEqual([false, 0]);
  for (let taps = 0; taps < 3; taps++) {
    await stage.tap('Body1');
    await stage.advance(0.15);
    expect(sight()).toEqual([false, 255]);
  }
  await stage.advance(0.3);
  expect(sight()).toEqual([true, 255]);
});
