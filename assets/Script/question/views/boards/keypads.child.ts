import type { KeypadScene } from '../../frame/keypad/KeypadScene.ts';
import { KEYBOARD } from '../../frame/keypad/keys.ts';
import type { Child } from '../../testing/child.ts';

/** Types on the scene's own keypad until the scene judges. */
const child: Child = {
  types: [117, 120, 121],
  async answer({ stage, view, topic }, isRight) {
    const scene = view as KeypadScene;
    await stage.until(() => !scene.locked);
    for (const digit of topic.answer.replaceAll(',', '')) {
      if (scene.locked) return;
      const key = isRight ? digit : `${(Number(digit) + 1) % 10}`;
      await stage.tap(scene.keypad.getKeyNode(KEYBOARD.NUM, key)!);
      await stage.advance(0.25);
    }
  },
};
export default child;
