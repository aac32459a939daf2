import { expect, it, vi } from 'vitest';
import { assets, tween } from '#engine';
import { Stage } from '#engine/testing/stage';
import { questionType } from '../../../../data/questions/topicTypes.ts';
import { openView } from '../../../frame/askTopic.ts';
import type { QuestionContext } from '../../../frame/viewData.ts';
import { askType } from '../../../testing/ask.tsx';
import type { TopicView113 } from './TopicView113.ts';

const ask = (text: string, answer: string, context?: QuestionContext) =>
  askType<TopicView113>(113, text, answer, { context });
const linesOf = (view: TopicView113) => view.lineContainer.children.filter((line) => line.active);

it('herds run in, line up in pairs, and the one that is asked for leads them away', async () => {
  const { stage, view, results, next } = await ask('4,6|2', '6');
  const { leftLand, rightLand } = view;
  await stage.tap(rightLand.clickNode);
  await stage.until(() => !view.locked);
  expect([results, linesOf(view).length]).toEqual([[], 0]);
  await stage.advance(3);
  const columns = [leftLand, rightLand].map(({ animalContainer }) =>
    animalContainer.children.map(({ x }) => x),
  );
  expect(columns).toEqual([Array(4).fill(0), Array(6).fill(0)]);
  expect(linesOf(view)).toHaveLength(4);

  await stage.tap(leftLand.clickNode);
  await stage.tap(rightLand.clickNode);
  await stage.until(() => !view.locked);
  expect(results).toEqual([false]);
  await stage.tap(rightLand.clickNode);
  await stage.until(() => results.length > 1);
  await stage.advance(0.1);
  expect([results, linesOf(view).length, rightLand.animalContainer.children.length]).toEqual([
    [false, true],
    0,
    0,
  ]);
  next('3,2|1', '2');
  expect(view.locked).toBe(true);
});

it('before the first question there is no pasture to be seen, and a tap does nothing', async () => {
  await ask('4,6|2', '6');
  const stage = new Stage();
  const prefab = await assets.load('Prefabs/TopicViews/TopicView_113/TopicView_113', 'prefab');
  const view = openView(prefab!.instantiate(), stage.canvas, 'level') as TopicView113;
  expect([view.locked, view.leftLand.landSpine.animation]).toEqual([true, 'out']);
  await stage.tap(view.leftLand.clickNode);
});

it('while the child watches, time passes faster; at its turn and below the result it doesn’t', async () => {
  const { stage, view, results, next } = await ask('4,6|0', '6');
  const pace = async () => {
    const probe = { seconds: 0 };
    tween(probe, view.node).to(9, { seconds: 9 }).start();
    await stage.advance(0.5);
    return probe.seconds / 0.5;
  };
  await stage.until(() => !view.locked);
  expect(await pace()).toBeCloseTo(1);
  await stage.tap(view.rightLand.clickNode);
  expect(await pace()).toBeCloseTo(questionType(113)!.haste!);
  await stage.until(() => results.length);
  next('3,2|0', '2');
  await stage.until(() => !view.locked);
  view.judgeIsLastTopic = () => true;
  await stage.tap(view.rightLand.clickNode);
  await stage.until(() => results.length > 1);
  expect(await pace()).toBeCloseTo(1);
});

it('animals that stand anywhere stand apart', async () => {
  const { view } = await ask('10,9|0', '10');
  const places = view.leftLand.animalContainer.getComponentsInChildren('Animal113');
  const points = new Set(places.map((animal) => JSON.stringify(Reflect.get(animal, 'finalPos'))));
  expect(points.size).toBe(10);
});

it.each([
  ['3|1', '3'],
  ['3,7', '3'],
  ['3,7|1|2', '3'],
  ['3,x|1', '3'],
  ['3,7|1', 'x'],
])('%s → %s is refused', async (text, answer) => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  await expect(ask(text, answer)).rejects.toThrow('TopicView113');
  vi.restoreAllMocks();
});

it('the wrong-question book shows both herds and the right mark at once', async () => {
  const { stage, view } = await ask('4,6|2', '6', 'preview');
  view.restoreUserAnswer(['6']);
  const marks = [view.leftLand, view.rightLand].map(({ landSpine }) => landSpine.animation);
  expect([marks, linesOf(view).length]).toEqual([['in', 'right'], 4]);
  const { x, width } = view.node.boxInWorld;
  for (const { worldPosition } of view.rightLand.animalContainer.children)
    expect(worldPosition.x > x && worldPosition.x < x + width).toBe(true);
  await stage.tap(view.rightLand.clickNode);
  expect(view.locked).toBe(true);
});
