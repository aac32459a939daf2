import { Component, type Figure } from '#engine';
import type { AudioSource } from '#engine/audio/index';
import { AnimationName, SPSkin, skinOf, VegetableType } from './TopicDefine99.ts';

/** Comes from the right and takes what has grown on its field. */
export class Harvester99 extends Component {
  ske!: Figure;
  engine: AudioSource | null = null;

  vegetableType = VegetableType.None;
  /** Its cart is loaded: it has cut its first vegetable. */
  hitVegetable = false;

  playHarvest(type: VegetableType): void {
    this.vegetableType = type;
    this.node.active = true;
    this.ske.skin = SPSkin.Land;
    this.ske.play(AnimationName.Harvest, { loop: true });
    this.engine?.play();
  }

  playHarvestFruitful(): void {
    this.hitVegetable = true;
    this.ske.skin = skinOf(this.vegetableType);
  }

  stop(): void {
    this.ske.stop();
    this.engine?.stop();
    this.node.active = false;
  }
}
