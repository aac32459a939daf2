import type { Child } from '../../testing/child.ts';
import { Option60 } from '../choosing/Option60.ts';
import { TopicItem78 } from './bonds/TopicItem78.ts';
import { DragView } from './DragView.ts';

/** Drags what the answer names into the blanks, or something else into the first one, and hands it in. */
export default {
  types: [76, 77, 78],
  async answer({ stage, view, topic }, isRight) {
    if (!(view instanceof DragView)) throw new Error('nothing to drag');
    await stage.until(() => !view.locked);
    // What was wrong flies home.
    await stage.advance(0.3);
    const answers = topic.answer.split('|')[0]!.split(',');
    for (const [i, slot] of view.slots.entries()) {
      const isMeant = isRight || i > 0;
      const tokens = view.options.filter((option) => option.getComponent(TopicItem78)?.data === 1);
      if (tokens.length) {
        const count = Number(answers[i]) + (isMeant ? 0 : Number(answers[i]) > 1 ? -1 : 1);
        for (let left = count; left > 0; left--)
          await stage.drag(tokens.find((token) => token.parent?.name === 'options')!, slot);
      } else {
        const card = view.options.find(
          (option) =>
            (`${option.getComponent(Option60)!.data}` === answers[i]) === isMeant &&
            option.parent?.name !== 'Slot',
        );
        await stage.drag(card!, slot);
      }
    }
    await stage.tap(view.btnSubmit.node);
  },
} satisfies Child;
