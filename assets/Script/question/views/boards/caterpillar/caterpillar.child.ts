import type { Child } from '../../../testing/child.ts';
import type { TopicView106 } from './TopicView106.ts';

/** Taps on the numbers from the first gap to the last, or on one that fits nowhere. */
const child: Child = {
  types: [106],
  async answer({ stage, view, topic }, isRight) {
    const scene = view as TopicView106;
    const groups = topic.answer.split('|').map((group) => group.split(','));
    const wrong = scene._options.find(({ data }) => !groups.flat().includes(data))!;
    for (const num of isRight ? groups[0]! : [wrong.data]) {
      await stage.until(() => !scene.locked);
      await stage.tap(scene._options.find(({ data }) => data === num)!.node);
      // The card flies to its plate.
      await stage.advance(0.45);
    }
  },
};
export default child;
