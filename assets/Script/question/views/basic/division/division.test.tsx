import { beforeAll, expect, it } from 'vitest';
import shared from '../../../../../resources/Prefabs/TopicViews/TopicView_lookPictureDivision1/TopicView_lookPictureDivision1.tsx';
import { eventCenter } from '../../../../data/events/eventCenter.ts';
import { KEYBOARD, KEYBOARD_CLICK_EVENT } from '../../../../data/questions/keys.ts';
import { ask } from '../../../testing/ask.tsx';
import { loadFormulaElements } from '../../../testing/formulaElements.ts';
import type { TopicViewLookPictureDivision1 } from './TopicViewLookPictureDivision1.ts';

beforeAll(loadFormulaElements);

it.each([
  ['5*12', '5 5 2 left'],
  ['5*10', '5 5'],
  ['4*3', '3 left'],
  ['2*23', '2 2 2 2 2 2 2 2 2 2 2 1 left'],
  ['7*7', '7'],
])('pictures %s are shared out as %s', (picture, expected) => {
  const { view } = ask<TopicViewLookPictureDivision1>(shared, 41, `?/?=?,${picture}`, '1,1,1');
  const bowls = view.bowContainer.node.children.map((bowl) => {
    const count = bowl.getChildByName('pictures')!.children.length;
    return bowl.getChildByName('frame')!.active ? `${count}` : `${count} left`;
  });
  expect(bowls.join(' ')).toBe(expected);
  expect(view.bowContainer.node.width * view.bowContainer.node.scale).toBeLessThanOrEqual(632);
});

it.each([
  ['18', '36', true],
  ['18', '63', true],
  ['18', '33', false],
])('18 shared by 3 or by 6: %s, then %s', async (first, others, isRight) => {
  const { stage, results } = ask<TopicViewLookPictureDivision1>(shared, 41, '?/?=?,6*18', '18|6,3|3,6');
  for (const key of first + others) {
    eventCenter.emit(KEYBOARD_CLICK_EVENT, KEYBOARD.NUM, key);
    await stage.advance(0.1);
  }
  expect(results).toEqual([isRight]);
});
