import { Pen, type Stand } from './Pen.ts';
import { findPlaces } from './places.ts';
import { type AnimalCfg103, FarmState } from './TopicDefine103.ts';

/** Animals of several kinds, mixed. */
export class Farm105 extends Pen {
  nums: readonly number[] = [];

  init(nums: readonly number[], cfgs: readonly AnimalCfg103[]): void {
    this.nums = nums;
    this.cfgs = cfgs;
    this.setState(FarmState.Initial);
  }

  protected override findStands(): Stand[] {
    const animals = this.nums.flatMap((num, i) => Array<AnimalCfg103>(num).fill(this.cfgs[i]!));
    const widest = Math.max(...this.cfgs.map(({ width }) => width));
    const { scale, points } = findPlaces(animals.length, this.node, widest);
    return animals.map((cfg, i) => ({ ...points[i]!, scale, cfg }));
  }
}
