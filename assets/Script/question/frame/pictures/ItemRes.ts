import { Component } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { MathUtils } from '../../../data/tools/MathUtils.ts';
import { Utils } from '../../../data/tools/Utils.ts';

/** A thing to count, and one that is easily taken for it. */
export interface ItemBundle {
  items: readonly PicturePath[];
}

/** The things that questions count and compare. */
export class ItemRes extends Component {
  items: readonly PicturePath[] = [];
  food: readonly PicturePath[] = [];
  shapes: readonly PicturePath[] = [];
  itemBundles: readonly ItemBundle[] = [];

  /** The same for the same seed. */
  getRandomImg(seed = MathUtils.seed): PicturePath | undefined {
    return pick(this.items, seed);
  }

  getRandomFoodImg(seed = MathUtils.seed): PicturePath | undefined {
    return pick(this.food, seed);
  }

  /** Each picture at most once. */
  getRandomImgs(num: number): PicturePath[] {
    return Utils.getRandomItemsOfArray2(this.items, num);
  }
}

/** Never the last of several. */
function pick<T>(list: readonly T[], seed: number): T | undefined {
  return list[MathUtils.getRandomNumberBySeed(seed, 0, Math.max(0, list.length - 1))];
}
