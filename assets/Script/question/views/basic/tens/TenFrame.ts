import { Component, type Node, type Point, type Prefab, tween } from '#engine';
import type { Run } from '../../../frame/Run.ts';

const TEN = 10;
const ROW = 5;
/** From one place to the next. */
const STEP = 74;
/** Outside the frame; there is room for the arrow in between. */
const OUTSIDE = { step: 64, gap: 60, rows: 2, most: 6 };

/** Ten places in two rows of five, and what lies outside them: a child sees what fills the ten and what is left. */
export class TenFrame extends Component {
  slot_prefab!: Prefab;
  /** Place of a thing that makes ten. */
  gold_prefab!: Prefab;
  thing_prefab!: Prefab;
  /** Where a thing has been. */
  gone_prefab!: Prefab;
  arrow_prefab!: Prefab;

  /** So many things are in the frame; of those added to the left (-1) or right (1) some move in and make ten. */
  fill(run: Run, inside: number, added: number, side: number): void {
    this.node.destroyAllChildren();
    const rows = added > OUTSIDE.most ? 3 : OUTSIDE.rows;
    const edge = (ROW / 2) * STEP + OUTSIDE.gap;
    const outside = Array.from({ length: added }, (_, i) => ({
      x: side * (edge + (Math.floor(i / rows) + 0.5) * OUTSIDE.step),
      y: ((rows - 1) / 2 - (i % rows)) * OUTSIDE.step,
    }));
    this.put(this.arrow_prefab, { x: side * (edge - OUTSIDE.gap / 2), y: 0 }).scaleX = side;
    // The free places lie where the things come from.
    const slotAt = (i: number) => ({ x: side * placeOf(i).x, y: placeOf(i).y });
    const coming = outside.slice(0, TEN - inside);
    for (let i = 0; i < TEN; i++) this.put(i < inside ? this.slot_prefab : this.gold_prefab, slotAt(i));
    for (let i = 0; i < inside; i++) this.put(this.thing_prefab, slotAt(i));
    for (const place of outside.slice(coming.length)) this.put(this.thing_prefab, place);
    for (const place of coming) this.put(this.gone_prefab, place);
    for (const [i, place] of coming.entries()) {
      const thing = this.put(this.thing_prefab, place);
      void run.play(
        tween(thing)
          .delay(0.7 + 0.25 * i)
          .to(0.5, slotAt(inside + i), 'sineInOut'),
      );
    }
  }

  /** Of ten things some are taken away; the ones that stand below stay. */
  take(taken: number, ones: number): void {
    this.node.destroyAllChildren();
    for (let i = 0; i < TEN; i++) {
      this.put(this.slot_prefab, placeOf(i));
      this.put(i < TEN - taken ? this.thing_prefab : this.gone_prefab, placeOf(i));
    }
    for (let i = 0; i < ones; i++) {
      const { x, y } = placeOf(TEN + i);
      this.put(this.thing_prefab, { x, y: y - STEP / 4 });
    }
  }

  private put(prefab: Prefab, { x, y }: Point): Node {
    const node = this.node.addChild(prefab.instantiate());
    node.setPosition(x, y);
    return node;
  }
}

/** From the upper left; the rows go on below the frame. */
function placeOf(i: number): Point {
  return { x: ((i % ROW) - (ROW - 1) / 2) * STEP, y: (0.5 - Math.floor(i / ROW)) * STEP };
}
