import { Component, type Touch } from '#engine';
import type { ScrollView } from '#engine/lists/ScrollView';

/** How far a finger moves before its direction counts. */
const DECIDED = 20;

/** Inside a horizontal scroll view: a drag that goes up or down first keeps that view still until the finger lifts. */
export class TouchNode extends Component {
  Hor_scrollView: ScrollView = null!;

  private xTouch = 0;
  private yTouch = 0;
  /** The direction of this drag is settled. */
  private lock = false;

  protected override start(): void {
    this.node.on('touch-start', this.onTouchStart, this);
    this.node.on('touch-move', this.onTouchMove, this);
    this.node.on('touch-end', this.onTouchEnd, this);
    this.node.on('touch-cancel', this.onTouchEnd, this);
  }

  private onTouchStart(touch: Touch): void {
    this.xTouch = touch.x;
    this.yTouch = touch.y;
  }

  private onTouchMove(touch: Touch): void {
    if (this.lock) return;
    const isVertical = Math.abs(this.yTouch - touch.y) > DECIDED;
    if (isVertical) this.Hor_scrollView.enabled = false;
    this.lock = isVertical || Math.abs(this.xTouch - touch.x) > DECIDED;
  }

  private onTouchEnd(): void {
    this.lock = false;
    this.Hor_scrollView.enabled = true;
    console.log('解锁');
  }
}
