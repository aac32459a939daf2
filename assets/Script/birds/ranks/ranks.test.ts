import { beforeEach, describe, expect, it, vi } from 'vitest';
import { rescueScore } from '#curriculum/packaged/rescue';
import { director, Label } from '#engine';
import { storage } from '#engine/storage';
import { UIManager } from '../../app/layers/UIManager.ts';
import { PopupManager } from '../../app/popups/PopupManager.ts';
import { SceneManager } from '../../app/scenes/SceneManager.ts';
import { TumiCustomEvent } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { PopupResPath, SceneName } from '../../data/paths.ts';
import { HttpAPI } from '../../net/transport/HttpAPI.ts';
import { tumi } from '../../net/tumi.ts';
import { ActivityManager } from '../../user/activities/ActivityManager.ts';
import { UserCenter } from '../../user/UserCenter.ts';
import '../ActivitySaveBird.ts';
import { entryFee } from '../entryFee.ts';
import { PlayedClimb } from '../testing/PlayedClimb.ts';
import { ActiveBirdFirstPopup } from './ActiveBirdFirstPopup.ts';
import { ActiveBirdRankItem } from './ActiveBirdRankItem.ts';
import { cut, join, placeFor, placeOf } from './ranking.ts';

const ME = 'me';
const DAY = 86_400_000;
const list = (...scores: number[]) => scores.map((score, i) => ({ ucId: `other${i}`, score }));

it.each([
  [28, 12.3, 627],
  [30, 359, 301],
  [30, 359.2, 300],
  [30, 500, 300],
])('%i birds in %f seconds are worth %i', (birds, seconds, score) => {
  expect(rescueScore(birds, seconds)).toBe(score);
});

describe('the national list', () => {
  it('has whoever is as good as another below them', () => {
    expect([300, 250, 200, 100].map((score) => placeFor(list(300, 200, 200), score))).toEqual([
      2,
      2,
      Number.POSITIVE_INFINITY,
      Number.POSITIVE_INFINITY,
    ]);
    expect(placeOf(join(list(300, 200, 100), { ucId: ME, score: 200 }), ME)).toBe(3);
  });

  it('keeps the best of a child', () => {
    const ranks = join(list(300, 100), { ucId: ME, score: 200 });
    expect(join(ranks, { ucId: ME, score: 50 })).toEqual(ranks);
    expect(placeOf(join(ranks, { ucId: ME, score: 400 }), ME)).toBe(1);
  });

  it('shows a child that is far below right behind the thirtieth', () => {
    const own = { ucId: ME, score: 100 };
    const ranks = cut(join(list(...Array.from({ length: 45 }, (_, i) => 600 - 10 * i)), own), own);
    const scores = ranks.map(({ score }) => score);
    expect([ranks.length, placeOf(ranks, ME)]).toEqual([31, 31]);
    expect(scores).toEqual([...new Set(scores)].sort((a, b) => b - a));
  });
});

