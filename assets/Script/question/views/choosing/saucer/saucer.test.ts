import { expect, it } from 'vitest';
import { Node } from '#engine';
import { eventCenter } from '../../../../data/events/eventCenter.ts';
import { askType } from '../../../testing/ask.tsx';
import type { TopicView93 } from './TopicView93.ts';

it('a right answer counts when the beans are in the saucer', async () => {
  const { stage, view, results } = await askType<TopicView93>(93, '3|5|4', '5');
  await stage.until(() => !view.locked);
  const [, right] = view.options;
  await stage.tap(right!.node);
  await stage.advance(2);
  expect([results, right!.container.children.length]).toEqual([[], 0]);
  await stage.advance(0.2);
  expect([results, view.getUserAnswer()]).toEqual([[true], ['5']]);
});

it('the saucer waits while others ask, comes back with its own, and flies away with the result', async () => {
  const { stage, frame, view } = await askType<TopicView93>(93, '3|5|4', '5');
  await stage.until(() => !view.locked);
  const saucer = view.flySaucer!.node;
  frame.content.addChild(new Node('TopicView_60'));
  expect(saucer.active).toBe(false);
  view.node.destroy();
  frame.content.addChild(new Node('TopicView_93'));
  expect(saucer.active).toBe(true);
  eventCenter.emit('onShowResult');
  await stage.advance(0.5);
  expect(saucer.isValid).toBe(true);
  await stage.advance(1);
  expect(saucer.isValid).toBe(false);
});
