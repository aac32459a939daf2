import type { Child } from '../../testing/child.ts';
import { TopicView58 } from './TopicView58.ts';

/** Links the items as the answer says, by taps and by lines in turns; wrongly, each with its neighbour's mate. */
export default {
  types: [58, 59],
  async answer({ stage, view, topic }, isRight) {
    if (!(view instanceof TopicView58)) throw new Error('nothing to link');
    await stage.until(() => !view.locked);
    const places = topic.answer.split(',').map(Number);
    if (!isRight) places.push(places.shift()!);
    for (const [i, { node }] of view.leftItems.entries()) {
      const mate = view.rightItems[places[i]! - 1]!.node;
      if (i % 2) await stage.drag(node, mate);
      else {
        await stage.tap(node);
        await stage.tap(mate);
      }
    }
  },
} satisfies Child;
