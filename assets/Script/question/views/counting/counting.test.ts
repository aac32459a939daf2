import { expect, test } from 'vitest';
import { Label, type Node, Sprite } from '#engine';
import type { TopicViewBase } from '../../frame/TopicViewBase.ts';
import { askType } from '../../testing/ask.tsx';

/** The pictures that stand on each field, by their last names. */
const fields = (view: TopicViewBase) =>
  [...view.node.walk()]
    .filter((node) => node.activeInHierarchy && node.children.some(({ name }) => name === 'Thing'))
    .map((node) => things(node).map((thing) => thing.getComponent(Sprite)!.picture.split('/').at(-1)));
const things = (node: Node) => node.children.filter(({ name, isValid }) => name === 'Thing' && isValid);
const counts = (view: TopicViewBase) => fields(view).map(({ length }) => length);
const texts = (view: TopicViewBase) =>
  view.node
    .getComponentsInChildren(Label)
    .filter(({ node, text }) => node.activeInHierarchy && text && text !== '?')
    .map(({ text }) => text)
    .join(' ');

test.each([
  [66, '7|0', '7', [7], ''],
  [66, '20|1', '20', [20], ''],
  [67, '3|5|2', '3,5,2', [10], ''],
  [68, '3,?,5', '4', [3, 4, 5], '3 5'],
  [68, '?,2', '6', [6, 2], '2'],
  [69, '?,6', '8', [8, 6], '6 >'],
  [69, '4,?', '4', [4, 4], '4 ='],
  [71, '7?5|1', '>', [7, 5], ''],
  [72, '12?9', '>', [12, 9], '12 9'],
  [73, '4|3', '4', [7], '有 个？'],
  [73, '3,2', '5', [3, 2], '有 个？'],
  [74, '3+?=7', '4', [3, 4], '3 + = 7'],
  [74, '?-4=5', '9', [9], '- 4 = 5'],
  [79, '3+?=7|3+?=7', '4', [3, 7], '7 3'],
])('type %i shows "%s"', async (type, text, answer, shown, written) => {
  const { view } = await askType(type, text, answer);
  expect([counts(view), texts(view)]).toEqual([shown, written]);
});

test('groups differ, and look-alikes are no copies', async () => {
  const kinds = (view: TopicViewBase) => fields(view).flatMap((field) => [...new Set(field)]);
  expect(new Set(kinds((await askType(68, '3,?,5', '4')).view)).size).toBe(3);
  const [field] = fields((await askType(73, '4|3', '4')).view);
  expect([new Set(field!.slice(0, 4)).size, new Set(field!.slice(4)).size, new Set(field).size]).toEqual([
    1, 1, 2,
  ]);
});

test('what is taken away is crossed out', async () => {
  const { view } = await askType(74, '9-?=5', '4');
  const crossed = [...view.node.walk()]
    .filter(({ name, isValid }) => name === 'Thing' && isValid)
    .map((thing) => thing.children.length);
  expect(crossed.join('')).toBe('000001111');
});

test.each([
  [66, '7', '7'],
  [66, 'x|0', '7'],
  [67, '1|1|1|1', '1,1,1,1'],
  [69, '4', '4'],
  [71, '75', '>'],
  [74, '3+4', '7'],
  [79, '3+?=7', '4'],
  [75, '2+?=5', '3'],
  [76, '2+3=5|1,2,3', '3'],
  [78, '3+?', '4'],
])('type %i passes "%s" over', async (type, text, answer) => {
  await expect(askType(type, text, answer)).rejects.toThrow();
});

test.each([
  [74, '?+?=7', '3,4', ['34', '43'], '33'],
  [79, '7=?+?|7=?+?', '4,3|3,4', ['34', '43'], '33'],
  [70, '?,5,?', '4,6|6,4', ['46', '64'], '66'],
  [86, '3,+,?,=,?', '5,8', ['58'], '85'],
  [67, '3|12', '3,12', ['312'], '313'],
])('type %i with "%s" takes every right answer', async (type, text, answer, right, wrong) => {
  const { view, press, results } = await askType(type, text, answer);
  for (const keys of [...right, wrong]) {
    await press(keys);
    view.clearAnswerUI();
  }
  expect(results).toEqual([...right.map(() => true), false]);
});
