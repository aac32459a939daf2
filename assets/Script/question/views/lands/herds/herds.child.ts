import type { Child } from '../../../testing/child.ts';
import type { TopicView113 } from './TopicView113.ts';

const child: Child = {
  types: [113],
  async answer({ stage, view, topic }, isRight) {
    const scene = view as TopicView113;
    const { leftLand, rightLand } = scene;
    await stage.until(() => !scene.locked);
    const isLeft = (leftLand.num === Number(topic.answer)) === isRight;
    await stage.tap((isLeft ? leftLand : rightLand).clickNode);
    if (!isRight) await stage.until(() => !scene.locked);
  },
};
export default child;
