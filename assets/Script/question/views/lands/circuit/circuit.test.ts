import { expect, it, vi } from 'vitest';
import { KEYBOARD } from '../../../../data/questions/keys.ts';
import { askType } from '../../../testing/ask.tsx';
import type { TopicView109 } from './TopicView109.ts';

const ask = async (text = '456-122+120=?', answer = '454') => {
  const asked = await askType<TopicView109>(109, text, answer);
  const { view, stage } = asked;
  const type = async (digits: string) => {
    await stage.until(() => !view.locked);
    for (const digit of digits) {
      await stage.tap(view.keypad.getKeyNode(KEYBOARD.NUM, digit)!);
      await stage.advance(0.25);
    }
  };
  const wires = () => view.circuits.map(({ animation }) => animation);
  return { ...asked, type, wires };
};

it('the first result mends a wire, the final one lights the lamp; a wrong one is asked again alone', async () => {
  const { stage, view, results, type, wires, next } = await ask();
  await type('333');
  await stage.until(() => !view.locked);
  expect([results, wires()]).toEqual([[false], ['loop', 'loop']]);
  await type('334');
  await stage.until(() => !view.locked);
  expect([results, wires()]).toEqual([[false], ['live', 'loop']]);
  await type('45');
  await stage.tap(view.keypad.Button_ok);
  await stage.until(() => !view.locked);
  expect([results, wires()]).toEqual([
    [false, false],
    ['live', 'loop'],
  ]);
  await type('454');
  await stage.until(() => results.length > 2);
  expect([results, wires(), view.getUserAnswer()]).toEqual([
    [false, false, true],
    ['live', 'live'],
    ['334', '454'],
  ]);
  next('4-2-1=?', '1');
  await stage.advance(1);
  expect(wires()).toEqual(['loop', 'loop']);
});

it('what was superseded never reports', async () => {
  const { stage, results, type, next } = await ask('4-2-1=?', '1');
  await type('2');
  await type('1');
  next('5-2-1=?', '2');
  await stage.advance(6);
  expect(results).toEqual([]);
});

it.each([
  ['', '3'],
  ['3+5=?', '8'],
  ['3-5+4=?', '2'],
  ['3+5+4=?', 'x'],
])('"%s" → %s is refused', async (text, answer) => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  await expect(ask(text, answer)).rejects.toThrow('TopicView109');
  vi.restoreAllMocks();
});
