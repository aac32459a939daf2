import { expect, test, vi } from 'vitest';
import { Label, type Node } from '#engine';
import byte from '../../../../../resources/Prefabs/TopicViews/TopicView_byte_num.tsx';
import counting from '../../../../../resources/Prefabs/TopicViews/TopicView_counting_num.tsx';
import cube from '../../../../../resources/Prefabs/TopicViews/TopicView_cube_num.tsx';
import unknown from '../../../../../resources/Prefabs/TopicViews/TopicView_judgeSymbolWithUnknownNumber.tsx';
import line from '../../../../../resources/Prefabs/TopicViews/TopicView_line_num.tsx';
import order from '../../../../../resources/Prefabs/TopicViews/TopicView_order_num.tsx';
import recognize from '../../../../../resources/Prefabs/TopicViews/TopicView_recognize_num.tsx';
import { ask } from '../../../testing/ask.tsx';
import type { TopicViewByteNum } from './TopicViewByteNum.ts';
import type { TopicViewCountingNum } from './TopicViewCountingNum.ts';
import type { TopicViewCubeNum } from './TopicViewCubeNum.ts';
import type { TopicViewJudgeSymbolWithUnknownNumber } from './TopicViewJudgeSymbolWithUnknownNumber.ts';
import type { TopicViewLineNum } from './TopicViewLineNum.ts';
import type { TopicViewOrderNum } from './TopicViewOrderNum.ts';
import type { TopicViewRecognizeNum } from './TopicViewRecognizeNum.ts';

const valid = (node: Node) => node.children.filter(({ isValid }) => isValid);
const places = (node: Node) => valid(node).map(({ x, y }) => [x, y]);
const textOf = (cell: Node) => cell.getChildByName('label')!.getComponent(Label)!.text;

test('blocks of ten and single ones stand for the number, also after another question', () => {
  const { view, next } = ask<TopicViewRecognizeNum>(recognize, 16, '10+3=?', '13');
  const picture = view.PictureContainer_node;
  expect(places(picture)).toEqual([
    [-140, 0],
    [-10, 20],
    [20, -20],
    [50, 20],
  ]);
  next('10+10=?', '20');
  expect(places(picture)).toEqual([
    [-100, 0],
    [100, 0],
  ]);
  next('10+0=?', '10');
  expect(places(picture)).toEqual([[-140, 0]]);
  expect(view.answerNodeArr).toEqual([view.ResultContainer_node]);
});

test('tens and ones are piled upwards', () => {
  const { view } = ask<TopicViewCountingNum>(counting, 17, '0+2=?', '2');
  expect(places(view.PictureContainer_node)).toEqual([
    [5, -100],
    [5, -70],
  ]);
});

test.each([
  ['1+?=12', '十二', '1', 1],
  ['?+0=20', '二十', '0', 0],
])('%s reads "%s" and asks for one digit', (text, words, given, asked) => {
  const { view } = ask<TopicViewByteNum>(byte, 18, text, '2');
  const cells = view.ResultContainer_node.children;
  expect(view.TopicTitle_label.text).toBe(words);
  expect(textOf(cells[1 - asked]!)).toBe(given);
  expect(view.answerNodeArr).toEqual([cells[asked]]);
});

test.each([
  ['11-12-13-?-15', ['11,', '12,', '13,', '?', ',15'], 1],
  ['?-2-3-4-5-6', ['?', ',2,', '3,', '4,', '5,', '6'], 0.9],
  ['5-10-?', ['5,', '10,', '?'], 1],
])('%s is written with commas around the blank', (text, shown, scale) => {
  const { view } = ask<TopicViewOrderNum>(order, 19, text, '1');
  const row = view.TopicContainer_node;
  expect(row.children.map((cell) => (cell === view.answerNodeArr[0] ? '?' : textOf(cell)))).toEqual(shown);
  expect(row.scale).toBe(scale);
  expect(view.node.width).toBeCloseTo(row.width * scale);
});

/** Jumps as [from, to], read from where the arcs are drawn. */
test.each([
  [
    '19-3-2=?',
    '14',
    [
      [19, 16],
      [16, 14],
    ],
  ],
  [
    '12+5-3=?',
    '14',
    [
      [12, 17],
      [17, 14],
    ],
  ],
  ['?+3=18', '15', [[15, 18]]],
  ['12+?=15', '3', [[12, 15]]],
])('the jumps of %s land on their numbers', (text, answer, jumps) => {
  const { view } = ask<TopicViewLineNum>(line, 20, text, answer);
  const arcs = view.AxisContainer.children.map(({ x, width, scaleX }) => {
    const numberAt = (place: number) => Math.round(15 + place / 57);
    return [numberAt(x + (width / 2) * scaleX), numberAt(x - (width / 2 - 10) * scaleX)];
  });
  expect(arcs).toEqual(jumps);
});

test.each([
  ['12-9=?,9+3=12', '3', 9, 12],
  ['8+?=13,13-8=5', '5', 8, 13],
  ['0+?=20,20-0=20', '20', 0, 20],
  ['?-9=x,9+3=12', '3', 0, 0],
])('the cubes of %s have a colour for each part', (text, answer, first, total) => {
  const { view } = ask<TopicViewCubeNum>(cube, 21, text, answer);
  const cubes = view.PictureContainer_node.children;
  expect(cubes).toHaveLength(total);
  expect(cubes.filter(({ name }) => name === 'First')).toHaveLength(first);
  expect(cubes.slice(10).every(({ y }) => y === -40)).toBe(true);
  expect(view.SecondTopic_node.children).toHaveLength(5);
});

test.each<[string, string[], string[]]>([
  ['x+5?x+3', ['Unknown', 'label'], ['+5', '+3']],
  ['3+x?5+x', ['label', 'Unknown'], ['3+', '5+']],
  ['x+5?3+x', ['Unknown', 'label'], ['+5', '3+']],
])('%s hides the same number on both sides', (text, order, labels) => {
  const complaint = vi.spyOn(console, 'error').mockImplementation(() => {});
  const { view, next } = ask<TopicViewJudgeSymbolWithUnknownNumber>(unknown, 25, 'x+1?x+2', '<');
  next(text, '>');
  const sides = [view.containerLeft, view.containerRight].map(valid);
  for (const side of sides) expect(side.map(({ name }) => name)).toEqual(order);
  expect([view.labelLeft.text, view.labelRight.text]).toEqual(labels);
  expect(complaint).toHaveBeenCalledTimes(text === 'x+5?3+x' ? 1 : 0);
  complaint.mockRestore();
});
