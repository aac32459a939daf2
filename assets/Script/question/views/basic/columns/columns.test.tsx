import { beforeAll, describe, expect, it } from 'vitest';
import chain from '../../../../../resources/Prefabs/TopicViews/TopicView_vertical_continous.tsx';
import digits from '../../../../../resources/Prefabs/TopicViews/TopicView_vertical_multiNumber.tsx';
import { ask } from '../../../testing/ask.tsx';
import { loadFormulaElements } from '../../../testing/formulaElements.ts';
import { readRows } from '../../../testing/readRows.ts';
import type { TopicViewVerticalMultiNumber } from './TopicViewVerticalMultiNumber.ts';

beforeAll(loadFormulaElements);

describe('columns', () => {
  it.each([
    [24, '35+47=??', '2,8', ['35', '+47', '=', '[1][0]']],
    [26, '123+4=???', '7,2,1', ['123', '+__4', '=', '[2][1][0]']],
    [42, '3?+4?=82', '5,7', ['3[0]', '+4[1]', '=', '82']],
    [27, '2.5+1.34=?', '3.84', ['2.5_', '+1.34', '=', '[0]___']],
    [28, '12+35=?-20=?', '47,27', ['12', '+35', '=', '[0]', '-20', '=', '[1]']],
  ])('of type %i: %s', (type, topic, answer, expected) => {
    const { view } = ask<TopicViewVerticalMultiNumber>(
      type === 27 || type === 28 ? chain : digits,
      type,
      topic,
      answer,
    );
    expect(readRows(view)).toEqual(expected);
  });

  it('pads and cuts decimals to two places in every step', () => {
    const { view } = ask<TopicViewVerticalMultiNumber>(chain, 27, '1.5+2.345=?-1=?', '3.84,2.84');
    expect(view.topicCharArr.join('')).toBe('1.50+2.34=?.00-1.00=?.00');
  });
});
