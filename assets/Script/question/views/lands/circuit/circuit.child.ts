import { KEYBOARD } from '../../../../data/questions/keys.ts';
import type { Child } from '../../../testing/child.ts';
import type { TopicView109 } from './TopicView109.ts';

/** Types both results, or hands in a first one that is too short. */
const child: Child = {
  types: [109],
  async answer({ stage, view }, isRight) {
    const scene = view as TopicView109;
    const { keypad } = scene;
    for (const result of isRight ? scene.getUserAnswer() : ['0']) {
      await stage.until(() => !scene.locked && keypad.RootNode.y === 0);
      for (const digit of result) {
        await stage.tap(keypad.getKeyNode(KEYBOARD.NUM, digit)!);
        await stage.advance(0.25);
      }
    }
    if (isRight) return;
    if (!scene.locked) await stage.tap(keypad.Button_ok);
    await stage.until(() => !scene.locked);
  },
};
export default child;
