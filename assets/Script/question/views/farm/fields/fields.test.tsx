import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { assets, type Node } from '#engine';
import { defineResources } from '../../../../../resources/index.ts';
import bottles from '../../../../../resources/Prefabs/TopicViews/TopicView_99/TopicView_99.tsx';
import bags from '../../../../../resources/Prefabs/TopicViews/TopicView_100/TopicView_100.tsx';
import oneField from '../../../../../resources/Prefabs/TopicViews/TopicView_101/TopicView_101.tsx';
import { EventQuestion } from '../../../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../../../data/events/eventCenter.ts';
import { LocalDataManager } from '../../../../data/storage/LocalDataManager.ts';
import { PLAYERPVEDATA } from '../../../../data/storageKeys.ts';
import { ask } from '../../../testing/ask.tsx';
import type { Land99 } from './Land99.ts';
import type { TopicView100 } from './TopicView100.ts';
import { Vegetable99 } from './Vegetable99.ts';

beforeEach(async () => {
  defineResources();
  // Its figures decide when a field has grown.
  await assets.load('Prefabs/TopicViews/TopicView_100/TopicView_100');
  LocalDataManager.Instance.setObjectValue(PLAYERPVEDATA.TopicGuide, { 99: 1, 100: 1, 101: 1 });
  vi.spyOn(console, 'log').mockImplementation(() => {});
});
afterEach(() => vi.restoreAllMocks());

const bagOf = (view: TopicView100, num: number) => view.bags.find((bag) => bag.num === num)!.node;
const landOf = (view: TopicView100, num: number) => view.lands.find((land) => land.match(num))!;
const plots = (land: Land99) => land.node.getComponentsInChildren(Vegetable99);

it.each([
  ['bags', bags, 100],
  ['bottles', bottles, 99],
] as const)(
  '%s: what has grown on all fields is harvested, and the question is right once',
  async (_, prefab, type) => {
    const { view, stage, results } = ask<TopicView100>(prefab, type, '3,5|5,3', '3,5');
    const solved = vi.fn();
    eventCenter.on(EventQuestion.OnSolved, solved, view);
    await stage.advance(0.5);

    await stage.drag(bagOf(view, 5), landOf(view, 3).node);
    expect(results).toEqual([false]);
    await stage.drag(bagOf(view, 5), landOf(view, 5).node);
    // Sown already: that is wrong as well.
    await stage.drag(bagOf(view, 3), landOf(view, 5).node);
    expect(results).toEqual([false, false]);
    expect(solved).not.toHaveBeenCalled();
    await stage.drag(bagOf(view, 3), landOf(view, 3).node);
    expect([solved.mock.calls.length, view.locked]).toEqual([1, true]);

    await stage.until(() => view.lands.flatMap(plots).every((plot) => plot.isHarvested()));
    expect(results).toEqual([false, false]);
    await stage.advance(3);
    expect(results).toEqual([false, false, true]);
  },
);

it('the next question ends what the last one still had under way', async () => {
  const { view, stage, results, next } = ask<TopicView100>(oneField, 101, '4|6', '6');
  await stage.tap(bagOf(view, 6));
  await stage.advance(2.5);
  next('2|3|5', '3');
  await stage.advance(8);
  expect([results, view.locked, plots(view.lands[0]!).length]).toEqual([[], false, 3]);
});

it('one field: a tap sends the bag, a wrong one stays, and a bag dropped beside the field is no answer', async () => {
  const { view, stage, results } = ask<TopicView100>(oneField, 101, '4|6|5', '5');
  await stage.tap(bagOf(view, 4));
  expect(results).toEqual([false]);
  await stage.drag(bagOf(view, 5), { x: 60, y: 700 });
  expect(results).toEqual([false]);
  await stage.advance(0.3);
  await stage.tap(bagOf(view, 5));
  await stage.advance(0.6);
  expect(view.lands[0]!.isAnswered()).toBe(true);
  expect(view.getUserAnswer()).toEqual(['5']);
});

it.each([
  [100, bags, '3,5', ''],
  [100, bags, '3,5|5', ''],
  [100, bags, '3,900000|900000,3', ''],
  [101, oneField, '5', '5'],
  [101, oneField, '5|3', 'x'],
])('type %i refuses what it can’t show: %#', (type, prefab, topic, answer) => {
  expect(() => ask(prefab, type, topic, answer)).toThrow('->updateTopicUI()');
});

it('in the book of wrong answers each right bag lies beside its grown field', () => {
  const { view } = ask<TopicView100>(bags, 100, '3,5|5,3', '3,5');
  view.restoreUserAnswer(['3', '4']);
  const [first, second] = view.lands as [Land99, Land99];
  const isBeside = (node: Node, land: Land99) => node.parent === land.node;
  expect([isBeside(bagOf(view, 3), first), isBeside(bagOf(view, 5), second)]).toEqual([true, false]);
});
