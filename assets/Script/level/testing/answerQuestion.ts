import type { Stage } from '#engine/testing/stage';
import { KEYBOARD } from '../../data/questions/keys.ts';
import type { Child } from '../../question/testing/child.ts';
import type { QuestionControllerBase } from '../play/QuestionControllerBase.ts';
import { keysFor } from './keys.ts';

const modules = import.meta.glob<{ default: Child }>('../../question/views/**/*.child.ts', { eager: true });
const children = new Map(
  Object.values(modules).flatMap(({ default: child }) => child.types.map((type) => [type, child] as const)),
);

/** Answers the open question as a child does: on the keypad, or in the view's own way. */
export async function answerQuestion(
  stage: Stage,
  controller: QuestionControllerBase,
  isRight: boolean,
): Promise<void> {
  const { PVEGameTopic_component: view, currentTopic: topic } = controller;
  const child = children.get(topic!.type);
  const asked = controller.asked.at(-1)!;
  if (child && 'answer' in child)
    await child.answer({ stage, view: view!, topic: topic! }, isRight).catch((error) => {
      // What was tapped before may have answered the question meanwhile.
      if (!asked.state) throw error;
    });
  else if (controller.KeyboardView_component.node.active)
    await typeOnKeys(stage, controller, keysFor(child?.typed(topic!) ?? topic!.answer, isRight));
  else throw new Error(`nobody told how to answer type ${topic!.type}: it needs a file "….child.ts"`);
}

export async function typeOnKeys(
  stage: Stage,
  controller: QuestionControllerBase,
  signs: string,
): Promise<void> {
  const keypad = controller.KeyboardView_component;
  const press = async (sign: string) => {
    const key =
      sign === 'ok'
        ? keypad.Button_ok
        : sign === '.'
          ? keypad.DotClick.getChildByName('Button_dot')
          : keypad.getKeyNode(/\d/.test(sign) ? KEYBOARD.NUM : KEYBOARD.SYMBOL, sign);
    if (!key?.activeInHierarchy) throw new Error(`the keypad has no "${sign}"`);
    await stage.tap(key);
    await stage.advance(0.2);
  };
  for (const sign of signs) await press(sign);
  // With the last blank full it is judged already.
  if (!controller.clickLock && keypad.Button_ok.activeInHierarchy) await press('ok');
}
