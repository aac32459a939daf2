import { describe, expect, it } from 'vitest';
import split from '../../../../../resources/Prefabs/TopicViews/TopicView_numResolve.tsx';
import pictures from '../../../../../resources/Prefabs/TopicViews/TopicView_pictureMerge_numResolve.tsx';
import { eventCenter } from '../../../../data/events/eventCenter.ts';
import { KEYBOARD, KEYBOARD_CLICK_EVENT } from '../../../../data/questions/keys.ts';
import { Blank } from '../../../frame/cells/Blank.ts';
import { ask } from '../../../testing/ask.tsx';
import type { TopicViewNumResolve } from './TopicViewNumResolve.ts';
import type { TopicViewPictureResolveNumResolve } from './TopicViewPictureResolveNumResolve.ts';

const SEVEN = '1,6|2,5|3,4|4,3|5,2|6,1';

const press = (keys: string) => {
  for (const key of keys)
    if (key === '!') eventCenter.emit(KEYBOARD_CLICK_EVENT, KEYBOARD.OK);
    else eventCenter.emit(KEYBOARD_CLICK_EVENT, KEYBOARD.NUM, key);
};

describe('a number that splits', () => {
  it.each([
    ['7-?-?', SEVEN, '34', [true]],
    ['7-?-?', SEVEN, '33', [false]],
    ['7-?-?', SEVEN, '9', []],
    ['7-?-?', SEVEN, '95', [false]],
    ['7-?-?', SEVEN, '3!', [false]],
    ['12-?-?', '10,2|11,1', '102', [true]],
    ['12-?-?', '10,2|11,1', '10', []],
    ['?-4-6', '10', '10', [true]],
    ['5-2-?', '3', '4', [false]],
  ])('%s with %s: typing %s reports %j', (topic, answer, keys, expected) => {
    const { results } = ask<TopicViewNumResolve>(split, 8, topic, answer);
    press(keys);
    expect(results).toEqual(expected);
  });

  it('marks only what is wrong, and begins anew when it is emptied', () => {
    const { view, results } = ask<TopicViewNumResolve>(split, 8, '7-?-?', SEVEN);
    const blanks = () => view.answerNodeArr.map((node) => node.getComponent(Blank)!);
    press('24');
    expect(blanks().map(({ verdict }) => verdict)).toEqual([null, 'wrong']);
    view.clearAnswerUI();
    expect(blanks().map(({ text, focused }) => [text, focused])).toEqual([
      ['', true],
      ['', false],
    ]);
    press('25');
    expect(results).toEqual([false, true]);
  });
});

it('pictures show every number, also the one that is asked for', async () => {
  const { view, stage, next } = ask<TopicViewPictureResolveNumResolve>(pictures, 12, '5-?-1,?-1-5', '4');
  const counts = () =>
    [view.background_top_node, view.background_bottom_left_node, view.background_bottom_right_node].map(
      ({ children }) => children.map((grid) => grid.children.length),
    );
  await stage.advance(0.5);
  expect(counts()).toEqual([[4], [1], [5]]);
  next('3-1-?,1-?-3', '2');
  await stage.advance(0.5);
  expect(counts()).toEqual([[1], [2], [3]]);
});
