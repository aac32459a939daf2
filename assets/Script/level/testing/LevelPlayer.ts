import { Button, director } from '#engine';
import type { Stage } from '#engine/testing/stage';
import { UIManager } from '../../app/layers/UIManager.ts';
import { TopicViewBaseGuide } from '../../question/frame/guide/TopicViewBaseGuide.ts';
import { KeyboardView } from '../../question/frame/keypad/KeyboardView.ts';
import { PVEGameController } from '../play/PVEGameController.ts';
import { answerQuestion, typeOnKeys } from './answerQuestion.ts';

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

  answer(isRight: boolean): Promise<void> {
    return answerQuestion(this.stage, this.controller, isRight);
  }

  type(signs: string): Promise<void> {
    return typeOnKeys(this.stage, this.controller, signs);
  }

  /** The OK key, as soon as it counts; some questions have none. */
  async confirm(): Promise<void> {
    const { stage, controller } = this;
    const keypads = controller.frame.node.parent!.getComponentsInChildren(KeyboardView);
    const ok = keypads.map(({ Button_ok }) => Button_ok).find(({ activeInHierarchy }) => activeInHierarchy);
    if (!ok) return;
    const view = controller.PVEGameTopic_component;
    await stage.until(() => !(view instanceof TopicViewBaseGuide && view.locked));
    await stage.tap(ok);
  }
}
