import type { Child } from '../../../testing/child.ts';
import type { TopicView100 } from './TopicView100.ts';

/** Carries each bag to its field, or one to a wrong field; where there is one field only, a tap does it. */
const child: Child = {
  types: [99, 100, 101, 102],
  async answer({ stage, view }, isRight) {
    const { lands, bags } = view as TopicView100;
    await stage.until(() => !(view as TopicView100).locked);
    if (lands.length === 1) {
      await stage.tap(bags.find(({ num }) => lands[0]!.match(num) === isRight)!.node);
      return;
    }
    for (const bag of isRight ? bags : bags.slice(0, 1)) {
      const land = lands.find((land) => land.match(bag.num) === isRight);
      await stage.drag(bag.node, land!.node);
    }
  },
};
export default child;
