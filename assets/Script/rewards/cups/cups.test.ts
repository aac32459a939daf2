/*
 * Opens the cabinet with a mocked backend answer and checks what a child would see on the shelves,
 * on the tabs and in the popup of a single cup. Each shelf is read back as a list of short
 * strings, so that one comparison covers names, pictures, greyness and order.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { Label, Sprite } from '#engine';
import { PopupResPath } from '../../data/paths.ts';
import type { Cup } from '../../net/api/learning.ts';
import { tumi } from '../../net/tumi.ts';
import { loadPopups, Parent } from '../../user/settings/testing/parent.ts';
import type { CupInfo } from './CupInfo.ts';
import type { CupList } from './CupList.ts';

let parent: Parent;

beforeAll(() => loadPopups(PopupResPath.CupList, PopupResPath.CupInfo));
beforeEach(() => {
  parent = new Parent();
});

/**
 * A cup that is not won gets no finish time. The status may also be true, which has to count as
 * won just like 1.
 */
const cup = (
  gradeType: number,
  gradeId: number,
  name: string,
  finishStatus: number | boolean,
  day = 18,
): Cup => ({
  ...{ gradeType, gradeId, knowledgePointId: 1, knowledgePointName: name },
  finishStatus: finishStatus as number,
  finishTime: finishStatus ? `2027-05-${day} 10:20:30` : '',
});

async function open(cups: Cup[]) {
  vi.spyOn(tumi.network, 'sendRequest').mockResolvedValue(cups);
  return parent.open<CupList>(PopupResPath.CupList, 'CupList');
}

const shelves = (list: CupList) =>
  list.listNode.children.map((row) =>
    [0, 1]
      .map((i) => row.getChildByName(`Item${i}`)!)
      .filter(({ active }) => active)
      .map((place) => {
        // A place reads like '乘法 3 grey': the name, the last character of the picture's path, and
        // whether it is grey.
        const { picture, grayscale } = place.getChildByName('cup')!.getComponent(Sprite)!;
        const name = place.getChildByName('bg_des/des')!.getComponent(Label)!.text;
        return `${name} ${picture.at(-1)}${grayscale ? ' grey' : ''}`;
      }),
  );

it('two cups on a shelf, those that are won first, and a tab for each grade', async () => {
  const list = await open([
    cup(2, 3, '乘法', 0),
    cup(1, 1, '数数', 1),
    cup(2, 3, '除法', true),
    cup(2, 3, '分数', 0),
  ]);
  // Both won cups have the same time, and on a tie the earlier one in the list counts, so it
  // begins with the grade of 除法. Sorting puts that cup first and leaves 乘法 before 分数, as they
  // came.
  expect(shelves(list)).toEqual([['除法 3', '乘法 3 grey'], ['分数 3 grey']]);
  expect(list.toggleContainer.children).toHaveLength(2);
  await parent.stage.tap(list.toggleContainer.children[1]!);
  // The reused row held two cups before; its second place has to be gone now.
  expect(shelves(list)).toEqual([['数数 0']]);
  await parent.stage.tap(list.toggleContainer.children[0]!);
  expect(shelves(list)[0]).toEqual(['除法 3', '乘法 3 grey']);

  await parent.stage.tap('Item0');
  await parent.stage.advance(0.6);
  const card = parent.stage.find('CupInfo').getComponent<CupInfo>('CupInfo')!;
  expect([card.title.text, card.date.text, card.light.active]).toEqual([
    '除法',
    '获得时间：2027-05-18',
    true,
  ]);
});

it('it begins with the grade of the latest cup', async () => {
  // The 19th beats the 17th, so the third tab is open at first. 加法 is not won and has no say in
  // it.
  const list = await open([cup(1, 1, '数数', 1, 17), cup(2, 1, '加法', 0), cup(2, 3, '除法', 1, 19)]);
  expect(shelves(list)).toEqual([['除法 3']]);
  await parent.stage.tap(list.toggleContainer.children[0]!);
  expect(shelves(list)).toEqual([['数数 0']]);
});

it('a cabinet without cups says so', async () => {
  const list = await open([]);
  expect([list.emptyNode.active, list.toggleContainer.active]).toEqual([true, false]);
});
