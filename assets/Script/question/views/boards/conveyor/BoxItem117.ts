import { Component, Figure, type Node, type Point, type Prefab, tween } from '#engine';
import type { Run } from '../../../frame/Run.ts';

const TEN = 10;
const ROW = 5;
/** From one fruit to the next. */
const STEP = 61;

/** Two crates: in the first one, with its ten places, some are free; the second one holds what is added. */
export class BoxItem117 extends Component {
  fruitPfb!: Prefab;
  /** Over the middles of the crates. */
  first!: Node;
  second!: Node;

  FreshBoxSkin(inside: number, added: number, skinNum: number): void {
    this.lay(this.first, inside, skinNum);
    this.lay(this.second, added, skinNum);
  }

  /** Fruit hops over until ten are together. */
  makeTen(run: Run): void {
    const { first, second } = this;
    const inside = first.children.length;
    for (const [i, node] of second.children.slice(0, TEN - inside).entries()) {
      node.setParent(first, true);
      void run.play(tween(node).to(0.4, placeOf(inside + i), 'sineInOut'));
    }
    for (const node of [...first.children, ...second.children]) node.getComponent(Figure)!.play('right');
  }

  private lay(crate: Node, count: number, skinNum: number): void {
    crate.destroyAllChildren();
    for (let i = 0; i < count; i++) {
      const { x, y } = placeOf(i);
      const fruit = crate.addChild(this.fruitPfb.instantiate());
      fruit.setPosition(x, y);
      const figure = fruit.getComponent(Figure)!;
      figure.skin = `suit_${skinNum}`;
      figure.play('loop_0');
    }
  }
}

/** In two rows of five. */
function placeOf(i: number): Point {
  return { x: ((i % ROW) - (ROW - 1) / 2) * STEP, y: (0.5 - Math.floor(i / ROW)) * STEP };
}
