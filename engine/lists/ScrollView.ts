import { Component } from '../core/Component.ts';
import type { Point } from '../core/geometry.ts';
import type { Node } from '../core/Node.ts';
import type { Touch } from '../input/touch.ts';
import type { Wheel } from '../input/wheel.ts';
import { Reel, type Turned } from './Reel.ts';

/** How far a finger moves before it scrolls instead of tapping. */
const SLOP = 12;

/**
 * Moves `content` below its parent, the window through which it is seen (usually a mask). Notices on the node, each
 * with the scroll view: "scroll-began" (a finger), "scrolling" (each frame in which the content moved), "scroll-ended"
 * (at rest), and "bounce-top", "-bottom", "-left", "-right" when the content turns back from beyond an end.
 */
export class ScrollView extends Component {
  content: Node = null!;
  horizontal = false;
  vertical = true;
  /** Goes on after the finger left. */
  inertia = true;
  /** Can be pulled beyond its ends. */
  elastic = true;

  protected readonly across = new Reel();
  protected readonly down = new Reel();
  private touch: Touch | null = null;
  private isDragging = false;
  private wasMoving = false;

  get view(): Node {
    return this.content.parent ?? this.node;
  }

  /** How far the content has run to the left and up: 0 shows its left and its top. */
  get offset(): Point {
    return { x: this.across.at, y: this.down.at };
  }

  /** The offset that shows its right and its bottom. */
  get maxOffset(): Point {
    this.measure();
    return { x: this.across.max, y: this.down.max };
  }

  get isScrolling(): boolean {
    return this.across.isMoving || this.down.isMoving;
  }

  /** Scrolls to an offset, or the nearest that there is; at once by default. */
  scrollTo(offset: Partial<Point>, seconds = 0): void {
    this.measure();
    if (offset.x !== undefined) this.across.moveTo(offset.x, seconds);
    if (offset.y !== undefined) this.down.moveTo(offset.y, seconds);
    if (seconds <= 0) this.place();
  }

  /** What is in sight stays there, though the content has grown so much above it; a scroll goes on. */
  shift(y: number): void {
    this.measure();
    this.down.shift(y);
    this.place();
  }

  scrollToTop(seconds = 0): void {
    this.scrollTo({ y: 0 }, seconds);
  }

  scrollToBottom(seconds = 0): void {
    this.scrollTo({ y: Number.POSITIVE_INFINITY }, seconds);
  }

  scrollToLeft(seconds = 0): void {
    this.scrollTo({ x: 0 }, seconds);
  }

  scrollToRight(seconds = 0): void {
    this.scrollTo({ x: Number.POSITIVE_INFINITY }, seconds);
  }

  /** Ends a glide or a timed scroll where it is. */
  stopScrolling(): void {
    this.across.stop();
    this.down.stop();
  }

  protected override onEnable(): void {
    this.node.on('touch-start', this.onTouchStart, this);
    this.node.on('touch-move', this.onTouchMove, this);
    this.node.on('touch-end', this.onTouchEnd, this);
    this.node.on('touch-cancel', this.onTouchEnd, this);
    this.node.on('wheel', this.onWheel, this);
    this.content.on('size-changed', this.refit, this);
    this.view.on('size-changed', this.refit, this);
    this.settle();
  }

  /** Switched off in the middle of a drag, it lets the content go. */
  protected override onDisable(): void {
    for (const node of [this.node, this.content, this.view]) node.targetOff(this);
    this.touch = null;
    this.isDragging = false;
    this.stopScrolling();
    if (this.node.isValid) this.settle();
  }

  protected override update(dt: number): void {
    if (!this.isScrolling && !this.wasMoving) return;
    const before = this.offset;
    this.turned(this.across.advance(dt), 'left', 'right');
    this.turned(this.down.advance(dt), 'top', 'bottom');
    this.place();
    const { x, y } = this.offset;
    if (x !== before.x || y !== before.y) this.node.emit('scrolling', this);
    const ended = this.wasMoving && !this.isScrolling;
    this.wasMoving = this.isScrolling;
    if (ended) this.rest();
  }

  protected rest(): void {
    this.node.emit('scroll-ended', this);
  }

  /** The finger left the content, which now goes on by itself. */
  protected letGo(): void {
    this.turned(this.across.release(this.inertia), 'left', 'right');
    this.turned(this.down.release(this.inertia), 'top', 'bottom');
  }

  /** Puts the content where the offset says. */
  protected place(): void {
    const { content, view } = this;
    const inner = content.boxInParent;
    const outer = view.box;
    if (this.horizontal) content.x += outer.x - this.across.at - inner.x;
    if (this.vertical) content.y += outer.y + outer.height + this.down.at - (inner.y + inner.height);
  }

  protected measure(): void {
    const inner = this.content.boxInParent;
    const outer = this.view.box;
    this.across.max = this.horizontal ? Math.max(0, inner.width - outer.width) : 0;
    this.down.max = this.vertical ? Math.max(0, inner.height - outer.height) : 0;
    this.across.elastic = this.down.elastic = this.elastic;
  }

  /** Content that became too short for its offset comes back by itself. */
  private refit(): void {
    this.measure();
    this.place();
  }

  private settle(): void {
    this.measure();
    this.across.settle();
    this.down.settle();
    this.place();
  }

  private onTouchStart(touch: Touch): void {
    if (this.touch) return;
    this.touch = touch;
    // A finger on a running list stops it, and means nothing else.
    if (this.across.isFast || this.down.isFast) this.begin(touch);
  }

  private onTouchMove(touch: Touch): void {
    if (touch !== this.touch) return;
    if (!this.isDragging) {
      if (this.isMeant(touch)) this.begin(touch);
      return;
    }
    const scale = this.view.worldScale;
    if (this.horizontal && scale.x) this.across.drag(-touch.deltaX / scale.x);
    if (this.vertical && scale.y) this.down.drag(touch.deltaY / scale.y);
  }

  private onTouchEnd(touch: Touch): void {
    if (touch !== this.touch) return;
    this.touch = null;
    if (!this.isDragging) return;
    this.isDragging = false;
    this.letGo();
  }

  protected onWheel(wheel: Wheel): void {
    if (this.touch) return;
    this.measure();
    const scale = this.view.worldScale;
    const push = (reel: Reel, distance: number) => {
      if (!reel.max || !distance) return;
      reel.push(distance);
      wheel.taken = true;
    };
    push(this.down, wheel.y / scale.y);
    // A list that only runs sideways follows the usual wheel as well.
    push(this.across, (wheel.x || (this.vertical ? 0 : wheel.y)) / scale.x);
  }

  /** Whether the finger moves in a direction in which this view scrolls, and not one around it. */
  private isMeant(touch: Touch): boolean {
    const x = Math.abs(touch.x - touch.startX);
    const y = Math.abs(touch.y - touch.startY);
    this.measure();
    const moves = (reel: Reel) => this.elastic || reel.max > 0;
    const isAcross = this.horizontal && moves(this.across) && x > SLOP && (this.vertical || x > y);
    const isDown = this.vertical && moves(this.down) && y > SLOP && (this.horizontal || y >= x);
    return isAcross || isDown;
  }

  private begin(touch: Touch): void {
    this.isDragging = true;
    this.wasMoving = true;
    this.measure();
    if (this.horizontal) this.across.hold();
    if (this.vertical) this.down.hold();
    touch.claim(this.node);
    this.node.emit('scroll-began', this);
  }

  private turned(turned: Turned, start: string, end: string): void {
    if (turned) this.node.emit(`bounce-${turned < 0 ? start : end}`, this);
  }
}
