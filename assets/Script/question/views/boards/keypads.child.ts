import { KEYBOARD } from '../../../data/questions/keys.ts';
import type { KeypadScene } from '../../frame/keypad/KeypadScene.ts';
import type { Child } from '../../testing/child.ts';

/** Types on the scene's own keypad until the scene judges. */
const child: Child = {
  types: [117, 120, 121, 122, 123],
  async answer({ stage, view, topic }, isRight) {
    const scene = view as KeypadScene;
    const { keypad } = scene;
    await stage.until(() => !scene.locked && keypad.RootNode.y === 0);
    for (const digit of topic.answer.replaceAll(',', '')) {
      if (scene.locked) break;
      const key = isRight ? digit : `${(Number(digit) + 1) % 10}`;
      await stage.tap(keypad.getKeyNode(KEYBOARD.NUM, key)!);
      await stage.advance(0.25);
    }
    if (!isRight) await stage.until(() => !scene.locked);
  },
};
export default child;
