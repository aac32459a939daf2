import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { assets } from '#engine';
import { defineResources } from '../../../../../resources/index.ts';
import prefab from '../../../../../resources/Prefabs/TopicViews/TopicView_98/TopicView_98.tsx';
import { LocalDataManager } from '../../../../data/storage/LocalDataManager.ts';
import { PLAYERPVEDATA } from '../../../../data/storageKeys.ts';
import { ask } from '../../../testing/ask.tsx';
import { Customer } from './Customer.ts';
import type { TopicView98 } from './TopicView98.ts';
import { TriangleLayoutFactory } from './TriangleLayoutFactory.ts';

beforeEach(async () => {
  defineResources();
  await assets.load('Prefabs/TopicViews/TopicView_98/TopicView_98');
  LocalDataManager.Instance.setObjectValue(PLAYERPVEDATA.TopicGuide, { 98: 1 });
  vi.spyOn(console, 'log').mockImplementation(() => {});
});
afterEach(() => vi.restoreAllMocks());

it.each([
  [1, [1]],
  [2, [2]],
  [4, [3, 1]],
  [5, [3, 2]],
  [8, [4, 3, 1]],
  [10, [4, 3, 2, 1]],
  [16, [6, 5, 4, 1]],
])('%i things stand in a triangle', (amount, rows) => {
  expect(TriangleLayoutFactory.calculateTriangleLayoutSize(amount)).toEqual(rows);
});

it('customers are served one after another; the level ends when the last one has gone', async () => {
  const { view, stage, results, next } = ask<TopicView98>(prefab, 98, '3|5|4', '5');
  const customers = () =>
    view.node.getComponentsInChildren(Customer).filter(({ node }) => node.isValid).length;
  const tap = (amount: number) => stage.tap(view.plates.find((plate) => plate.amount === amount)!.node);
  // Nobody has said yet how many.
  await tap(3);
  await stage.until(() => !view.locked);
  await tap(3);
  await tap(4);
  expect([results, customers()]).toEqual([[false], 2]);
  await stage.advance(1);
  await tap(5);
  await stage.until(() => results.length === 2);
  expect([results[1], customers()]).toEqual([true, 2]);

  view.judgeIsLastTopic = () => true;
  next('2|1', '2');
  await stage.until(() => !view.locked);
  expect(customers()).toBe(1);
  await tap(2);
  await stage.until(() => results.length === 3);
  expect([results[2], customers()]).toEqual([true, 0]);
});

it('in the practice of wrong questions there is one try', async () => {
  const { view, stage, results } = ask<TopicView98>(prefab, 98, '3|5|4', '5', { context: 'practice' });
  await stage.until(() => !view.locked);
  await stage.tap(view.plates[0]!.node);
  expect(results).toEqual([]);
  await stage.advance(4);
  expect([results, view.locked]).toEqual([[false], true]);
});

it('a customer that is skipped goes without a result, and the next one is at the front', async () => {
  const { view, stage, results } = ask<TopicView98>(prefab, 98, '3|5|4', '5');
  await stage.until(() => !view.locked);
  const skipped = vi.fn();
  const wrong = view.plates.find(({ amount }) => amount !== 5)!.node;
  await stage.tap(wrong);
  view.onTapSkip(skipped);
  await stage.advance(1.2);
  await stage.tap(wrong);
  await stage.advance(3);
  const waiting = view.customerManager.customerQueue.length;
  expect([skipped.mock.calls.length, results, waiting]).toEqual([1, [false], 1]);
});
