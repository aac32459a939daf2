import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { director, Label, touches } from '#engine';
import { AudioSource } from '#engine/audio/index';
import { ChineseVoice } from '#engine/testing/ChineseVoice';
import { UIManager } from '../../app/layers/UIManager.ts';
import { PopupManager } from '../../app/popups/PopupManager.ts';
import { AudioController } from '../../app/sound/AudioController.ts';
import { EventQuestion } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { SceneName } from '../../data/paths.ts';
import { KEYBOARD } from '../../data/questions/keys.ts';
import { ApiServiceManager } from '../../net/ApiServiceManager.ts';
import type { AskedBlank } from '../../question/frame/viewData.ts';
import type { TopicView116 } from '../../question/views/lands/sums/TopicView116.ts';
import { UserCenter } from '../../user/UserCenter.ts';
import { PVETopicDataManager } from '../data/PVETopicDataManager.ts';
import { ResultPanel } from '../result/ResultPanel.ts';
import { PlayedLevel } from '../testing/PlayedLevel.ts';

beforeEach(() => {
  for (const level of ['log', 'debug', 'warn'] as const)
    vi.spyOn(console, level).mockImplementation(() => {});
  vi.spyOn(console, 'error').mockImplementation(() => {});
});
afterEach(() => {
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

const report = (isRight: boolean) => eventCenter.emit(EventQuestion.OnGetTotalResult, isRight);

it('a question has one result, whatever comes after it', async () => {
  const level = await PlayedLevel.start(1, { questions: 3 });
  const { controller } = level;
  await level.question(0);
  await level.answer(true);
  report(true);
  report(false);
  controller.skipTopic();
  await level.question(1);
  expect(controller.asked.map(({ state, wrongAnswers }) => [state, wrongAnswers])).toEqual([
    ['正确', 0],
    [undefined, 0],
  ]);
  expect(controller.combo.count).toBe(1);
});

it('too few digits can be handed in', async () => {
  const level = await PlayedLevel.start(1);
  const { controller } = level;
  await level.question(0);
  const long = controller.levelTopic.findIndex(({ answer }) => answer.length > 1);
  for (let i = 0; i < long; i++) {
    await level.answer(true);
    await level.question(i + 1);
  }
  await level.type('9');
  expect(controller.asked.at(-1)!.wrongAnswers).toBe(1);
});

it.each([
  ['the OK key', (level: PlayedLevel) => level.confirm()],
  ['a while without a key', (level: PlayedLevel) => level.stage.advance(4.2)],
])('an answer that was begun shows its free place after %s', async (_, wait) => {
  const level = await PlayedLevel.start(43, { seed: 'long' });
  const { controller, stage } = level;
  await level.question(0);
  const long = controller.levelTopic.findIndex(({ answer }) => answer.length === 2);
  for (let i = 0; i < long; i++) {
    await level.answer(true);
    await level.question(i + 1);
  }
  const [{ blank, answer }] = controller.PVEGameTopic_component!.blanks as [AskedBlank];
  const press = (digit: string) =>
    stage.tap(controller.KeyboardView_component.getKeyNode(KEYBOARD.NUM, digit)!);
  await press(answer[0]!);
  expect(blank.free).toBe(0);
  await wait(level);
  expect([blank.free, controller.asked.at(-1)!.wrongAnswers]).toEqual([1, 0]);
  await press(answer[1]!);
  expect([blank.free, blank.verdict]).toEqual([0, 'right']);
});

it('too early an OK makes the lit blank hop, also where the lower one is filled first', async () => {
  const level = await PlayedLevel.start(53);
  const { controller, stage } = level;
  await level.question(0);
  const both = controller.levelTopic.findIndex(({ answer }) => answer.includes(','));
  for (let i = 0; i < both; i++) {
    await level.answer(true);
    await level.question(i + 1);
  }
  const blanks = controller.PVEGameTopic_component!.blanks.map(({ blank }) => blank);
  const places = blanks.map(({ node }) => node.y);
  await stage.tap(controller.KeyboardView_component.Button_ok);
  await stage.advance(0.05);
  expect(blanks.map(({ node }, i) => node.y !== places[i])).toEqual(blanks.map(({ focused }) => focused));
});

it('a scene that celebrates a right answer is skipped no more, and praised at once', async () => {
  const level = await PlayedLevel.start(1, { questions: 2 });
  await level.question(0);
  for (const _ of 'xx') report(false);
  const skip = level.stage.find('skip');
  expect(skip.active).toBe(true);
  eventCenter.emit(EventQuestion.OnSolved);
  level.controller.skipTopic();
  const { asked, combo } = level.controller;
  expect([skip.active, asked[0]!.state, combo.count]).toEqual([false, undefined, 1]);
  report(true);
  await level.question(1);
  expect(combo.count).toBe(1);
});

it('the result is safe while a scene still celebrates its last answer, and nobody leaves without it', async () => {
  const level = await PlayedLevel.start(1, { questions: 1 });
  const save = vi.spyOn(UserCenter.Instance, 'saveLevelResult');
  await level.question(0);
  eventCenter.emit(EventQuestion.OnSolved);
  expect([save.mock.calls.length, save.mock.lastCall?.[1]]).toMatchObject([1, { correctNum: 1, order: 1 }]);
  expect(level.stage.find('BackBtn').active).toBe(false);
  report(true);
  await level.stage.until(() => level.records.length);
  expect([save.mock.calls.length, level.records[0]!.correctNum]).toEqual([1, 1]);
});

it.each([
  ['is waited for', 3.5, 0],
  ['ends by a tap', 1.3, 1],
  ['doesn’t end by one more tap on the answer', 0.6, 0],
])('what a scene celebrates at a level’s end %s', async (_, seconds, ended) => {
  const level = await PlayedLevel.start(99, { questions: 1 });
  const save = vi.spyOn(UserCenter.Instance, 'saveLevelResult');
  await level.question(0);
  await level.answer(true);
  await level.stage.until(() => save.mock.calls.length);
  await level.stage.advance(seconds);
  expect(level.records).toEqual([]);
  if (seconds < 3) await level.stage.tap({ x: 384, y: 800 });
  await level.stage.advance(0.1);
  expect(level.records.length).toBe(ended);
  await level.stage.until(() => level.records.length);
});

it('the land of the last question stays until the result has covered it', async () => {
  const level = await PlayedLevel.start(99, { questions: 1 });
  const { controller, stage } = level;
  await level.question(0);
  const land = controller.PVEGameTopic_component!.node;
  await level.answer(true);
  await stage.until(() => PopupManager.Instance.isPopupHas('PVEResultView'));
  const cover = stage.find('PVEResultView').getComponentInChildren(ResultPanel)!.background;
  await stage.until(() => {
    if (cover.opacity < 255) expect(land.isValid).toBe(true);
    return !land.isValid;
  });
});

it('a question that can’t be shown is left out and not scored', async () => {
  const map = PVETopicDataManager.Instance;
  const level = await PlayedLevel.start(1, { questions: 3 });
  const fetched = await map.getLevelTopics(map.getCurTravel()!, 1);
  vi.spyOn(map, 'getLevelTopics').mockResolvedValue([
    fetched[0]!,
    Object.assign(Object.create(fetched[0]!), { type: 7 }),
    fetched[1]!,
  ]);
  void level.controller.init(level.controller.getResLoader()!);
  await level.question(0);
  await level.answer(true);
  await level.question(1);
  await level.answer(true);
  await level.stage.until(() => level.records.length);
  expect(level.records).toMatchObject([{ correctNum: 2, correctRate: 1, practicePass: true }]);
});

it.each([
  ['a school challenge', 1, 3, true],
  ['school practice', 1, 1, false],
  ['a preschool challenge', 10, 3, false],
])('the clock runs on the screen: %s', async (_, type, order, isSeen) => {
  const level = await PlayedLevel.start(type, { order, questions: 2 });
  await level.question(0);
  await level.stage.advance(2.2);
  expect(level.stage.find('ClockBG').activeInHierarchy).toBe(isSeen);
  expect(level.stage.find('ClockNum').getComponent(Label)!.text).toBe('2');
  await level.answer(true);
  expect(level.stage.find('TopProgressBg/Content').getComponent(Label)!.text).toBe('1/2');
});

it('a level without questions says so and leads back', async () => {
  const level = await PlayedLevel.start(1, { questions: 0 });
  await level.stage.until(() => UIManager.Instance.getOpenUICount());
  await level.stage.advance(0.6);
  await level.stage.tap('btn_positive');
  await level.stage.until(() => director.sceneName === SceneName.MainScene);
});

it('who thinks about leaving loses no time, and who leaves after the last answer loses no result', async () => {
  const level = await PlayedLevel.start(1, { questions: 1 });
  const { controller, stage } = level;
  const save = vi.spyOn(UserCenter.Instance, 'saveLevelResult');
  await level.question(0);
  await stage.tap('BackBtn');
  await stage.until(() => UIManager.Instance.getOpenUICount());
  const time = controller.currentTime;
  await stage.advance(2);
  expect(controller.currentTime).toBe(time);
  await stage.tap('btn_positive');
  await stage.advance(0.5);
  expect(controller.currentTime).toBeGreaterThan(time);
  await level.answer(true);
  expect(save).toHaveBeenCalledTimes(1);
  expect(level.records).toEqual([]);
});

it('a key that is held since the last question answers no other one, but whoever wants out gets out', async () => {
  const level = await PlayedLevel.start(1, { questions: 2 });
  const { controller, stage } = level;
  await level.question(0);
  await level.answer(true);
  const key = controller.KeyboardView_component.getKeyNode(KEYBOARD.NUM, '7')!.worldPosition;
  const back = controller.BackBtn.worldPosition;
  touches.start(2, key.x, key.y);
  touches.start(3, back.x, back.y);
  await level.question(1);
  touches.end(2, key.x, key.y);
  expect(controller.PVEGameTopic_component!.blanks[0]!.blank.text).toBe('');
  expect(controller.asked[1]!.wrongAnswers).toBe(0);
  touches.end(3, back.x, back.y);
  await stage.until(() => PopupManager.Instance.isPopupHas('Dialog'));
});

it('what one finger holds while another one opens the exit dialog is no answer', async () => {
  const level = await PlayedLevel.start(116, { questions: 1 });
  const { controller, stage } = level;
  await level.question(0);
  const view = controller.PVEGameTopic_component as TopicView116;
  await stage.until(() => !view.locked);
  const group = view.options.find(({ num }) => num > 0)!.animalContainer;
  const { x, y } = group.worldPosition;
  touches.start(2, x, y);
  touches.move(2, x, y + 200);
  await stage.advance(0.1);
  expect(group.parent).toBe(director.canvas);
  await stage.tap('BackBtn');
  touches.end(2, x, y + 200);
  await stage.advance(0.5);
  expect([group.parent === director.canvas, controller.asked[0]!.wrongAnswers]).toEqual([false, 0]);
});

it('the bean tells the task until the child does something, and not behind the exit dialog', async () => {
  new ChineseVoice();
  const reminder = vi.spyOn(AudioController.Instance, 'playUrlEffect2').mockResolvedValue();
  const level = await PlayedLevel.start(66, { questions: 2 });
  const { stage, controller } = level;
  await level.question(0);
  const { talk } = controller.frame;
  const speaks = () => talk.getComponent(AudioSource)!.playing;
  await stage.advance(0.1);
  expect([speaks(), talk.bean.animation]).toEqual([true, 'talk']);
  await level.answer(false);
  expect([speaks(), talk.bean.animation === 'talk']).toEqual([false, false]);

  await stage.advance(6);
  await talk.repeat();
  await stage.advance(8);
  expect(reminder).not.toHaveBeenCalled();
  await stage.tap('BackBtn');
  const moment = talk.bean.current()!.time;
  await stage.advance(12);
  expect([reminder.mock.calls.length, talk.bean.current()!.time]).toEqual([0, moment]);
  await stage.tap('btn_positive');
  await stage.advance(3);
  expect(reminder).toHaveBeenCalledOnce();
});

it('the bean reads each story in place of the task', async () => {
  const voice = new ChineseVoice();
  const level = await PlayedLevel.start(85, { questions: 2 });
  for (const nth of [0, 1]) {
    await level.question(nth);
    await level.stage.advance(1);
    await level.answer(true);
  }
  const texts = voice.said.map(({ text }) => text).filter((text) => text.trim());
  const words = (text: string) => text.replace(/[\d?零一二三四五六七八九十两多少]/g, '');
  expect(texts.map(words)).toEqual(level.controller.levelTopic.map(({ nativeTopic }) => words(nativeTopic)));
  expect(texts.join()).not.toMatch(/[\d?]/);
});

it.each([
  ['two wrong answers', 'xx', 1],
  ['three wrong answers, then given up', 'xxxs', 1],
  ['one wrong answer, then given up', 'xs', 1],
  ['one wrong answer', 'x', 0],
  ['given up at once', 's', 0],
])('the wrong-question book of an account: %s', async (_, acts, times) => {
  const level = await PlayedLevel.start(1, { questions: 3 });
  const book = vi.spyOn(ApiServiceManager, 'reportWrongQuestion').mockResolvedValue(undefined as never);
  UserCenter.Instance.userModel._isUserJoined = true;
  await level.question(0);
  for (const act of acts) {
    if (act === 's') level.controller.skipTopic();
    else await level.answer(false);
    await level.stage.advance(1);
  }
  expect(book).toHaveBeenCalledTimes(times);
});
