import { expect, it, vi } from 'vitest';
import type { QuestionContext } from '../../../frame/viewData.ts';
import { askType } from '../../../testing/ask.tsx';
import type { Land124 } from './Land124.ts';
import type { TopicView124 } from './TopicView124.ts';

const ask = async (text: string, context?: QuestionContext) => {
  const asked = await askType<TopicView124>(124, text, '', { context });
  const { view, stage } = asked;
  const carry = async (land: Land124, times = 1) => {
    for (; times > 0; times--) {
      await stage.drag(view.option.node, land.node);
      await stage.advance(0.4);
    }
  };
  const press = async (button: 'btnOk' | 'btnClear') => {
    await stage.advance(1);
    await stage.tap(view[button].node);
  };
  return { ...asked, carry, press, ready: () => stage.until(() => !view.locked) };
};

it('every animal gets a dolly: a wrong number is shaken out, the right one drives away', async () => {
  const { stage, view, results, carry, press, ready } = await ask('7=3+?');
  const { summandLand: blank, addendLand, sumLand } = view;
  expect([addendLand, blank, sumLand].map((land) => land.getAnimalNumber())).toEqual([3, 0, 7]);
  await ready();
  await press('btnOk');
  await carry(addendLand);
  expect([results, view.btnOk.interactable, addendLand.getAnimalNumber()]).toEqual([[], false, 3]);
  await carry(blank, 3);
  await press('btnOk');
  await ready();
  expect([results, blank.getAnimalNumber(), view.btnOk.interactable]).toEqual([[false], 0, false]);
  await carry(blank, 5);
  await press('btnClear');
  expect(blank.getAnimalNumber()).toBe(0);
  await carry(blank, 4);
  await press('btnOk');
  await stage.until(() => results.length > 1);
  expect([results, view.getUserAnswer()]).toEqual([[false, true], ['4']]);
});

it('a whole may be split as the child likes, but both parts have something', async () => {
  const { stage, view, results, carry, press, ready } = await ask('3=?+?');
  await ready();
  await carry(view.addendLand, 3);
  await press('btnOk');
  await ready();
  await carry(view.addendLand, 2);
  await carry(view.summandLand);
  await press('btnOk');
  await stage.until(() => results.length > 1);
  expect([results, view.getUserAnswer()]).toEqual([
    [false, true],
    ['2', '1'],
  ]);
});

it('who has put down its dollies and waits is shown the way to hand them in', async () => {
  const { stage, view, carry, press, ready } = await ask('3=?+?');
  const { btnOk } = view;
  const moves = async () => {
    let [least, most] = [1, 1];
    for (let i = 0; i < 20; i++) {
      await stage.advance(0.1);
      [least, most] = [Math.min(least, btnOk.node.scale), Math.max(most, btnOk.node.scale)];
    }
    return most - least > 0.1;
  };
  await ready();
  await carry(view.addendLand);
  expect(await moves()).toBe(false);
  await carry(view.summandLand);
  expect(await moves()).toBe(true);
  await press('btnClear');
  expect([await moves(), btnOk.node.scale]).toEqual([false, 1]);
});

it('a full land takes no more; parts that are put together stand above their sum', async () => {
  const { view, carry, ready } = await ask('9+1=?');
  await ready();
  expect(view.sumLand.node.y).toBeLessThan(view.addendLand.node.y);
  await carry(view.sumLand, 11);
  expect(view.sumLand.getAnimalNumber()).toBe(10);
});

it('the wrong-question book shows the dollies as they were', async () => {
  const { view } = await ask('7=?+?', 'preview');
  view.restoreUserAnswer(['2', '5']);
  expect([view.addendLand.getAnimalNumber(), view.summandLand.getAnimalNumber()]).toEqual([2, 5]);
  expect([view.btnClear, view.btnOk].some(({ node }) => node.active)).toBe(false);
});

it.each(['', '7', '7=3', '7=1+2+3', '7=3=4'])('"%s" is refused', async (text) => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  await expect(ask(text)).rejects.toThrow('TopicView124');
  vi.restoreAllMocks();
});
