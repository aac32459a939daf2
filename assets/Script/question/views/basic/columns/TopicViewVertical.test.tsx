import { expect, it } from 'vitest';
import { Label, type Node } from '#engine';
import prefab from '../../../../../resources/Prefabs/TopicViews/TopicView_vertical.tsx';
import { ask } from '../../../testing/ask.tsx';
import { OriginalEqualVertical } from './OriginalEqualVertical.ts';
import type { TopicViewVertical } from './TopicViewVertical.ts';

/** Rows from the top down, with the sign at their left. */
function rows(view: TopicViewVertical): string[] {
  const cells = view.currentTopic_node.children.filter(({ isValid }) => isValid);
  const textOf = (cell: Node): string => {
    if (cell === view.answerNodeArr[0]) return '?';
    if (cell.name === 'EqualVertical') return '=';
    const labels = cell.getComponentsInChildren(Label);
    return labels
      .sort((a, b) => a.node.worldPosition.x - b.node.worldPosition.x)
      .map(({ text }) => text)
      .join('');
  };
  const heights = [...new Set(cells.map(({ y }) => y))].sort((a, b) => b - a);
  return heights.map((height) =>
    cells
      .filter(({ y }) => y === height)
      .sort((a, b) => a.x - b.x)
      .map(textOf)
      .join(''),
  );
}

it.each([
  [5, '35+42=?', '77', ['35', '+42', '=', '?'], '35+42= ? '],
  [5, '?=35+42', '77', ['35', '+42', '=', '?'], '? =35+42'],
  [5, '77=35+?', '42', ['35', '+?', '=', '77'], '77=35+ ? '],
  [6, '14+2?13+2', '>', ['1413', '+2+2', '?'], '14+2 ? 13+2'],
])('type %i, %s stands in columns, and above them in a line', (type, topic, answer, expected, line) => {
  const { view } = ask<TopicViewVertical>(prefab, type, topic, answer);
  expect(rows(view).sort()).toEqual([...expected].sort());
  expect(view.curTopic_node.getChildByName('label')!.getComponent(Label)!.text).toBe(line);
});

it.each([
  ['35+47=?', '82', 'Button_advance'],
  ['35+?=77', '42', undefined],
  ['52-17=?', '35', 'Button_retreat'],
  ['7-5=?', '2', undefined],
  ['58-17=?', '41', undefined],
])('%s: the child can note what is carried or borrowed', async (topic, answer, offered) => {
  const { view, stage } = ask<TopicViewVertical>(prefab, 5, topic, answer);
  const bar = view.node.getComponentInChildren(OriginalEqualVertical)!;
  const shown = () =>
    bar.node.children.filter(({ active, name }) => active && name !== 'Bar').map(({ name }) => name);
  expect(shown()).toEqual(offered ? [offered] : []);
  if (!offered) return;
  await stage.tap(offered);
  expect(shown()).toHaveLength(2);
  await stage.advance(0.5);
  await stage.tap(`${offered}_cancel`);
  expect(shown()).toEqual([offered]);
});
