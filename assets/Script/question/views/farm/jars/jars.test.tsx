import { beforeEach, expect, it, vi } from 'vitest';
import { assets } from '#engine';
import { defineResources } from '../../../../../resources/index.ts';
import prefab from '../../../../../resources/Prefabs/TopicViews/TopicView_91/TopicView_91.tsx';
import { LocalDataManager } from '../../../../data/storage/LocalDataManager.ts';
import { PLAYERPVEDATA } from '../../../../data/storageKeys.ts';
import { ask } from '../../../testing/ask.tsx';
import type { TopicView91 } from './TopicView91.ts';

beforeEach(async () => {
  defineResources();
  await assets.load('Prefabs/TopicViews/TopicView_91/TopicView_91');
  LocalDataManager.Instance.setObjectValue(PLAYERPVEDATA.TopicGuide, { 91: 1, 92: 1 });
  vi.spyOn(console, 'log').mockImplementation(() => {});
});

it.each([91, 92])(
  'type %i: all jars are judged together, and a wrong answer is cleared for another try',
  async (type) => {
    const { view, stage, results } = ask<TopicView91>(prefab, type, '2,3|3,2', '2,3');
    const [three, two] = view.bottles.map(({ node }) => node) as [typeof view.node, typeof view.node];
    const [first, second] = view.drawers.map(({ node }) => node) as [typeof view.node, typeof view.node];
    await stage.drag(three, first);
    expect(view.getUserAnswer()).toEqual(['3', '-1']);
    await stage.drag(two, second);
    await stage.advance(0.9);
    expect(results).toEqual([]);
    await stage.advance(0.2);
    expect([results, view.locked]).toEqual([[false], true]);
    await stage.advance(1.3);
    expect([view.getUserAnswer(), view.locked]).toEqual([['-1', '-1'], false]);

    await stage.drag(three, second);
    await stage.drag(two, first);
    await stage.advance(3);
    expect([results, view.getUserAnswer()]).toEqual([
      [false, true],
      ['2', '3'],
    ]);
  },
);

it('a drawer gives the jar back that it had, also among equal ones, and an empty jar can’t be poured', async () => {
  const { view, stage } = ask<TopicView91>(prefab, 91, '2,3,4|2,2,3', '');
  const [a, b] = view.bottles as [(typeof view.bottles)[0], (typeof view.bottles)[0]];
  const [first, second] = view.drawers as [(typeof view.drawers)[0], (typeof view.drawers)[0]];
  await stage.drag(b.node, first.node);
  await stage.advance(0.3);
  await stage.drag(b.node, second.node);
  expect(view.getUserAnswer()).toEqual(['2', '-1', '-1']);
  await stage.drag(a.node, first.node);
  expect([a.isDumped(), b.isDumped(), first.bottle]).toEqual([true, false, a]);
});
