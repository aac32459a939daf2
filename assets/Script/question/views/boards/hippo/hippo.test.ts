import { expect, it } from 'vitest';
import { askType } from '../../../testing/ask.tsx';
import { Option110 } from './Option110.ts';
import type { TopicView110 } from './TopicView110.ts';

async function askHippo(type: number, text: string, answer: string) {
  const asked = await askType<TopicView110>(type, text, answer);
  const { stage, view } = asked;
  const turn = () => stage.until(() => !view.locked);
  const leaf = (value: string) =>
    view.optionsNode.children.find((node) => node.getComponentInChildren(Option110)!.num === value)!;
  await turn();
  return { ...asked, turn, leaf };
}

it('after a wrong sign the place is free again, the right one is eaten before it counts', async () => {
  const { stage, view, results, leaf, turn } = await askHippo(110, '3?5|0', '<');
  await stage.tap(leaf('>'));
  expect([results, view.getUserAnswer()]).toEqual([[false], ['>']]);
  await stage.tap(leaf('<'));
  expect(results).toEqual([false]);
  await turn();
  expect(view.getUserAnswer()).toEqual(['?']);
  await stage.tap(leaf('<'));
  await stage.advance(2.5);
  expect([results, view.getUserAnswer()]).toEqual([[false], ['<']]);
  await stage.advance(0.6);
  expect(results).toEqual([false, true]);
});

it('a leaf counts over the open place only, and stays on the water', async () => {
  const { stage, view, results, leaf } = await askHippo(112, '?,4', '6');
  const six = leaf('6');
  const { x, y } = six.worldPosition;
  await stage.drag(six, view.questionBoard112_right.node);
  await stage.drag(six, view.masterSp.node);
  expect([results, view.getUserAnswer(), six.worldPosition]).toMatchObject([[], ['?', '4'], { x, y }]);
  await stage.drag(six, view.questionBoard112_left.node);
  expect(view.getUserAnswer()).toEqual(['6', '4']);
  await stage.advance(3.1);
  expect(results).toEqual([true]);
});

it('what a child left behind never reaches the next question', async () => {
  const { stage, view, results, next, turn, leaf } = await askHippo(110, '3?5|0', '<');
  await stage.tap(leaf('<'));
  await stage.advance(1);
  next('4?4|1', '=');
  await turn();
  await stage.advance(3);
  expect([results, view.getUserAnswer()]).toEqual([[], ['?']]);
});

it('scattered fruit lies apart from each other and from the number below', async () => {
  const { view } = await askHippo(111, '10?10', '=');
  const [fruit] = view.containers;
  const places = fruit!.children.map(({ x, y, scale }) => ({ x, y, size: 64 * scale }));
  expect(places).toHaveLength(10);
  const lowest = Math.min(...places.map(({ y, size }) => fruit!.y + y - size / 2));
  const { y, height } = view.leftLabel.node;
  expect(lowest).toBeGreaterThan(y + 0.3 * height);
  for (const [i, one] of places.entries())
    for (const other of places.slice(i + 1))
      expect(Math.hypot(one.x - other.x, one.y - other.y)).toBeGreaterThan(one.size);
});

it.each([
  [110, '3?5', '3?11|0'],
  [110, '3?5', '3?b'],
  [112, '?,4', ',4'],
  [119, '18?21', '18'],
])('type %i asks "%s" and refuses "%s"', async (type, good, bad) => {
  const { next } = await askHippo(type, good, '6');
  expect(() => next(bad, '6')).toThrow('config error');
});
