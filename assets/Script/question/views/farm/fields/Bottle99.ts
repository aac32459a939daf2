import type { Node } from '#engine';
import { fromBelow, standPictures } from '../../../frame/pictures/groups.ts';
import { SeedCarrier } from './SeedCarrier.ts';
import { BottleState99, type VegetableCFG } from './TopicDefine99.ts';

/** A bottle with as many seeds as its number. */
export class Bottle99 extends SeedCarrier {
  container!: Node;

  override init(num: number, cfg: VegetableCFG | null): void {
    if (cfg) standPictures(this.container, cfg.seedIMG, fromBelow(num, this.container));
    super.init(num, cfg);
  }

  /** Over a field it is about to pour. */
  override setState(state: BottleState99): void {
    super.setState(state);
    this.node.angle = state === BottleState99.Hover ? 60 : 0;
    if (state === BottleState99.Dumped) this.node.active = false;
  }
}
