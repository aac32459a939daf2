/*
 * Asks array questions on a stage through `ask` and looks at the nodes that result: the text in
 * the rows, the kind and number of pictures, and where things stand. `read` turns a row into a
 * string, so that one case can compare it before typing, after typing and after clearing.
 */
import { expect, test } from 'vitest';
import { type Element, Label, type Node } from '#engine';
import Type_29 from '../../../../../resources/Prefabs/TopicViews/Type_29.tsx';
import Type_30 from '../../../../../resources/Prefabs/TopicViews/Type_30.tsx';
import Type_31 from '../../../../../resources/Prefabs/TopicViews/Type_31.tsx';
import Type_32 from '../../../../../resources/Prefabs/TopicViews/Type_32.tsx';
import Type_33 from '../../../../../resources/Prefabs/TopicViews/Type_33.tsx';
import Type_34 from '../../../../../resources/Prefabs/TopicViews/Type_34.tsx';
import Type_36 from '../../../../../resources/Prefabs/TopicViews/Type_36.tsx';
import Type_37 from '../../../../../resources/Prefabs/TopicViews/Type_37.tsx';
import { Blank } from '../../../frame/cells/Blank.ts';
import { ask } from '../../../testing/ask.tsx';
import type { Type_33 as Type33View } from './Type_33.ts';

/** What stands in a row, "_" for an empty blank. */
function read(row: Node): string {
  // Cells that are no longer valid don't count, so a rewritten row reads as its present cells.
  return row.children
    .filter(({ isValid }) => isValid)
    .map((cell) => {
      const blank = cell.getComponent(Blank);
      return blank ? blank.text || '_' : cell.getChildByName('label')!.getComponent(Label)!.text;
    })
    .join('');
}

// Typed digits run on from blank to blank: "121" for the answers "12,12" fills the first blank
// with 12 and leaves 1 in the second. For type 37, "84" begins the second of its two right ways. A
// wrong digit shows as well, as 零 does where 4 is right.
test.each<[number, Element, string, string, string, string[], string[]]>([
  [29, Type_29, '3*4=?+4*3=?,3*4', '12,12', '121', ['3×4=_，4×3=_'], ['3×4=12，4×3=1']],
  [31, Type_31, '?+?+?=12,3*4', '4', '4', ['_+_+_=12'], ['4+4+4=12']],
  [33, Type_33, 'x*4=?|3|5,3*4', '12,20', '122', ['3×4=_', '5×4=_'], ['3×4=12', '5×4=2']],
  [34, Type_34, '?+?=2*?', '4', '4', ['_+_=2×_'], ['4+4=2×4']],
  [36, Type_36, '3*5=15,三乘?等于十五', '5', '5', ['3×5=15', '三乘_等于十五'], ['3×5=15', '三乘五等于十五']],
  [36, Type_36, '5*4=20,五乘?等于二十', '4', '0', ['5×4=20', '五乘_等于二十'], ['5×4=20', '五乘零等于二十']],
  [37, Type_37, '4+4=?,?*?=8', '8,2,4|8,4,2', '84', ['4+4=_', '_×_=8'], ['4+4=8', '4×_=8']],
])('type %i shows its rows and what is typed', (type, prefab, text, answer, typed, empty, filled) => {
  const { view } = ask(prefab, type, text, answer);
  const rows = view.node.getChildByName('Stack/Rows')!.children;
  expect(rows.map(read)).toEqual(empty);
  view.updateAnswerUI(typed);
  expect(rows.map(read)).toEqual(filled);
  view.clearAnswerUI();
  expect(rows.map(read)).toEqual(empty);
});

// The second text names all three things, but the view keeps the first two in the order of its own
// list, 水母 and 贝壳, and then sorts them by place, 2 before 5. With one name it draws two at random,
// so only their difference can be checked.
test.each([
  ['贝壳比水母多?个', ['shell', 'jellyfish']],
  ['鱼比水母和贝壳多?个', ['jellyfish', 'shell']],
  ['鱼多?个', null],
])('"%s" is asked with the things that it names', async (text, kinds) => {
  // The part after the comma becomes the perform text, here two arrays of 8 and 6 pictures.
  const { view, stage } = ask(Type_30, 30, `${text},2*4|2*3`, '2');
  await stage.advance(0.5);
  const area = view.node.getChildByName('Stack/PerformView')!;
  const [top, bottom] = area.children.map((array) => array.getChildByName('Pictures')!.children);
  expect([top!.length, bottom!.length]).toEqual([8, 6]);
  const shown = [top![0]!.name, bottom![0]!.name];
  if (kinds) expect(shown).toEqual(kinds);
  else expect(shown[0]).not.toBe(shown[1]);
  expect(area.children[0]!.y).toBeGreaterThan(area.children[1]!.y);
});

test('an array of no size is left out, and the next question begins anew', async () => {
  const { view, stage, next } = ask(Type_29, 29, '2*3=?+3*2=?,0*x', '6,6');
  const area = view.node.getChildByName('Stack/PerformView')!;
  // A count must be a whole number above 0, so "0*x" leaves the area empty and its height 0.
  expect(area.children).toHaveLength(0);
  const { height } = view.node;
  next('2*3=?+3*2=?,2*3', '6,6');
  await stage.advance(0.5);
  expect(area.children[0]!.getChildByName('Pictures')!.children).toHaveLength(6);
  expect(view.node.height).toBeGreaterThan(height + 100);
});

test.each([
  [1365, false],
  [792, true],
])('with a height of %i for the question, equations give way to the pictures: %s', (height, givesWay) => {
  const size = { width: 768, height };
  const { view } = ask(Type_32, 32, '?*?=49,7*7', '7,7', size);
  expect(view.node.getChildByName('Stack/Rows')!.scale < 1).toBe(givesWay);
  const two = ask<Type33View>(Type_33, 33, 'x*6=?|5|6,5*6', '30,36', size).view;
  const [top, bottom] = [two.currentTopicTop_node, two.currentTopicBottom_node];
  // Side by side, both equations share one y and the first ends before the second begins; stacked,
  // neither holds.
  expect(top.y === bottom.y).toBe(givesWay);
  expect(top.boxInWorld.x + top.boxInWorld.width <= bottom.boxInWorld.x).toBe(givesWay);
});
