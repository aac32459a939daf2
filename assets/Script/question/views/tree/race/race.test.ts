import { beforeEach, expect, it, vi } from 'vitest';
import { Sprite } from '#engine';
import { defineResources } from '../../../../../resources/index.ts';
import { PopupManager } from '../../../../app/popups/PopupManager.ts';
import { SceneManager } from '../../../../app/scenes/SceneManager.ts';
import { EventQuestion, TumiCustomEvent } from '../../../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../../../data/events/eventCenter.ts';
import { PopupResPath } from '../../../../data/paths.ts';
import { LocalDataManager } from '../../../../data/storage/LocalDataManager.ts';
import { tumi } from '../../../../net/tumi.ts';
import { UserCenter } from '../../../../user/UserCenter.ts';
import { askType } from '../../../testing/ask.tsx';
import { topicOf } from '../../../testing/topicOf.ts';
import child from '../tree.child.ts';
import type { LongClimb } from './LongClimb.ts';
import type { TopicView1107 } from './TopicView1107.ts';
import type { TopicView2107 } from './TopicView2107.ts';

const TEXT = ['5-1=?', '4'] as const;

beforeEach(() => {
  defineResources();
  vi.restoreAllMocks();
  vi.spyOn(console, 'log').mockImplementation(() => {});
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  UserCenter.Instance.init();
});

/** A run as its controller plays it, without the opening unless the test asks for it. */
async function run<T extends LongClimb>(type: 1107 | 2107) {
  const asked = await askType<T>(type, ...TEXT);
  const { view, stage, next } = asked;
  const heard: unknown[] = [];
  for (const name of ['PauseTime', 'ResumeTime', 'ShowResultView'] as const)
    eventCenter.on(TumiCustomEvent[name], (...args) => heard.push([name, ...args].join(' ')), view);
  /** Questions that were left. */
  let left = 0;
  const leave = () => {
    left++;
    next(...TEXT);
  };
  eventCenter.on(
    EventQuestion.OnGetTotalResult,
    (isRight) => {
      if (isRight) view.answerCorrect(leave);
      else view.answerError(type === 2107 ? leave : undefined);
    },
    view,
  );
  const topic = topicOf(type, ...TEXT);
  const answer = async (isRight: boolean) => {
    await child.answer({ stage, view, topic }, isRight);
    const results = asked.results.length + (isRight ? 1 : 0);
    await stage.until(() => asked.results.length === results);
    await stage.advance(0.1);
  };
  return { ...asked, heard, answer, left: () => left };
}

const flock = ({ tree }: LongClimb) => tree.spMother.node.children.length;

it('a race shows its time ten times a second, and what is left in whole seconds', async () => {
  const { view, stage } = await run<TopicView1107>(1107);
  const shown = async (time: number) => {
    await stage.advance(0.1);
    view.updateTimeUI(time);
    return [view.lblLeftTime.text, view.progressBar.progress];
  };
  expect(await shown(0.5)).toEqual(['90', 1]);
  expect(await shown(1)).toEqual(['89', 89 / 90]);
  view.updateTimeUI(50);
  expect(view.lblLeftTime.text).toBe('89');
  expect(await shown(89.99)).toEqual(['1', 1 / 90]);
});

it('the tree of a race never ends, and the bean never carries more than ten birds', async () => {
  const { view, answer, left } = await run<TopicView1107>(1107);
  const places = () => view.tree.platforms.map((platform) => platform.getPlatformAnchorPosition().y);
  const before = places();
  await answer(false);
  for (let i = 0; i < 12; i++) {
    await answer(true);
    expect(view.tree.platforms.length - view.tree.climbed).toBeGreaterThanOrEqual(4);
  }
  expect([left(), view.lblCorrectCount.text]).toEqual([12, '12']);
  expect(places().slice(0, 10)).toEqual(before);
  const seats = view.tree.climber.node.children;
  expect(seats.map(({ children }) => children.length)).toEqual(Array(10).fill(1));
  const ahead = view.tree.platforms[12]!.bird.node;
  expect(ahead.active).toBe(true);
});

it('time up in the middle of a leap: the bird still counts, then all come home', async () => {
  const { view, stage, heard, results } = await run<TopicView1107>(1107);
  await child.answer({ stage, view, topic: topicOf(1107, ...TEXT) }, true);
  view.updateTimeUI(90);
  expect(view.questionArea.active).toBe(true);
  await stage.until(() => results.length === 1);
  await stage.advance(0.6);
  expect([view.lblCorrectCount.text, view.questionBg.x]).toEqual(['1', 1000]);
  for (const { node } of view.options) await stage.tap(node);
  view.updateTimeUI(90.5);
  await stage.advance(2.1);
  view.updateTimeUI(92.6);
  expect([flock(view), view.questionArea.active, heard]).toEqual([10, false, []]);
  await stage.advance(6);
  expect([results, heard]).toEqual([[true], ['ShowResultView true']]);
});