describe('the poster', () => {
  let answer: (endpoint: unknown) => unknown;
  let climb: PlayedClimb;

  beforeEach(async () => {
    for (const level of ['log', 'debug', 'warn', 'error'] as const)
      vi.spyOn(console, level).mockImplementation(() => {});
    storage.clear();
    answer = () => undefined;
    climb = await PlayedClimb.start('race', (endpoint) => answer(endpoint));
    await director.loadScene(SceneName.MainScene);
    for (const path of [PopupResPath.ActiveBirdFirstPopup, PopupResPath.Dialog, 'Prefabs/LoadingView'])
      await SceneManager.Instance.resLoader.load(path);
    const now = Date.now();
    ActivityManager.Instance.registerActivity({
      activityKey: 'SAVE_BIRD',
      startTime: now - DAY,
      endTime: now + DAY,
      duration: 0,
    });
    const child = UserCenter.Instance.userModel;
    Object.assign(child, { _isUserJoined: true, ucId: ME, userTaskData: { SAVE_BIRD: [{}] } });
    child.Gold = 100;
    ActiveBirdFirstPopup.RankDataList = [];
  });

  async function open(result?: { saveBirdNum: number; completionTime: number }): Promise<void> {
    PopupManager.Instance.Popup(PopupResPath.ActiveBirdFirstPopup, ActiveBirdFirstPopup, (popup) => {
      if (result) popup!.SetResultData(result);
    });
    await climb.stage.until(() => UIManager.Instance.hasView('ActiveBirdFirstPopup'));
    await climb.stage.advance(0.1);
  }

  const rows = () =>
    director.world
      .getComponentsInChildren(ActiveBirdRankItem)
      .sort((a, b) => b.node.worldPosition.y - a.node.worldPosition.y)
      .map(({ RankLabel, ScoreLabel }) => `${RankLabel.text}: ${ScoreLabel.text}`);

  it('charges once, however often it is tapped, and a run that never began has its fee left', async () => {
    const charge = vi.fn(() => 0);
    answer = (endpoint) => (endpoint === HttpAPI.spendGold ? charge() : undefined);
    const goTo = vi.spyOn(SceneManager.Instance, 'gotoSceneByName').mockResolvedValue();
    await open();
    await climb.stage.tap('GoBtn');
    await climb.stage.tap('GoBtn');
    await climb.stage.advance(0.5);
    expect([charge.mock.calls.length, UserCenter.Instance.userModel.Gold, entryFee.isDue]).toEqual([
      1,
      0,
      false,
    ]);
    expect(goTo.mock.calls[0]![0]).toBe(SceneName.PVESceneActivityBird);
    entryFee.use();
    expect([entryFee.isDue, entryFee.isAffordable]).toEqual([true, false]);
  });

  it('asks again for a charge whose answer got lost, not for a second one', async () => {
    const tries = vi.spyOn(tumi.network, 'tryRequest').mockResolvedValueOnce(undefined);
    await expect(entryFee.pay()).rejects.toBeUndefined();
    tries.mockResolvedValueOnce({ code: 'SUCCESS', data: 50 });
    await entryFee.pay();
    const [lost, again] = tries.mock.calls.map(([, , headers]) => headers);
    expect(again).toEqual(lost);
    entryFee.use();
  });

  it('sends a child without coins to practise', async () => {
    UserCenter.Instance.userModel.Gold = 99;
    await open();
    await climb.stage.tap('GoBtn');
    await climb.stage.until(() => UIManager.Instance.hasView('Dialog'));
    await climb.stage.advance(0.6);
    await climb.stage.tap('btn_positive');
    expect(UIManager.Instance.getOpenUICount()).toBe(0);
  });

  it.each([
    ['from the fourth place to the first', [500, 400, 300], 250, 3, ['1: 630', '2: 500', '3: 400', '4: 300']],
    ['nowhere, with a worse run', [700, 600], 650, 2, ['1: 700', '2: 650', '3: 600']],
    ['into a list without the child', [700, 600], 0, 0, ['1: 700', '2: 630', '3: 600']],
    ['into an empty list', [], 0, 0, ['1: 630']],
  ])('a result leads %s', async (_, others, before, place, expected) => {
    const ranks = list(...others);
    if (before) ranks.splice(place === 3 ? 3 : 1, 0, { ucId: ME, score: before });
    ActiveBirdFirstPopup.RankDataList = ranks;
    await open({ saveBirdNum: 30, completionTime: 30 });
    await climb.stage.advance(2.5);
    expect(rows()).toEqual(expected);
    expect(climb.stage.find('score').getComponent(Label)!.text).toBe('630');
    // Another run, whose list starts where this one has ended.
    let again = 0;
    eventCenter.once(TumiCustomEvent.PVEGameAgainStart, () => again++);
    answer = (endpoint) => (endpoint === HttpAPI.spendGold ? 0 : undefined);
    await climb.stage.tap('ButtonTryAgain');
    await climb.stage.advance(0.2);
    await open({ saveBirdNum: 26, completionTime: 400 });
    await climb.stage.advance(0.5);
    expect([again, rows()]).toEqual([1, expected]);
  });
});
