import { expect, it } from 'vitest';
import type { QuestionContext } from '../../frame/viewData.ts';
import { askType } from '../../testing/ask.tsx';
import { type SelectItem58, SelectItem58State } from './SelectItem58.ts';
import type { TopicView58 } from './TopicView58.ts';

const { Linkded } = SelectItem58State;

/** For each item on the left the one that it is linked with, and which are chosen. */
async function asked(topic: string, type = 59, context?: QuestionContext) {
  const { view, stage, results } = await askType<TopicView58>(type, topic, '', { context });
  const { leftItems: left, rightItems: right } = view;
  const look = () => left.map(({ mate }) => mate?.idx ?? '_').join('');
  const tap = async (...items: (SelectItem58 | undefined)[]) => {
    for (const item of items) await stage.tap(item!.node);
  };
  return { view, stage, results, left, right, look, tap };
}

it('items are linked by taps in any order; a tap on an end or on the line takes the link back', async () => {
  const { view, stage, left, right, look, tap } = await asked('3,1,2|2,3,1');
  await tap(left[0], right[1], right[0], left[1], left[2]);
  expect(look()).toBe('21_');
  await tap(right[1]);
  expect(look()).toBe('_1_');
  await tap(left[2]);
  const { node } = left[1]!.line!;
  await stage.tap(node.toWorld(node.width / 2, 0));
  expect([look(), view.btnReset.active, node.isValid]).toEqual(['___', false, false]);
});

it('a line follows the finger, and is gone where the finger lifts beside the items', async () => {
  const { stage, left, right, look } = await asked('3,1,2|2,3,1');
  await stage.drag(left[0]!.node, right[0]!.node);
  await stage.drag(right[1]!.node, left[0]!.node);
  expect(look()).toBe('2__');
  await stage.drag(left[0]!.node, { x: 384, y: 60 });
  expect(look()).toBe('___');
});

it('wrong links are told, then all begins anew; nothing can be changed meanwhile', async () => {
  const { view, stage, results, left, right, look, tap } = await asked('3,1|1,3,2');
  await tap(left[0], right[0], left[1], right[1]);
  await stage.tap(view.btnReset);
  expect([look(), results]).toEqual(['12', [false]]);
  await stage.advance(1);
  expect([look(), view.btnReset.active]).toEqual(['__', false]);
  // An item may be left over on the right.
  await tap(left[0], right[1], left[1], right[0]);
  expect([results, view.getUserAnswer()]).toEqual([
    [false, true],
    ['2', '1'],
  ]);
});

it('the placement test does not tell which links were right', async () => {
  const { stage, left, right, results } = await asked('3,1|1,3', 58, 'placement');
  for (const item of [left[0], right[0], left[1], right[1]]) await stage.tap(item!.node);
  await stage.advance(1.1);
  expect([results, left.map(({ state }) => state)]).toEqual([[false], [Linkded, Linkded]]);
});

it('shows the links of another time, as far as they were made', async () => {
  const { view, look, results } = await asked('3,1,2|2,3,1', 58);
  view.restoreUserAnswer(['2', '9']);
  expect([look(), results]).toEqual(['2__', []]);
});

it.each(['3,1', '3,1|3', '2,2|2,1', 'x|x'])('what cannot be linked is not asked: %s', async (topic) => {
  await expect(asked(topic)).rejects.toThrow();
});
