import type { Child } from '../../../testing/child.ts';
import type { TopicView114 } from './TopicView114.ts';

/** Taps on a card for each gap, or on a wrong one. */
const child: Child = {
  types: [114, 115],
  async answer({ stage, view, topic }, isRight) {
    const scene = view as TopicView114;
    const answers = topic.answer.split(',');
    for (const answer of isRight ? answers : answers.slice(0, 1)) {
      await stage.until(() => !scene.locked);
      await stage.tap(scene.optionItems.find(({ data }) => (data === answer) === isRight)!.node);
      // The card flies to its place.
      await stage.advance(0.5);
    }
    if (!isRight) await stage.until(() => !scene.locked);
  },
};
export default child;
