import type { Figure } from '#engine';
import { AudioClips } from '../../../app/sound/AudioClips.ts';
import { AudioController } from '../../../app/sound/AudioController.ts';
import { type AnimalCfg113, AnimalType } from './herds/TopicDefine113.ts';
import { LandScene } from './LandScene.ts';

const { topic113Chick, topic113Cow, topic113Pig } = AudioClips.Instance;
const CHEERS: Record<AnimalType, readonly [animation: string, clip: string]> = {
  [AnimalType.None]: ['chick', topic113Chick],
  [AnimalType.Chick]: ['chick', topic113Chick],
  [AnimalType.Pig]: ['pig', topic113Pig],
  [AnimalType.Cow]: ['cow', topic113Cow],
};

/** Herds of chicks, pigs and cows. */
export abstract class HerdScene extends LandScene {
  animalCfgs: readonly AnimalCfg113[] = [];
  rightSpine!: Figure;

  override updateTopicUI(): void {
    super.updateTopicUI();
    this.rightSpine.node.active = false;
  }

  /** An animal of the right herd is the gladdest of all. */
  protected async playRight({ type }: AnimalCfg113): Promise<void> {
    const [animation, clip] = CHEERS[type];
    const { rightSpine } = this;
    rightSpine.node.active = true;
    void AudioController.Instance.playOneShot(clip);
    await this.run.playFigure(rightSpine, animation);
    rightSpine.node.active = false;
  }
}
