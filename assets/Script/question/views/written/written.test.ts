import { describe, expect, it } from 'vitest';
import type { FormulaElementAnswerBox } from '../../frame/formula/FormulaElementAnswerBox.ts';
import type { TopicViewBase } from '../../frame/TopicViewBase.ts';
import { askType } from '../../testing/ask.tsx';
import { readRows } from '../../testing/readRows.ts';

const boxes = (view: TopicViewBase) => view.answerBoxArr as FormulaElementAnswerBox[];

describe('written forms', () => {
  it.each([
    // A blank that no longer fits begins a row.
    [43, '1+2+3+4+5+6+7+8=?', '36', ['1+2+3+4+5+6+7+', '8=[0]_']],
    [45, '14+2 ? 13+2', '>', ['14+2[0] 13+2']],
    [47, '三百零五', '3,0,5', ['读作:三百零五', '写作:[0][1][2]']],
    [49, '25+17-8=?-8=?', '42,34', ['25+17-8', '=[0]-8', '=[1]']],
    [50, '23*45=????', '5,3,0,1', ['23', '45', '=×', '[3][2][1][0]']],
    [
      51,
      '23*45=???#??=????',
      '5,1,1,2,9,5,3,0,1',
      ['23', '45', '=×', '[2][1][0]', '[4][3]_', '=', '[8][7][6][5]'],
    ],
    [40, '45/7=?,1,2,3,4,5', '', ['45÷7=?', '[1]', '[0])45', '[2][3]', '=', '[4]']],
    // A product of one digit has one blank, whatever its code.
    [48, '7/2=?,4,3', '', ['3', '2)7', '[0]', '=', '1']],
    [
      52,
      '936/4=?|1,2,3,4,5,6',
      '',
      ['[0][4][10]', '4)936', '8__', '=', '[1][2][3]', '[5][6][7]', '=', '[8][9]', '[11][12]', '=', '[13]'],
    ],
    // A quotient digit 0 leaves the working as it is.
    [52, '618/3=?|1,2', '', ['[0][3][4]', '3)618', '6__', '=', '[1][2]', '18', '=', '0']],
    [57, '1-?/6=2/6', '1-4/6=2/6', ['1', '-', '[0]/6', '=', '2/6']],
    [57, '?/?+?/6=5/6', '1/6+4/6=5/6', ['[1]/[0]', '+', '[2]/6', '=', '5/6']],
  ])('type %i: %s', async (type, topic, answer, rows) => {
    expect(readRows((await askType(type, topic, answer)).view)).toEqual(rows);
  });

  it.each([
    [40, '45/7=?,1,2,3,4,5', '', '76423'],
    [52, '936/4=?|1,2,3,4,5,6', '', '21363120164160'],
    [51, '23*45=???#??=????', '5,1,1,2,9,5,3,0,1', '511295301'],
    // The number below the line comes first, and decides which of the answers is meant.
    [53, '3/4,?/?', '3,4|6,8', '86'],
    [55, '7,1/2,?/?', '7,2', '27'],
    [56, '2/3,4/6', '', '='],
    [57, '?/?+1/4=3/4', '2/4+1/4=3/4,1/2+1/4=3/4', '21'],
  ])('type %i: %s is answered', async (type, topic, answer, keys) => {
    const { press, results } = await askType(type, topic, answer);
    await press(keys);
    expect(results).toEqual([true]);
  });

  it.each([
    [53, '3/4,?/?', '3,4|6,8', '83'],
    [57, '?/6+?/6=5/6', '1/6+4/6=5/6,2/6+3/6=5/6', '24'],
  ])('type %i: answers of %s are not mixed', async (type, topic, answer, keys) => {
    const { press, results } = await askType(type, topic, answer);
    await press(keys);
    expect(results).toEqual([false]);
  });

  it('keeps a fraction with its upper number first', async () => {
    const { press, view } = await askType(53, '3/4,?/?', '3,4');
    await press('43');
    expect(boxes(view).map((box) => box.getInputLabel())).toEqual(['3', '4']);
  });

  it.each([
    [45, '14+2 > 13+2', '>'],
    [47, '三百零五', ''],
    [49, '25+17-8=?-8=?', '42'],
    [40, '45/0=?,1', ''],
    [52, '3/7=?|1', ''],
    [53, '3/0,?/?', '3,4'],
    [56, '3/4', ''],
  ])('type %i: what nobody can answer is not asked: %s', async (type, topic, answer) => {
    await expect(askType(type, topic, answer)).rejects.toThrow();
  });
});

describe('the delete key', () => {
  const typed = (view: TopicViewBase) =>
    boxes(view)
      .map((box) => box.getInputLabel() || (box.isActive ? '?' : '_'))
      .join('');

  it('takes back one digit of a long division', async () => {
    const { press, erase, view, results } = await askType(52, '936/4=?|1,2', '');
    await erase();
    await press('213');
    await erase();
    await erase();
    expect(typed(view)).toBe('2?____');
    await press('13634');
    expect(results).toEqual([true]);
  });

  it('takes back the last row of a long product', async () => {
    const { press, erase, view, results } = await askType(51, '23*45=???#??=????', '5,1,1,2,9,5,3,0,1');
    await press('51128');
    await erase();
    expect(typed(view)).toBe('511?_____');
    await erase();
    expect(typed(view)).toBe('?________');
    await press('511295301');
    expect(results).toEqual([true]);
  });
});
