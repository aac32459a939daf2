import type { Child } from '../../../testing/child.ts';
import type { TopicView118 } from './TopicView118.ts';

const child: Child = {
  types: [118],
  async answer({ stage, view, topic }, isRight) {
    const scene = view as TopicView118;
    const find = () =>
      scene.lands.find((land) => land.isClickable() && (land.num === Number(topic.answer)) === isRight);
    await stage.until(() => !scene.locked && find());
    await stage.tap(find()!.node);
    if (!isRight) await stage.until(() => !scene.locked);
  },
};
export default child;
