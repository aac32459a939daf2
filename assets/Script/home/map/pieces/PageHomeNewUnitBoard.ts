import { director, type Label, type Sprite, tween } from '#engine';
import { BaseView } from '../../../app/views/BaseView.ts';
import { burst } from '../../../app/widgets/burst.ts';

const LINE = 188;
const SIZE = 34;
const LEAST = 26;

/** A text little longer than a line is written smaller; a longer one breaks behind its range of numbers, if it has one. */
function fitted(text: string): { text: string; size: number } {
  const width = [...text].reduce((sum, sign) => sum + (sign < '\x80' ? 0.56 : 1), 0);
  const size = Math.min(SIZE, Math.floor(LINE / width));
  return size < LEAST ? { text: text.replace(/以内的?/, '$&\n'), size: SIZE } : { text, size };
}

/** Names the unit that begins beside it, from the left or the right edge of the screen. */
export class PageHomeNewUnitBoard extends BaseView {
  plank!: Sprite;
  label!: Label;

  data = '';

  /** On the right side (1) the plank is mirrored, and its text moves along. */
  updateData(data: string, side: number): void {
    this.data = data;
    Object.assign(this.label, fitted(data));
    const { node } = this.plank;
    const half = director.width / 2 / this.node.parent!.worldScale.x;
    this.node.x = side * (half - node.width / 2);
    node.scaleX = -side;
    this.label.node.x = side * 24;
  }

  /** The child begins the unit. */
  greet(): void {
    void burst(this.node, 'confetti');
    tween(this.node).to(0.18, { scale: 1.16 }, 'quadOut').to(0.5, { scale: 1 }, 'elasticOut').start();
  }
}
