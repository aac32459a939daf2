import type { Child } from '../../../testing/child.ts';
import type { TopicView124 } from './TopicView124.ts';

/** Carries the missing dollies to their lands, or one too many. */
const child: Child = {
  types: [124],
  async answer({ stage, view, topic }, isRight) {
    const scene = view as TopicView124;
    const blanks = [scene.addendLand, scene.summandLand, scene.sumLand].filter((land) => land.isBlank());
    const counts = topic.answer.split('|')[0]!.split(',').map(Number);
    if (!isRight) counts[0] = counts[0]! > 1 ? counts[0]! - 1 : 2;
    await stage.until(() => !scene.locked);
    for (const [i, land] of blanks.entries())
      for (let n = counts[i]!; n > 0; n--) {
        await stage.drag(scene.option.node, land.node);
        await stage.advance(0.3);
      }
    await stage.advance(1);
    await stage.tap(scene.btnOk.node);
    if (!isRight) await stage.until(() => !scene.locked);
  },
};
export default child;
