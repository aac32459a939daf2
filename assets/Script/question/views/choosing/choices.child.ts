import type { Child } from '../../testing/child.ts';
import { ChoiceView } from './ChoiceView.ts';

/** Taps the card that the answer names, or the first other one. */
export default {
  types: [60, 61, 62, 63, 64, 65, 75, 93, 94, 95],
  async answer({ stage, view, topic: { type, answer } }, isRight) {
    if (!(view instanceof ChoiceView)) throw new Error('no cards');
    await stage.until(() => !view.locked);
    // Nobody chooses before the cards are seen.
    await stage.advance(0.4);
    const named = ({ data }: (typeof view.options)[0], i: number) =>
      `${type === 65 ? i + 1 : data}` === answer;
    await stage.tap(view.options.find((option, i) => named(option, i) === isRight)!.node);
  },
} satisfies Child;
