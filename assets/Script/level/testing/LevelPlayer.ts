import { Button, director } from '#engine';
import type { Stage } from '#engine/testing/stage';
import { UIManager } from '../../app/layers/UIManager.ts';
import { KEYBOARD } from '../../data/questions/keys.ts';
import type { Child } from '../../question/testing/child.ts';
import { PVEGameController } from '../play/PVEGameController.ts';
import { keysFor } from './keys.ts';

const modules = import.meta.glob<{ default: Child }>('../../question/views/**/*.child.ts', { eager: true });
const children = new Map(
  Object.values(modules).flatMap(({ default: child }) => child.types.map((type) => [type, child] as const)),
);

/** Plays whatever level runs on a stage. */
export class LevelPlayer {
  constructor(readonly stage: Stage) {}

  get controller(): PVEGameController {
    return director.scene!.getComponentInChildren(PVEGameController)!;
  }

  /** A question waits for its answer, and nothing lies above it. */
  get canAnswer(): boolean {
    const controller = director.scene?.getComponentInChildren(PVEGameController);
    return (
      !!controller &&
      !controller.clickLock &&
      !controller.pauseTime &&
      !controller.asked.at(-1)?.isSolved &&
      !UIManager.Instance.getOpenUICount()
    );
  }

  /** The next step of a child who knows the way: answers right, or taps on to the next level. */
  async goOn(): Promise<void> {
    const { stage } = this;
    const ways = ['btn_positive', 'CenterBtn', 'RightBtn'].map((name) =>
      director.world
        .getComponentsInChildren(Button)
        .find(({ node }) => node.name === name && node.activeInHierarchy),
    );
    const way = ways.find((button) => button);
    if (this.canAnswer) await this.answer(true);
    else if (way) await stage.tap(way.node);
    else await stage.advance(0.3);
  }

  /** Until the question of that number, from 0, can be answered. */
  async question(index: number): Promise<void> {
    const { controller } = this;
    await this.stage.until(() => controller.currentTopicIndex === index && !controller.clickLock, 20);
  }

  /** Answers as a child does: on the keypad, or in the view's own way. */
  async answer(isRight: boolean): Promise<void> {
    const { stage, controller } = this;
    const { PVEGameTopic_component: view, currentTopic: topic } = controller;
    const child = children.get(topic!.type);
    const asked = controller.asked.at(-1)!;
    if (child && 'answer' in child)
      await child.answer({ stage, view: view!, topic: topic! }, isRight).catch((error) => {
        // What was tapped before may have answered the question meanwhile.
        if (!asked.state) throw error;
      });
    else if (controller.KeyboardView_component.node.active)
      await this.type(keysFor(child?.typed(topic!) ?? topic!.answer, isRight));
    else throw new Error(`nobody told how to answer type ${topic!.type}: it needs a file "….child.ts"`);
  }

  async type(signs: string): Promise<void> {
    for (const sign of signs) await this.press(sign);
    // With the last blank full it is judged already.
    const { clickLock, KeyboardView_component: keypad } = this.controller;
    if (!clickLock && keypad.Button_ok.activeInHierarchy) await this.press('ok');
  }

  private async press(sign: string): Promise<void> {
    const keypad = this.controller.KeyboardView_component;
    const key =
      sign === 'ok'
        ? keypad.Button_ok
        : sign === '.'
          ? keypad.DotClick.getChildByName('Button_dot')
          : keypad.getKeyNode(/\d/.test(sign) ? KEYBOARD.NUM : KEYBOARD.SYMBOL, sign);
    if (!key?.activeInHierarchy) throw new Error(`the keypad has no "${sign}"`);
    await this.stage.tap(key);
    await this.stage.advance(0.2);
  }
}
