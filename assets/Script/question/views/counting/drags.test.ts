import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { assets, director, type Node } from '#engine';
import { touches } from '#engine/input/touch';
import { storage } from '#engine/storage';
import { SceneManager } from '../../../app/scenes/SceneManager.ts';
import { LocalDataManager } from '../../../data/storage/LocalDataManager.ts';
import { TopicGuide } from '../../frame/guide/TopicGuide.ts';
import type { QuestionContext } from '../../frame/viewData.ts';
import { askType } from '../../testing/ask.tsx';
import { loadFormulaElements } from '../../testing/formulaElements.ts';
import { Option60, Option60State } from '../choosing/Option60.ts';
import type { TopicView75 } from './cards/TopicView75.ts';
import type { DragView } from './DragView.ts';

const known = { 75: 1, 76: 1, 77: 1, 78: 1 };
beforeAll(async () => {
  await loadFormulaElements();
  await assets.load('Prefabs/TopicViews/TopicGuide');
});
beforeEach(() => {
  storage.clear();
  LocalDataManager.Instance.setObjectValue('TopicGuide', known);
});
afterEach(() => vi.restoreAllMocks());

async function drags(type: number, text: string, answer: string, context?: QuestionContext) {
  const asked = await askType<DragView>(type, text, answer, { context });
  const { view, stage } = asked;
  await stage.advance(0.1);
  const [clear, submit] = [view.btnClear.node, view.btnSubmit.node];
  const card = (i: number) => view.options[i]!;
  const put = (i: number, slot = 0) => stage.drag(card(i), view.slots[slot]!);
  const isHome = (i: number) => card(i).parent === view.node.getChildByName('Tray/answerNodes');
  return { ...asked, clear, submit, card, put, isHome };
}

test('a slot has room for one card, and a card can be taken out again or cleared away', async () => {
  const { view, stage, put, isHome, card, clear, submit, results } = await drags(76, '2+?=5|1,3,4', '3');
  await put(0);
  await put(1);
  await stage.advance(0.3);
  expect([isHome(0), view.getUserAnswer()]).toEqual([true, ['3']]);
  await stage.drag(card(1), submit);
  await stage.advance(0.3);
  expect([isHome(1), view.getUserAnswer()]).toEqual([true, []]);
  await stage.tap(submit);
  await put(2);
  await stage.tap(clear);
  await stage.advance(0.3);
  expect([isHome(2), results]).toEqual([true, []]);
});

test('on tablets a card that is let go anywhere in the slot stays there', async () => {
  const { view, stage } = await askType<DragView>(76, '2+?=5|1,3,4', '3', { height: 1024 });
  await stage.advance(0.1);
  const { x, y, width } = view.slots[0]!.boxInWorld;
  await stage.drag(view.options[1]!, { x: x + width - 4, y: y + 4 });
  expect(view.getUserAnswer()).toEqual(['3']);
});

test('a wrong card is seen for a second, then the child tries again; a right one ends the question', async () => {
  const { view, stage, put, isHome, card, submit, clear, results } = await drags(76, '2+?=5|1,3,4', '3');
  await put(0);
  await stage.tap(submit);
  const state = (i: number) => card(i).getComponent(Option60)!.state;
  expect([results, state(0)]).toEqual([[false], Option60State.Wrong]);
  await put(1);
  await stage.tap(clear);
  expect(view.getUserAnswer()).toEqual(['1']);
  await stage.advance(1.2);
  expect([isHome(0), state(0), view.locked]).toEqual([true, Option60State.Normal, false]);
  await put(1);
  await stage.tap(submit);
  await stage.advance(1.5);
  await stage.tap(submit);
  await stage.tap(clear);
  expect([results, view.getUserAnswer(), state(1)]).toEqual([[false, true], ['3'], Option60State.Right]);
});

test('what another finger holds goes home when the answer is handed in', async () => {
  const { stage, put, isHome, card, submit } = await drags(76, '2+?=5|1,3,4', '3');
  await put(1);
  const { x, y } = card(0).worldPosition;
  touches.start(7, x, y);
  touches.move(7, x, y + 100);
  await stage.tap(submit);
  touches.end(7, x, y + 100);
  await stage.advance(0.3);
  expect(isHome(0)).toBe(true);
});

