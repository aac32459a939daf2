import { STEP } from '../../../../resources/Texture/road.ts';
import { CommonTools } from '../../../data/tools/CommonTools.ts';

/** Layers on one page of the map, each a level or a treasure box. */
export const perPageLevelCount = 24;
/** Height of the grade gate at the foot of the map. */
export const GATE = 200;
/** Free room above the last layer, the same on tablets. */
const AIR = 200;

const TABLET_SCALE = 0.72;

/** The map is smaller on a tablet, so that as much of the road shows. */
export const mapScale = () => (CommonTools.Instance.getIsPad() ? TABLET_SCALE : 1);

/**
 * Where everything on the map of a grade lies, before any of it is built. Layers count from 1, heights from the map's
 * lower end. Page 0 of the list is the gate.
 */
export class MapMeasures {
  readonly perMapHeight: number;
  readonly firstLayerHeight: number;
  readonly perLevelHeight: number;

  /** On a tablet the whole map is smaller, by `scale`. */
  constructor(
    readonly layerCount: number,
    readonly scale = 1,
  ) {
    this.perLevelHeight = STEP * scale;
    this.perMapHeight = this.perLevelHeight * perPageLevelCount;
    this.firstLayerHeight = GATE * scale;
  }

  get pageCount(): number {
    return Math.ceil(this.layerCount / perPageLevelCount) + 1;
  }

  get pageHeights(): number[] {
    return Array.from({ length: this.pageCount }, (_, page) => {
      if (page === 0) return this.firstLayerHeight;
      return page === this.pageCount - 1 ? this.getLastPageHeight() : this.perMapHeight;
    });
  }

  getLastPageHeight(): number {
    const rest = this.layerCount % perPageLevelCount || perPageLevelCount;
    return Math.min(rest * this.perLevelHeight + AIR, this.perMapHeight);
  }

  pageOf(layer: number): number {
    return Math.floor((layer - 1) / perPageLevelCount) + 1;
  }

  /** Of a layer's middle, above the lower end of its page. */
  heightInPage(layer: number): number {
    return (((layer - 1) % perPageLevelCount) + 0.5) * this.perLevelHeight;
  }

  /** Where a page begins. */
  bottomOf(page: number): number {
    return page === 0 ? 0 : this.firstLayerHeight + (page - 1) * this.perMapHeight;
  }

  heightOf(layer: number): number {
    return this.firstLayerHeight + (layer - 0.5) * this.perLevelHeight;
  }

  /** The layer nearest to a height; beyond the last one it counts on. */
  layerAt(height: number): number {
    return Math.max(1, Math.round((height - this.firstLayerHeight) / this.perLevelHeight + 0.5));
  }
}
