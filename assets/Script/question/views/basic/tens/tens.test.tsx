import { expect, it } from 'vitest';
import { Label, type Node } from '#engine';
import breakTen from '../../../../../resources/Prefabs/TopicViews/TopicView_brokenTen.tsx';
import makeTen from '../../../../../resources/Prefabs/TopicViews/TopicView_round_up_num.tsx';
import { ask } from '../../../testing/ask.tsx';
import type { TenFrame } from './TenFrame.ts';
import type { TopicViewBrokenTen } from './TopicViewBrokenTen.ts';
import type { TopicViewRoundUpNum } from './TopicViewRoundUpNum.ts';

const textOf = (cell: Node) => cell.getChildByName('label')?.getComponent(Label)?.text;
const count = (frame: TenFrame, name: string) =>
  frame.node.children.filter((node) => node.isValid && node.name === name).length;

it.each([
  ['9+1+4=14,9+5=?', '14', ['1', '4'], -1, [1, 1]],
  ['3+?+9=13,4+9=13', '1', ['3', '?'], 1, [1, 1]],
  ['6+4+1=11,6+5=?', '11', ['4', '1'], -1, [4, 4]],
])(
  '%s: the smaller number is split, and so many apples move into the frame',
  (topic, answer, parts, side, moved) => {
    const { view } = ask<TopicViewRoundUpNum>(makeTen, 22, topic, answer);
    const cells = view.TopicContainer_node.children;
    const split = cells.find(({ name }) => name === 'Split');
    const link = cells.find(({ name }) => name === 'Link');
    const shown = cells.filter((cell) => cell.y === link!.y && cell !== link);
    expect(shown.map((cell) => (cell === view.answerNodeArr[0] ? '?' : textOf(cell)))).toEqual(parts);
    expect(Math.sign(link!.x - split!.x)).toBe(side);
    expect([count(view.tenFrame, 'Gold'), count(view.tenFrame, 'Gone')]).toEqual(moved);
  },
);

it('breaking ten: each place shows its number, the asked one is a blank', () => {
  const { view, next } = ask<TopicViewBrokenTen>(breakTen, 23, '3,13-5=8', '3');
  const slots = () =>
    view.currentTopic_node.children.map((slot) => {
      const cell = slot.children.find(({ isValid }) => isValid)!;
      return cell === view.answerNodeArr[0] ? '?' : textOf(cell);
    });
  expect(slots()).toEqual(['13', '5', '8', '?', '10', '5']);
  expect(count(view.tenFrame, 'Apple')).toBe(5 + 3);
  next('5,17-9=8', '1');
  expect(slots()).toEqual(['17', '9', '8', '7', '10', '?']);
});
