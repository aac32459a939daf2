import { expect, it } from 'vitest';
import { KEYBOARD } from '../../../../data/questions/keys.ts';
import { askType } from '../../../testing/ask.tsx';
import type { TopicView117 } from './TopicView117.ts';

it('what is typed is judged at the length of the answer; OK before that is wrong', async () => {
  const { stage, view, results, next } = await askType<TopicView117>(117, '9+3=?', '12');
  const press = async (digits: string) => {
    for (const digit of digits) {
      await stage.tap(view.keypad.getKeyNode(KEYBOARD.NUM, digit)!);
      await stage.advance(0.25);
    }
  };
  const turn = () => stage.until(() => !view.locked);
  await press('1');
  await turn();
  expect(view.answerNode.text).toBe('1');
  await press('3');
  await turn();
  expect([results, view.answerNode.text]).toEqual([[false], '']);
  await press('1');
  await stage.tap(view.keypad.Button_ok);
  await turn();
  await press('1');
  await stage.tap(view.keypad.Button_delete);
  await press('12');
  expect(results).toEqual([false, false]);
  // One fruit goes over to the nine.
  const { first, second } = view.box1Sp;
  await stage.advance(0.3);
  expect([first.children.length, second.children.length]).toEqual([10, 2]);
  await stage.advance(0.6);
  expect(results).toEqual([false, false, true]);

  next('9+10=?', '19');
  await turn();
  await stage.advance(0.1);
  expect([first.children.length, second.children.length]).toEqual([9, 10]);
  expect(() => next('9+11=?', '20')).toThrow('config error');
});
