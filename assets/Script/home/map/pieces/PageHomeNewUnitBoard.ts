import { director, type Label, type Sprite } from '#engine';
import { BaseView } from '../../../app/views/BaseView.ts';

/** Names the unit that begins beside it, from the left or the right edge of the screen. */
export class PageHomeNewUnitBoard extends BaseView {
  plank!: Sprite;
  label!: Label;

  data = '';

  /** On the right side (1) the plank is mirrored, and its text moves along. */
  updateData(data: string, side: number): void {
    this.data = data;
    this.label.text = data;
    const { node } = this.plank;
    const half = director.width / 2 / this.node.parent!.worldScale.x;
    this.node.x = side * (half - node.width / 2);
    node.scaleX = -side;
    this.label.node.x = side * 24;
  }
}
