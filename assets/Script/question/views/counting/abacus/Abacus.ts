import { Component, Layout, Node, Sprite, tween } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';

/** Seconds that a bead slides, and between two beads. */
const SLIDE = 0.35;
const NEXT = 0.03;
/** From a rod to the beads beside it, and the height from which beads come down. */
const BESIDE = 132;
const ABOVE = 120;

/** A rod for the tens and one for the ones. Beside them lie the beads that are put on, or that have been taken off. */
export class Abacus extends Component {
  onesNode!: Node;
  tensNode!: Node;
  /** A frame that only shows numbers has neither these nor arrows. */
  onesOperandNode: Node | null = null;
  tensOperandNode: Node | null = null;
  /** Drawn as for beads that are put on. */
  onesArrow: Node | null = null;
  tensArrow: Node | null = null;
  imgBeadsRed: PicturePath = 'Texture/art/bead-red';
  imgBeadsBlue: PicturePath = 'Texture/art/bead-blue';

  setNum(num: number): void {
    if (num < 0) return;
    this.pile(this.tensNode, Math.min(10, Math.trunc(num / 10)), this.imgBeadsRed);
    this.pile(this.onesNode, num % 10, this.imgBeadsBlue);
  }

  /** What is added, or below 0 what was taken away. */
  setOperand(operand: number): void {
    this.setTensOperand(Math.trunc(operand / 10));
    this.setOnesOperand(operand % 10);
  }

  setTensOperand(operand: number): void {
    this._setOperand(this.tensOperandNode, this.tensArrow, operand, this.imgBeadsRed);
  }

  setOnesOperand(operand: number): void {
    this._setOperand(this.onesOperandNode, this.onesArrow, operand, this.imgBeadsBlue);
  }

  private _setOperand(stack: Node | null, arrow: Node | null, operand: number, img: PicturePath): void {
    if (!stack || !arrow) return;
    stack.active = operand !== 0;
    arrow.active = stack.active;
    this.pile(stack, Math.abs(operand), img, operand < 0);
    arrow.scaleY = Math.abs(arrow.scaleY) * (operand < 0 ? -1 : 1);
    arrow.y = stack.y + stack.box.y + stack.height;
  }

  /** Beads come down from above, or sideways off the rod. */
  private pile(rod: Node, count: number, img: PicturePath, isTaken = false): void {
    rod.destroyAllChildren();
    const beads = Array.from({ length: count }, () => rod.addChild(this._createBeads(img)));
    rod.getComponent(Layout)?.updateLayout();
    for (const [i, bead] of beads.entries()) {
      const { x, y } = bead;
      bead.setPosition(isTaken ? x - BESIDE : x, isTaken ? y : y + ABOVE);
      tween(bead)
        .delay(NEXT * i)
        .to(SLIDE, { x, y }, 'sineOut')
        .start();
    }
  }

  private _createBeads(img: PicturePath): Node {
    const bead = new Node('Bead');
    bead.addComponent(Sprite).picture = img;
    return bead;
  }
}
