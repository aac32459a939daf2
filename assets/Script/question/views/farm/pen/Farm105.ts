import type { Point } from '#engine';
import { random } from '../../../../data/tools/random.ts';
import { Utils } from '../../../../data/tools/Utils.ts';
import { Pen, type Stand } from './Pen.ts';
import { ANIMAL_HEIGHT, type AnimalCfg103, FarmState } from './TopicDefine103.ts';

/** Rows of places: the fewer animals, the more room each has. */
const FEW = [4, 3, 4];
const MANY = [4, 5, 4, 4];
const WIDEST = 188;

/** Animals of several kinds, mixed, each on a place of its own. */
export class Farm105 extends Pen {
  nums: readonly number[] = [];

  init(nums: readonly number[], cfgs: readonly AnimalCfg103[]): void {
    this.nums = nums;
    this.cfgs = cfgs;
    this.setState(FarmState.Initial);
  }

  protected override findStands(): Stand[] {
    const animals = this.nums.flatMap((num, i) => Array<AnimalCfg103>(num).fill(this.cfgs[i]!));
    const rows = animals.length > 11 ? MANY : FEW;
    const across = this.node.width / Math.max(...rows);
    const down = this.node.height / rows.length;
    const scale = Math.min(0.9, (0.96 * across) / WIDEST, (0.92 * down) / ANIMAL_HEIGHT);
    const stray = (room: number, size: number) => (random() - 0.5) * (room - scale * size);
    const points = rows.flatMap((inRow, row) =>
      Array.from(
        { length: inRow },
        (_, i): Point => ({
          x: (i - (inRow - 1) / 2) * across + stray(across, WIDEST),
          y: ((rows.length - 1) / 2 - row) * down + stray(down, ANIMAL_HEIGHT) - (scale * ANIMAL_HEIGHT) / 2,
        }),
      ),
    );
    // More animals than places can't be told apart, but nor does such a question stop the game.
    const chosen = Utils.getRandomItemsOfArray2(points, animals.length);
    return animals.map((cfg, i) => ({ ...chosen[i % chosen.length]!, scale, cfg }));
  }
}
