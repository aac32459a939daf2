import { expect, it } from 'vitest';
import { askType } from '../../../testing/ask.tsx';
import type { TopicView114 } from './TopicView114.ts';

async function askRoad(type: number, text: string, answer: string) {
  const asked = await askType<TopicView114>(type, text, answer);
  const { stage, view } = asked;
  const turn = () => stage.until(() => !view.locked);
  const card = (value: string) => view.optionItems.find(({ data }) => data === value)!.node;
  await turn();
  return { ...asked, turn, card };
}

it('a tap fills the first gap, a drag the one below; a wrong card can be used again', async () => {
  const { stage, view, results, turn, card } = await askRoad(114, '?+?=7|3,4,5', '3,4');
  const seen = () => view.topicItems.map(({ text }) => text);
  const { x, y } = card('4').worldPosition;
  await stage.tap(card('4'));
  await stage.advance(0.5);
  expect([results, seen()]).toEqual([[], ['4', '']]);
  await turn();
  await stage.advance(0.3);
  expect([results, seen()]).toEqual([[false], ['', '']]);
  expect(card('4').worldPosition).toMatchObject({ x, y });
  await stage.drag(card('4'), view.topicItems[1]!.node);
  await turn();
  const used = card('4');
  await stage.tap(card('3'));
  await stage.advance(1.8);
  expect([used.activeInHierarchy, card('3').activeInHierarchy]).toEqual([false, false]);
  // The car is still on its way.
  expect([results, seen()]).toEqual([[false], ['3', '4']]);
  await stage.advance(1);
  expect(results).toEqual([false, true]);
});

it('the car of a skipped question never reports', async () => {
  const { stage, view, results, next, turn, card } = await askRoad(115, '8-4?4', '=');
  await stage.tap(card('='));
  await stage.advance(1.5);
  next('2+4?7', '<');
  await turn();
  await stage.advance(4);
  expect([results, view.topicItems.length, view.optionItems.length]).toEqual([[], 1, 3]);
});

it.each(['3+3=?', '3+3=?|4,5', '3+?=?|6,5', '3+3=?|6,5|1'])('refuses "%s"', async (bad) => {
  const { next } = await askRoad(114, '3+3=?|6,5,4', '6');
  expect(() => next(bad, '6')).toThrow('config error');
});
