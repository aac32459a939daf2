import { expect, it } from 'vitest';
import { askType } from '../../testing/ask.tsx';
import type { ChoiceView } from './ChoiceView.ts';
import { Option60State } from './Option60.ts';

const { Normal, Right, Wrong } = Option60State;

const asked = askType<ChoiceView>;
const states = ({ options }: ChoiceView) => options.map(({ state }) => state);

it.each([
  [60, '2|3|x|4', '3', [2, 3, 4]],
  // The last field says how the things stand.
  [62, '3|5|4|0', '5', [3, 5, 4]],
  [95, '4|6|5', '6', [4, 6]],
  [94, '4|6|5', '6', [4, 6, 5]],
  [63, '3,5|2', '5', [3, 5]],
  [64, '3,7,x,9,2', '7', [3, 7, 0, 9]],
  [65, '2+3=5|3+2=5|5-2=3', '2', ['2+3=5', '3+2=5', '5-2=3']],
])('type %i: %s offers its cards', async (type, topic, answer, cards) => {
  const { view } = await asked(type, topic, answer);
  expect(view.options.map(({ data }) => data)).toEqual(cards);
});

it('a wrong card can be forgotten before the next try; a right one stays', async () => {
  const { view, stage, results } = await asked(65, '2+3=5|3+2=5|5-2=3', '2');
  const [first, second, third] = view.options.map(({ node }) => node);
  await stage.tap(first!);
  await stage.tap(second!);
  expect([states(view), results]).toEqual([[Wrong, Normal, Normal], [false]]);
  await stage.advance(1.5);
  expect(states(view)).toEqual([Normal, Normal, Normal]);
  await stage.tap(second!);
  await stage.advance(2);
  await stage.tap(third!);
  expect([states(view), results, view.getUserAnswer()]).toEqual([
    [Normal, Right, Normal],
    [false, true],
    ['2'],
  ]);
});

it('shows a card that was chosen at another time', async () => {
  const { view } = await asked(64, '3,7,5,9', '5');
  view.restoreUserAnswer(['5']);
  expect(states(view)).toEqual([Normal, Normal, Right, Normal]);
});

it('the placement test does not tell which card was right', async () => {
  const { view } = await asked(64, '3,7,5,9', '5', { context: 'placement' });
  const [wrong, , right] = view.options;
  wrong!.state = Wrong;
  right!.state = Right;
  expect(wrong!.bg.picture).toBe(right!.bg.picture);
  expect([wrong, right].some((card) => card!.resultIcon.node.active)).toBe(false);
});

it.each([
  [60, '3|5', '4'],
  [61, '3|5000', '3'],
  [62, '3|5|0', 'x'],
  [63, '2,6', '6'],
  [65, '2+3=5|3+2=5', '3'],
  [65, '2+3|3+2=5', '1'],
])('type %i: what nobody can answer is not asked: %s', async (type, topic, answer) => {
  await expect(asked(type, topic, answer)).rejects.toThrow();
});
