import { expect, it } from 'vitest';
import { askType } from '../../../testing/ask.tsx';
import type { TopicView106 } from './TopicView106.ts';

async function askCaterpillar(text: string, answer: string) {
  const asked = await askType<TopicView106>(106, text, answer);
  const { stage, view } = asked;
  const card = (num: number) => view._options[num - 1]!.node;
  await stage.until(() => !view.locked);
  const drag = async (num: number, plate: number) => {
    await stage.drag(card(num), view._questionBoardList[plate]!.node);
    await stage.advance(0.3);
  };
  const tap = async (num: number) => {
    await stage.tap(card(num));
    await stage.advance(0.7);
  };
  return { ...asked, card, drag, tap };
}

it('the first number found decides how the others go on', async () => {
  const { stage, view, results, drag, tap } = await askCaterpillar('?,5,?', '4,6|6,4');
  await drag(6, 1);
  await tap(6);
  expect([results, view.getUserAnswer()]).toEqual([[false], ['?', '6']]);
  await tap(4);
  expect(view.getUserAnswer()).toEqual(['4', '6']);
  await stage.advance(1.8);
  expect(results).toEqual([false]);
  await stage.advance(0.5);
  expect(results).toEqual([false, true]);
});

it('a card beside the plates goes home unjudged, and every card can be used again', async () => {
  const { stage, view, results, card, drag } = await askCaterpillar('?,5,?,?', '4,4,4');
  const { x, y } = card(4).worldPosition;
  await stage.drag(card(4), { x: 300, y: 1200 });
  await stage.advance(0.3);
  await drag(4, 2);
  // On a plate that has its number.
  await drag(7, 2);
  // A wrong one flies straight home.
  const home = card(7).worldPosition;
  await stage.drag(card(7), view._questionBoardList[0]!.node);
  await stage.advance(0.14);
  const near = card(7).worldPosition;
  expect(Math.hypot(near.x - home.x, near.y - home.y)).toBeLessThan(100);
  await stage.advance(0.3);
  expect([results, view.getUserAnswer(), card(4).opacity]).toEqual([[false], ['?', '?', '4'], 255]);
  expect(card(4).worldPosition).toEqual({ x, y });
});

it('a caterpillar on its way out never answers the next question', async () => {
  const { stage, view, results, next, drag } = await askCaterpillar('2,3,?', '4');
  await drag(4, 0);
  await stage.advance(1);
  next('?,2,3,4,5', '1');
  await stage.advance(5);
  expect([results, view.getUserAnswer()]).toEqual([[], ['?']]);
  for (const bad of ['1,2', '1,2,3', '?,2,3,4,5,6']) expect(() => next(bad, '1')).toThrow('config error');
});
