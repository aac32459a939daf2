import { Component, type Figure } from '#engine';
import { AudioClips } from '../../../../app/sound/AudioClips.ts';
import { AudioController } from '../../../../app/sound/AudioController.ts';
import {
  AnimationName,
  skinOf,
  type VegetableCFG,
  VegetableState99,
  VegetableType,
} from './TopicDefine99.ts';

/** One place of a field, with what grows there. */
export class Vegetable99 extends Component {
  ske!: Figure;

  /** Without one the place stays bare. */
  vegetableCFG: VegetableCFG | null = null;
  private _state = VegetableState99.None;

  /** Settles when what the state shows has been seen. */
  async setState(state: VegetableState99): Promise<void> {
    this._state = state;
    if (state === VegetableState99.Land) this.ske.play(AnimationName.Idle);
    else if (state === VegetableState99.Seeded) await this.grow();
    else if (state === VegetableState99.Preview) this.preview();
    else if (state === VegetableState99.Harvested) this.harvest();
  }

  async grow(): Promise<void> {
    if (!this.dress()) return;
    void AudioController.Instance.playOneShot(growingSound(this.vegetableCFG!.vegetableType));
    await this.ske.play(AnimationName.Grow).ended;
    this.ske.play(AnimationName.GrowUp);
  }

  preview(): void {
    if (this.dress()) this.ske.freeze(AnimationName.GrowUp, 0);
  }

  /** It jumps into the cart, which passes sooner where the scene is drawn smaller. */
  harvest(): void {
    if (this.dress()) this.ske.play(AnimationName.Harvest, { timeScale: 1 / this.node.worldScale.x });
  }

  /** The harvester, which comes from the right, has reached it. */
  contains(worldX: number): boolean {
    const { x, width } = this.node.boxInWorld;
    return worldX <= x + width;
  }

  isHarvested(): boolean {
    return this._state === VegetableState99.Harvested;
  }

  private dress(): boolean {
    if (this.vegetableCFG) this.ske.skin = skinOf(this.vegetableCFG.vegetableType);
    return !!this.vegetableCFG;
  }
}

function growingSound(type: VegetableType): string {
  const { topic99_grow_cabbage, topic99_grow_carrot, topic99_grow_purple_carrot } = AudioClips.Instance;
  if (type === VegetableType.Cabbage) return topic99_grow_cabbage;
  return type === VegetableType.Carrot ? topic99_grow_carrot : topic99_grow_purple_carrot;
}