test('numbers belong into their own blanks; a placement test marks none', async () => {
  const { view, stage, put, submit, results, card } = await drags(77, '3+?=?|4,7,5', '4,7', 'placement');
  await put(1, 0);
  await stage.tap(submit);
  expect(results).toEqual([]);
  await put(0, 1);
  await stage.tap(submit);
  expect([results, view.getUserAnswer()]).toEqual([[false], ['7', '4']]);
  expect(card(0).getComponent(Option60)!.resultIcon.node.active).toBe(false);
});

test('the parts of a bond take things one and two at a time, ten at most', async () => {
  const { view, stage, submit, clear, results } = await drags(78, '7=3+?', '4');
  const [part] = view.slots as [Node];
  const pile = (value: number) =>
    view.options.find(({ name, parent }) => name === `Token${value}` && parent?.name === 'options')!;
  for (const value of [2, 1, 1]) await stage.drag(pile(value), part);
  expect(view.getUserAnswer()).toEqual(['2|1|1']);
  await stage.tap(submit);
  expect(results).toEqual([true]);

  const other = await drags(78, '?=5+3', '8');
  const [whole] = other.view.slots as [Node];
  for (let i = 0; i < 11; i++)
    await other.stage.drag(other.view.options.filter(({ parent }) => parent?.name === 'options')[i]!, whole);
  expect(other.view.getUserAnswer()[0]!.split('|')).toHaveLength(10);
  await other.stage.tap(other.clear);
  await other.stage.advance(0.3);
  expect(other.view.getUserAnswer()).toEqual(['']);
  expect(clear).not.toBe(other.clear);
});

test('the first time a finger shows the way; where it can not, nobody waits for it', async () => {
  LocalDataManager.Instance.setObjectValue('TopicGuide', {});
  vi.spyOn(SceneManager.Instance, 'isLoadingScene').mockReturnValue(true);
  const left = await drags(76, '2+?=5|1,3,4', '3');
  expect([left.view.locked, director.world.getComponentInChildren(TopicGuide)]).toEqual([false, null]);
  vi.restoreAllMocks();
  const { view, stage, put } = await drags(76, '2+?=5|1,3,4', '3');
  await put(1);
  expect([view.locked, view.getUserAnswer()]).toEqual([true, []]);
  await stage.advance(3.2);
  await put(1);
  expect([view.locked, view.guide.isOver, view.getUserAnswer()]).toEqual([false, true, ['3']]);
});

test('one tap tells: the group is in its place at once', async () => {
  const { view, stage, results } = await askType<TopicView75>(75, '3+?=5|1,2,4', '2');
  const [one, two, four] = view.options.map(({ node }) => node) as [Node, Node, Node];
  const slot = () => view.node.getChildByName('topicNodes/Slot')!.getComponent(Option60)!;
  await stage.tap(one);
  await stage.tap(two);
  expect([results, slot().data, slot().state]).toEqual([[false], 1, Option60State.Wrong]);
  await stage.advance(1);
  expect([slot().data, slot().state]).toEqual(['?', Option60State.Normal]);
  await stage.tap(two);
  expect(results).toEqual([false]);
  await stage.advance(2);
  await stage.tap(four);
  expect([results, view.getUserAnswer()]).toEqual([[false, true], ['2']]);
});

test.each([
  [75, '3+?=5|1,2,4', '2', ['2']],
  [76, '2+?=5|1,3,4', '3', ['3']],
  [77, '3+?=?|4,7,5', '4,7', ['4', '7']],
  [78, '?+?=5', '2,3', ['2', '1|1|1']],
])('the wrong-question book shows what type %i was answered with', async (type, text, answer, done) => {
  const { view } = await askType<DragView>(type, text, answer, { context: 'preview' });
  view.restoreUserAnswer(done);
  expect([view.getUserAnswer(), view.locked, view.node.getChildByName('Tray')!.active]).toEqual([
    done,
    true,
    false,
  ]);
});
