import type { Child } from '../../testing/child.ts';
import type { TreeClimb } from './TreeClimb.ts';

/** Taps the option with the answer, or another one, as soon as it can. */
export default {
  types: [107, 108],
  async answer({ stage, view, topic }, isRight) {
    const { options } = view as TreeClimb;
    await stage.until(() => !(view as TreeClimb).locked && options.every(({ canClick }) => canClick));
    await stage.tap(options.find(({ data }) => (`${data}` === topic.answer) === isRight)!.node);
  },
} satisfies Child;
