/*
 * Shows a seed bag whose animation follows the state it is put in, from resting to being carried
 * to being emptied.
 */
import type { Figure, Label } from '#engine';
import { SeedCarrier } from './SeedCarrier.ts';
import { skinOf, type VegetableCFG } from './TopicDefine99.ts';
import { BagState100 } from './TopicDefine100.ts';

const ANIMATIONS: Partial<Record<BagState100, string>> = {
  [BagState100.Initial]: 'loop',
  [BagState100.InHand]: 'select',
  [BagState100.Hover]: 'select',
  [BagState100.Reset]: 'loop',
};

/** A bag of seeds with its number. */
export class Bag100 extends SeedCarrier {
  spine!: Figure;
  txt!: Label;

  override init(num: number, cfg: VegetableCFG | null): void {
    this.txt.text = `${num}`;
    // Set before super.init, which enters the Initial state and so starts the loop.
    if (cfg) this.spine.skin = skinOf(cfg.vegetableType);
    super.init(num, cfg);
  }

  override setState(state: BagState100): void {
    super.setState(state);
    const animation = ANIMATIONS[state];
    // InHand and Hover share an animation, so moving on and off a field doesn't restart it.
    if (animation && animation !== this.spine.animation) this.spine.play(animation);
    // Dumped has no entry in ANIMATIONS; pour plays its animation and hides the bag when that has
    // ended.
    if (state === BagState100.Dumped) void this.pour();
  }

  private async pour(): Promise<void> {
    await this.spine.play('right').ended;
    this.node.active = false;
  }
}

/** One of ten. */
export class Bag102 extends Bag100 {
  /**
   * init puts this on the node, and TopicView100 divides its drag scales by it: 1.1 / 0.6 for a
   * held bag.
   */
  override restScale = 0.6;
}
