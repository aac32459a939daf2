import type { Child } from '../../../testing/child.ts';
import type { TopicView98 } from './TopicView98.ts';

/** Waits for the customer's number and taps a plate. */
const child: Child = {
  types: [98],
  async answer({ stage, view, topic }, isRight) {
    const scene = view as TopicView98;
    await stage.until(() => !scene.locked);
    await stage.tap(scene.plates.find(({ amount }) => (amount === +topic.answer) === isRight)!.node);
  },
};
export default child;
