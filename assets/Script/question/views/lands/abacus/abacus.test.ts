import { expect, it, vi } from 'vitest';
import { KEYBOARD } from '../../../../data/questions/keys.ts';
import type { QuestionContext } from '../../../frame/viewData.ts';
import { askType } from '../../../testing/ask.tsx';
import { Bead122 } from './Bead122.ts';
import type { TopicView122 } from './TopicView122.ts';

const ask = async (text: string, answer: string, context?: QuestionContext) => {
  const asked = await askType<TopicView122>(122, text, answer, { context });
  const { view, stage } = asked;
  /** Those on the rods, from below: their colours, and "-" where they have been taken away. */
  const beads = () =>
    [view.abacus.tensContainer, view.abacus.onesContainer].map((rod) =>
      rod
        .getComponentsInChildren(Bead122)
        .map((bead) => (bead.isSubtrahend() ? '-' : bead.spine.skin[0]))
        .join(''),
    );
  const type = async (...keys: string[]) => {
    for (const key of keys) {
      const { keypad } = view;
      const { Button_ok: ok, Button_delete: del } = keypad;
      await stage.tap({ ok, del }[key] ?? keypad.getKeyNode(KEYBOARD.NUM, key)!);
      await stage.advance(0.25);
    }
  };
  return { ...asked, beads, type, ready: () => stage.until(() => !view.locked) };
};

it.each([
  ['36', '36', ['rrr', 'yyyyyy']],
  ['8+5=?', '13', ['', 'yyyyyyyybbbbb']],
  ['25-13=?', '12', ['r-', 'yy---']],
  ['3+?=8', '5', ['', 'yyybbbbb']],
  ['?', '40', ['rrrr', '']],
])('the beads of %s', async (text, answer, rods) => {
  const { beads, ready, stage, view } = await ask(text, answer);
  await ready();
  expect(beads()).toEqual(rods);
  await stage.advance(0.6);
  for (const bead of view.abacus.onesContainer.getComponentsInChildren(Bead122))
    expect(bead.node.position).toEqual(bead.targetPos);
});

it('two digits are judged at once, fewer with OK; then the beads leave', async () => {
  const { stage, view, results, beads, type, ready, next } = await ask('12+5=?', '17');
  await ready();
  await type('1', 'ok');
  await ready();
  expect([results, beads()]).toEqual([[false], ['r', 'yybbbbb']]);
  await type('1', '8');
  await ready();
  await type('1', '7');
  await stage.until(() => results.length > 2);
  expect([results, beads(), view.getUserAnswer()]).toEqual([[false, false, true], ['', ''], ['17']]);
  next('5', '5');
  await ready();
  expect(beads()).toEqual(['', 'yyyyy']);
});

it('what is typed while the beads still fly is the answer', async () => {
  const { view, type, results, stage } = await ask('38', '38');
  await type('3', '9', 'del', '8');
  expect([view.locked, results]).toEqual([true, []]);
  await stage.until(() => results.length);
  expect(results).toEqual([true]);
});

it('a question that comes early finds no beads of the last one', async () => {
  const { stage, beads, ready, next } = await ask('99', '99');
  await stage.advance(0.3);
  next('12', '12');
  await ready();
  await stage.advance(1);
  expect(beads()).toEqual(['r', 'yy']);
});

it('the wrong-question book shows beads and answer at once', async () => {
  const { view, beads } = await ask('12-5=?', '7', 'preview');
  view.restoreUserAnswer(['7']);
  expect(beads()).toEqual(['', 'yyyyyyy-----']);
});

it.each([
  ['', '3'],
  ['3+5', '8'],
  ['3=5=8', '8'],
  ['5-8=?', '3'],
  ['3+5=?', 'x'],
])('"%s" → %s is refused', async (text, answer) => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  await expect(ask(text, answer)).rejects.toThrow('parseConfig');
  vi.restoreAllMocks();
});
