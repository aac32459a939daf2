import { tween } from '#engine';
import { random } from '../../../../data/tools/random.ts';
import { fromBelow, inOrder } from '../../../frame/pictures/groups.ts';
import type { Run } from '../../../frame/Run.ts';
import type { AnimalCfg113 } from '../herds/TopicDefine113.ts';
import { Herd116 } from './Herd116.ts';

/** Of the card's edge, on both sides. */
const EDGE = 12;

/** A group of animals on a card: as a whole it can be carried or tapped. */
export class Option116 extends Herd116 {
  num = 0;
  animalCfg!: AnimalCfg113;

  protected override onLoad(): void {
    this.node.on('size-changed', this.fit, this);
  }

  /** Groups of up to `most` animals lie beside it. */
  init(run: Run, num: number, cfg: AnimalCfg113, most: number): void {
    Object.assign(this, { run, num, animalCfg: cfg });
    const room = { width: this.node.width - EDGE, height: this.node.height - EDGE };
    this.animalContainer.setSize(this.node.width, this.node.height).scale = 1;
    this.gather(most > 5 ? fromBelow(num, room, most) : inOrder(num, room, most));
    this.dress(cfg);
    this.animalContainer.active = true;
  }

  /** The group stays as it is and fills the card, which is wider on tablets. */
  private fit(): void {
    const { animalContainer: group, node } = this;
    if (group.width) group.scale = Math.min(node.width / group.width, node.height / group.height);
  }

  showAnimals(): void {
    this.show();
    for (const { node, spine } of this._animals) {
      const { scale } = node;
      spine.play('loop_2');
      node.scale = 0;
      void this.run.play(tween(node).to(0.2 + 0.5 * random(), { scale }, 'backOut'));
    }
  }

  hideAnimals(): void {
    for (const { node } of this._animals)
      void this.run.play(tween(node).to(0.2 + 0.2 * random(), { scale: 0 }, 'backIn'));
  }

  setHeld(isHeld: boolean): void {
    for (const animal of this._animals) isHeld ? animal.playDrag() : animal.playAttentionDirect();
  }
}
