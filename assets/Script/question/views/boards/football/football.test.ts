/*
 * Plays the two football question types on a test stage, by tapping keypad keys and comparing the
 * reported results and the texts in the blanks. askPitch asks a question, waits until the view
 * takes input and adds helpers to press digits, wait for the next turn and read the blanks. One
 * case calls askType directly because it needs another context.
 */
import { expect, it } from 'vitest';
import { KEYBOARD } from '../../../../data/questions/keys.ts';
import { askType } from '../../../testing/ask.tsx';
import type { NumberLineView } from './NumberLineView.ts';

async function askPitch(type: number, text: string, answer: string) {
  const asked = await askType<NumberLineView>(type, text, answer);
  const { stage, view } = asked;
  const turn = () => stage.until(() => !view.locked);
  const press = async (digits: string) => {
    for (const digit of digits) {
      await stage.tap(view.keypad.getKeyNode(KEYBOARD.NUM, digit)!);
      // Time passes after every digit, so "14" takes half a second of stage time.
      await stage.advance(0.25);
    }
  };
  const seen = () => view.answerNodes.map(({ text }) => text);
  await turn();
  return { ...asked, turn, press, seen };
}

it('behind the first of two gaps only the second one is to be typed again', async () => {
  const { stage, view, results, press, seen, turn } = await askPitch(120, '17,?,15,?,13', '16,14');
  await press('15');
  await turn();
  expect([results, seen()]).toEqual([[false], ['', '']]);
  // The right 16 reports nothing by itself. Only the wrong 15 behind it adds a second false.
  await press('1615');
  await turn();
  expect([results, seen()]).toEqual([
    [false, false],
    ['16', ''],
  ]);
  await press('1');
  await stage.tap(view.keypad.Button_delete);
  expect(seen()).toEqual(['16', '']);
  await press('14');
  // The kicker stands behind the ball, which flies to the left.
  expect([view.spCharacter.node.x, view.spCharacter.node.scaleX, view.ball!.node.scaleX]).toEqual([
    7 * 66.2 + 50,
    -1,
    -1,
  ]);
  await stage.advance(6);
  expect(results).toEqual([false, false, true]);
});

it('OK without an answer is wrong, and nothing counts while the kicker runs', async () => {
  const { stage, view, results, press, seen, next } = await askPitch(121, '11+?=12', '1');
  await stage.tap(view.keypad.Button_ok);
  await stage.advance(0.6);
  expect(results).toEqual([false]);
  // The question changes while the miss is still playing. The digits that follow must reach
  // neither the old scene nor the new one.
  next('18-5-1=?', '12');
  await press('12');
  expect(seen()).toEqual(['']);
});

it('in the practice of wrong questions a late OK says nothing about a scene that was just built', async () => {
  const { stage, view, results } = await askType<NumberLineView>(121, '11+?=12', '1', {
    context: 'practice',
  });
  await stage.until(() => !view.locked);
  await stage.tap(view.keypad.Button_ok);
  // The same 0.6 seconds bring a false in the case above; in this context the list must stay
  // empty.
  await stage.advance(0.6);
  expect(results).toEqual([]);
});

it.each([
  ['?+2+4=18', '12'],
  ['12+2+2=?', '16'],
  ['18-5-1=?', '12'],
  ['10+10=?', '20'],
])('the ball jumps "%s" into the goal', async (text, answer) => {
  const { stage, view, results, press } = await askPitch(121, text, answer);
  await press(answer);
  await stage.until(() => results.length, 8);
  expect([results, view.ball]).toEqual([[true], null]);
});

it('a kick that was skipped never reports', async () => {
  const { stage, results, next, press } = await askPitch(120, '11,12,13,?,15', '14');
  await press('14');
  // Long enough for the kick to be under way, but not for its report. The six seconds afterwards
  // would show a late one.
  await stage.advance(1.5);
  next('11,?,13,14,15', '12');
  await stage.advance(6);
  expect(results).toEqual([]);
});

it.each([
  [120, '11,?,13', '12', '9,?,11'],
  [120, '11,?,13', '12', '11,12,13'],
  [121, '11+1=?', '12', '11+11=?'],
  [121, '11+1=?', '12', '11+2=?'],
])('type %i asks "%s" → %s and refuses "%s"', async (type, good, answer, bad) => {
  // The good question is built first, so the error can only come from the bad one: a number off
  // the line, a row without a gap, a jump of 11 steps, and 11+2, which does not make 12.
  const { next } = await askPitch(type, good, answer);
  expect(() => next(bad, answer)).toThrow();
});
