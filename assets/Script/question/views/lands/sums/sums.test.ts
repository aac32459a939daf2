import { expect, it, vi } from 'vitest';
import { director } from '#engine';
import { askType } from '../../../testing/ask.tsx';
import type { TopicView116 } from './TopicView116.ts';

const ask = async (text = '2+?=5|1,3,4', answer = '3') => {
  const asked = await askType<TopicView116>(116, text, answer);
  const { view, stage } = asked;
  await stage.until(() => !view.locked);
  const group = (num: number) => view.options.find((option) => option.num === num)!;
  const blank = view.lands.find((land) => land.isBlank())!;
  const seen = () => blank.animalContainer.children.filter(({ active }) => active).length;
  return { ...asked, group, blank, seen };
};

it('a group is tapped or carried to the blank land; beside it is wrong as well', async () => {
  const { stage, results, view, group, blank, seen } = await ask();
  expect([view.symbols.map(({ text }) => text), seen()]).toEqual([['+', '='], 0]);
  await stage.drag(group(3).animalContainer, view.lands[0]!.node);
  await stage.advance(0.5);
  await stage.drag(group(4).animalContainer, blank.node);
  await stage.advance(0.5);
  expect([results, view.locked]).toEqual([[false, false], false]);
  for (const { node, animalContainer } of view.options) expect(animalContainer.parent).toBe(node);
  await stage.tap(group(3).animalContainer);
  await stage.advance(1);
  expect([seen(), blank.animalCfg]).toEqual([3, group(3).animalCfg]);
  await stage.until(() => results.length > 2);
  expect(results).toEqual([false, false, true]);
});

it('a group that flies counts as it was tapped, also when the page is hidden meanwhile', async () => {
  const { stage, results, group } = await ask();
  await stage.tap(group(3).animalContainer);
  await stage.advance(0.2);
  director.events.emit('hide');
  await stage.advance(0.2);
  director.events.emit('show');
  await stage.until(() => results.length);
  expect(results).toEqual([true]);
});

it('the next question finds all groups at home', async () => {
  const { stage, view, results, group, next } = await ask();
  await stage.tap(group(3).animalContainer);
  await stage.until(() => results.length);
  next('?=4|4,1,2', '4');
  await stage.until(() => !view.locked);
  for (const { node, animalContainer } of view.options)
    expect([animalContainer.parent, animalContainer.active, animalContainer.x]).toEqual([node, true, 0]);
  expect(view.lands.map(({ node }) => node.active)).toEqual([true, true, false]);
});

it.each([
  ['2+?=5', '3'],
  ['2+3=5|1,3,4', '3'],
  ['1+?+2=5|1,2,3', '2'],
  ['2+?=5|1,3,4', ''],
])('%s → %s is refused', async (text, answer) => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  await expect(ask(text, answer)).rejects.toThrow('TopicView116');
  vi.restoreAllMocks();
});
