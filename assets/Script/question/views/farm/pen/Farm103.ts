import { intersects, type Rect } from '#engine';
import { random } from '../../../../data/tools/random.ts';
import { Pen, type Stand } from './Pen.ts';
import { ANIMAL_HEIGHT, type AnimalCfg103, FarmState } from './TopicDefine103.ts';

/** Part of the pasture that a crowd may fill, so that all find a place of their own. */
const DENSITY = 0.36;
const SMALLEST = 0.5;
const TRIES = 100;

/** Animals of one kind, anywhere in the pen, but none before another. */
export class Farm103 extends Pen {
  num = 0;

  init(num: number, cfg: AnimalCfg103): void {
    this.num = num;
    this.cfgs = [cfg];
    this.setState(FarmState.Initial);
  }

  protected override findStands(): Stand[] {
    const cfg = this.cfgs[0]!;
    const { width: across, height: down } = this.node;
    const dense = (DENSITY * across * down) / (this.num * cfg.width * ANIMAL_HEIGHT);
    const scale = Math.max(SMALLEST, Math.min(1, Math.sqrt(dense)));
    const [width, height] = [scale * cfg.width, scale * ANIMAL_HEIGHT];
    const taken: Rect[] = [];
    for (let i = 0; i < this.num; i++) {
      let box: Rect;
      let tries = 0;
      do {
        const x = (random() - 0.5) * (across - width) - width / 2;
        const y = (random() - 0.5) * (down - height) - height / 2;
        box = { x, y, width, height };
      } while (tries++ < TRIES && taken.some((other) => intersects(box, other)));
      taken.push(box);
    }
    return taken.map(({ x, y }) => ({ x: x + width / 2, y, scale, cfg }));
  }
}
