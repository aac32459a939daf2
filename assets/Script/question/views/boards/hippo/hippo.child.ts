import type { Child } from '../../../testing/child.ts';
import { Option110 } from './Option110.ts';
import type { TopicView110 } from './TopicView110.ts';

/** Waits for the leaves and taps one. */
const child: Child = {
  types: [110, 111, 112, 119],
  async answer({ stage, view, topic }, isRight) {
    const scene = view as TopicView110;
    await stage.until(() => !scene.locked);
    const leaves = scene.optionsNode.children.filter(({ active }) => active);
    const leaf = leaves.find(
      (node) => (node.getComponentInChildren(Option110)!.num === topic.answer) === isRight,
    );
    await stage.tap(leaf!);
  },
};
export default child;
