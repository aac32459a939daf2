import type { Child } from '../../../testing/child.ts';
import type { TopicView116 } from './TopicView116.ts';

/** Taps on a group, or carries it to the blank land. */
const child: Child = {
  types: [116],
  async answer({ stage, view, topic }, isRight) {
    const scene = view as TopicView116;
    await stage.until(() => !scene.locked);
    const group = scene.options.find(
      ({ num }) => (num === Number(topic.answer)) === isRight,
    )!.animalContainer;
    if (isRight) await stage.tap(group);
    else await stage.drag(group, scene.lands.find((land) => land.isBlank())!.node);
    await stage.advance(0.3);
  },
};
export default child;