it('thirty questions: four may go wrong', async () => {
  const { view, stage, answer, heard, left } = await run<TopicView2107>(2107);
  for (let i = 0; i < 30; i++) await answer(i % 5 !== 2 || i > 20);
  expect([view.lblLeftTime.text, view.lblCorrectCount.text, view.progressBar.progress]).toEqual([
    '30/30',
    '26',
    1,
  ]);
  expect([view.tree.platforms.length, left(), view.locked]).toEqual([30, 29, true]);
  await stage.advance(6);
  expect([flock(view), heard]).toEqual([10, ['ShowResultView true']]);
});

it('the fifth wrong answer ends the climb', async () => {
  const { view, stage, answer, heard, left } = await run<TopicView2107>(2107);
  await answer(true);
  for (let i = 0; i < 5; i++) await answer(false);
  const marks = view.errorContainer.children.map((mark) => mark.getComponent(Sprite)!.picture);
  expect(marks).toEqual(Array(5).fill('Texture/tree/chance-lost'));
  await stage.advance(7);
  expect([flock(view), heard, left(), view.locked]).toEqual([0, ['ShowResultView false'], 5, true]);
});

it('the last question answered wrong, with a chance left, is left to the controller', async () => {
  const { view, stage, answer, heard, left } = await run<TopicView2107>(2107);
  while (view.currentTopicIndex < 29) view.onTapSkip(() => {});
  await answer(false);
  await stage.advance(7);
  expect([left(), heard, view.locked]).toEqual([1, [], true]);
});

it('who plays for the first time is told how; the clock runs from the end of the countdown', async () => {
  const { view, stage, heard } = await run<TopicView2107>(2107);
  const reports = vi.spyOn(tumi.sensors, 'trackEvent');
  const opening = view.playTargetAnimation('11', true);
  await stage.until(() => view.guidePages.node.active, 20);
  await opening;
  const [question] = view.guidePages.step1.children;
  expect(question!.worldPosition).toEqual(view.questionArea.worldPosition);
  // A page that still slides isn't turned.
  await stage.tap('guideTouchLayer');
  await stage.advance(0.7);
  expect(view.guidePages.step1.active).toBe(true);
  await stage.tap('guideTouchLayer');
  await stage.until(() => view.guidePages.step2.active);
  await stage.advance(0.7);
  await stage.tap('guideTouchLayer');
  await stage.until(() => view.startMaskNode.active);
  await stage.tap('BackBtn');
  await stage.tap('btnStartGame');
  await stage.advance(2.9);
  expect([heard, stage.find('Start/dialog').active]).toEqual([[], false]);
  await stage.advance(0.3);
  expect([heard, view.startMaskNode.active]).toEqual([['ResumeTime'], false]);
  expect(reports.mock.calls.map(([, about]) => about?.$element_name ?? about?.$screen_name)).toEqual([
    '拯救小鸟_开场动画页',
    '拯救小鸟_引导页',
    '拯救小鸟_待开始页',
    '开始游戏',
    '拯救小鸟_答题挑战页',
  ]);
});

it('who has saved birds before begins at once when playing again', async () => {
  UserCenter.Instance.userModel.userTaskData = { SAVE_BIRD: [{}] } as never;
  const { view, stage, heard } = await run<TopicView2107>(2107);
  await view.playTargetAnimation('11', true);
  await stage.advance(4);
  expect([heard, view.startMaskNode.active]).toEqual([[], true]);
  await view.playTargetAnimation('11');
  await stage.advance(3.2);
  expect([heard, view.startMaskNode.active]).toEqual([['ResumeTime'], false]);
});

it('the way out stops the clock, and lets only a clock run on that ran before', async () => {
  vi.spyOn(LocalDataManager.Instance, 'getNativeValue').mockResolvedValue('true');
  const { view, stage, heard } = await run<TopicView1107>(1107);
  await SceneManager.Instance.resLoader.load(PopupResPath.Dialog);
  const lookOutAndStay = async () => {
    await stage.tap('BackBtn');
    await stage.until(() => PopupManager.Instance.isPopupHas('Dialog'));
    await stage.advance(0.6);
    await stage.tap('btn_positive');
    await stage.advance(0.1);
    expect(PopupManager.Instance.isPopupHas('Dialog')).toBe(false);
    return heard.splice(0);
  };
  await view.playTargetAnimation('11', true);
  expect(await lookOutAndStay()).toEqual(['PauseTime']);
  await stage.tap('btnStartGame');
  await stage.tap('BackBtn');
  await stage.advance(3.2);
  expect(heard.splice(0)).toEqual(['ResumeTime']);
  expect(await lookOutAndStay()).toEqual(['PauseTime', 'ResumeTime']);
});
