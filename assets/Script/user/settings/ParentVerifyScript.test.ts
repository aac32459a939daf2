import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { delayFiles } from '#engine/testing/delayFiles';
import { PopupManager } from '../../app/popups/PopupManager.ts';
import { ToastManager } from '../../app/popups/ToastManager.ts';
import { ALLEVENTENUM } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { PopupResPath } from '../../data/paths.ts';
import type { ParentVerifyScript } from './ParentVerifyScript.ts';
import { loadPopups, Parent } from './testing/parent.ts';

let parent: Parent;
let gate: ParentVerifyScript;
const success = vi.fn();
const fail = vi.fn();
const isOpen = () => PopupManager.Instance.isPopupHas('ParentVerification');

beforeAll(() => loadPopups());
beforeEach(async () => {
  parent = new Parent();
  success.mockClear();
  fail.mockClear();
  PopupManager.Instance.openParentVerify(success, fail);
  await parent.stage.advance(1);
  gate = parent.stage.find('ParentVerification').getComponent<ParentVerifyScript>('ParentVerifyScript')!;
});

it('asks for the product of any two of its numbers', () => {
  const answers = new Set<number>();
  for (let i = 0; i < 400; i++) {
    gate.randomProject();
    const [, first, second] = /^(.) x (.) = $/.exec(gate.express_lable.text)!;
    const numbers = [first, second].map((numeral) => '肆伍陆柒捌玖'.indexOf(numeral!) + 4);
    expect(gate.correctResult).toBe(numbers[0]! * numbers[1]!);
    answers.add(gate.correctResult);
  }
  expect([Math.min(...answers), Math.max(...answers)]).toEqual([16, 81]);
});

it('lets the right answer pass after half a second', async () => {
  await parent.answerGate();
  await parent.stage.tap('num1_button');
  expect([gate.result_lable.text, success.mock.calls.length]).toEqual([String(gate.correctResult), 0]);
  await parent.stage.advance(0.5);
  expect([success.mock.calls.length, fail.mock.calls.length, isOpen()]).toEqual([1, 0, false]);
});

it('runs the action once for an answer that was deleted and given again', async () => {
  await parent.answerGate();
  await parent.stage.tap('numDelete_button');
  expect(gate.result_lable.text).toBe('');
  for (const digit of String(gate.correctResult)) await parent.stage.tap(`num${digit}_button`);
  await parent.stage.advance(2);
  expect([success.mock.calls.length, isOpen()]).toEqual([1, false]);
});

it('shakes its head at a wrong answer and asks the same again', async () => {
  const question = gate.express_lable.text;
  await parent.answerGate(false);
  const red = gate.result_lable.color;
  await parent.stage.advance(0.25);
  expect(gate.result_node.x).not.toBe(0);
  // A digit typed after deleting stays, whatever the shake was about to do.
  await parent.stage.tap('numDelete_button');
  await parent.stage.tap('num7_button');
  await parent.stage.advance(1);
  expect([gate.result_lable.text, gate.result_lable.color === red, gate.result_node.x]).toEqual([
    '7',
    false,
    0,
  ]);
  await parent.stage.tap('num0_button');
  await parent.stage.advance(0.6);
  expect([gate.result_lable.text, gate.express_lable.text, success.mock.calls.length]).toEqual([
    '',
    question,
    0,
  ]);
});

it('tells everyone when it is closed, even while a right answer waits', async () => {
  const told = vi.fn();
  eventCenter.on(ALLEVENTENUM.ParentVerifyFailed, told, parent);
  await parent.answerGate();
  await parent.stage.tap('Btn_Close');
  await parent.stage.advance(1);
  eventCenter.targetOff(parent);
  expect([success, fail, told].map((fn) => fn.mock.calls.length)).toEqual([0, 1, 1]);
  expect(isOpen()).toBe(false);
});

it('lets nobody pass where it is swept away, or can’t be fetched', async () => {
  PopupManager.Instance.closeAllPopup();
  expect(fail).toHaveBeenCalledOnce();
  vi.spyOn(ToastManager.Instance, 'showToast').mockResolvedValue();
  const arrive = delayFiles((path) => path === PopupResPath.ParentVerification);
  PopupManager.Instance.openParentVerify(success, fail);
  await parent.stage.until(() => fail.mock.calls.length === 2, 120);
  arrive();
  expect([success.mock.calls.length, isOpen()]).toEqual([0, false]);
});
