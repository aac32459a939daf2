import { expect, test } from 'vitest';
import { Label } from '#engine';
import across from '../../../resources/Prefabs/TopicViews/TopicView_across.tsx';
import { TOPICTYPE } from '../../data/questions/topicTypes.ts';
import { ask } from '../testing/ask.tsx';
import type { TopicViewAcross } from '../views/basic/TopicViewAcross.ts';

const { across_number, across_symbol, size_symbol } = TOPICTYPE;

test.each([
  [across_number, '12+5=?', '17', 490, 1],
  [across_number, '3*4=?', '1234', 560, 1],
  [across_symbol, '9-3?5', '>', 400, 1],
  [size_symbol, '111111?1111111', '<', 940, 610 / 940],
  [across_number, '三+5=?', '8', 450, 1],
])('a row of type %i, "%s", fits its width and stands in the middle', (type, text, answer, length, scale) => {
  const { view } = ask<TopicViewAcross>(across, type, text, answer);
  const row = view.currentTopic_node;
  expect(row.scale).toBeCloseTo(scale);
  expect(row.x).toBeCloseTo((-length * scale) / 2);
  expect(view.topicJudge_sp!.node.x).toBeCloseTo((length * scale) / 2 + 50);
  expect(view.answerNodeArr).toHaveLength(1);
});

test('signs are written as a child knows them, and the next question takes the place of the last', () => {
  const { view, next } = ask<TopicViewAcross>(across, across_number, '8*2/4=?', '4');
  const texts = () =>
    view.currentTopic_node.children
      .filter((cell) => cell.isValid)
      .map((cell) => cell.getChildByName('label')!.getComponent(Label)!.text);
  expect(texts().slice(0, 4)).toEqual(['8', '×', '2', '÷']);
  view.updateAnswerUI('4');
  expect(texts().at(-1)).toBe('4');
  next('1+1=?', '2');
  expect(texts()).toHaveLength(5);
});

test('little pictures come one each frame', async () => {
  const { view, stage } = ask<TopicViewAcross>(across, across_number, '3*4=?', '12');
  view.createLittleElements(view.node, 3, 12, 0);
  const grid = view.node.children.at(-1)!;
  await stage.advance(0.1);
  expect(grid.children.length).toBeLessThan(8);
  await stage.advance(0.2);
  expect(grid.children).toHaveLength(12);
  expect([grid.width, grid.height]).toEqual([4 * 60 + 3 * 10, 180]);
});
