import type { Child } from '../../../testing/child.ts';
import type { TopicView91 } from './TopicView91.ts';

/** Carries each jar to its drawer, or all to the next one. */
const child: Child = {
  types: [91, 92],
  async answer({ stage, view }, isRight) {
    const scene = view as TopicView91;
    await stage.until(() => !scene.locked);
    // After a wrong answer the jars are on their way home.
    await stage.advance(0.3);
    for (const { num, node } of scene.bottles) {
      const place = scene.drawers.findIndex(({ answer }) => answer === num);
      const drawer = scene.drawers[(place + (isRight ? 0 : 1)) % scene.drawers.length]!;
      await stage.drag(node, drawer.node);
    }
    // The freezer looks at them first.
    await stage.advance(1);
  },
};
export default child;
