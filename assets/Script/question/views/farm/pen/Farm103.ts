import { Pen, type Stand } from './Pen.ts';
import { findPlaces } from './places.ts';
import { type AnimalCfg103, FarmState } from './TopicDefine103.ts';

/** Animals of one kind. */
export class Farm103 extends Pen {
  num = 0;

  init(num: number, cfg: AnimalCfg103): void {
    this.num = num;
    this.cfgs = [cfg];
    this.setState(FarmState.Initial);
  }

  protected override findStands(): Stand[] {
    const cfg = this.cfgs[0]!;
    const { scale, points } = findPlaces(this.num, this.node, cfg.width);
    return points.map((point) => ({ ...point, scale, cfg }));
  }
}
