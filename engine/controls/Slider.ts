import { Component } from '../core/Component.ts';
import type { Node } from '../core/Node.ts';
import type { Touch } from '../input/touch.ts';
import { type Handler, runAll } from './Handler.ts';

/** A handle on a track, the node itself. A move by the finger runs `slideHandlers` and raises "slide" on the node. */
export class Slider extends Component {
  vertical = false;
  slideHandlers: Handler[] = [];

  private grip: Node | null = null;
  private part = 0;

  get handle(): Node | null {
    return this.grip;
  }

  set handle(value: Node | null) {
    this.grip = value;
    this.show();
  }

  /** 0 at the left or the bottom, 1 at the other end. */
  get progress(): number {
    return this.part;
  }

  set progress(value: number) {
    this.part = Math.max(0, Math.min(1, value || 0));
    this.show();
  }

  protected override onEnable(): void {
    this.node.on('touch-start', this.onTouchStart, this);
    this.node.on('touch-move', this.onTouchMove, this);
    this.node.on('size-changed', this.show, this);
    this.show();
  }

  protected override onDisable(): void {
    this.node.targetOff(this);
  }

  private onTouchStart(touch: Touch): void {
    // A list around it must not scroll along.
    touch.claim(this.node);
    this.onTouchMove(touch);
  }

  private onTouchMove(touch: Touch): void {
    const { box } = this.node;
    const at = this.node.toLocal(touch.x, touch.y);
    const before = this.part;
    this.progress = this.vertical ? (at.y - box.y) / box.height : (at.x - box.x) / box.width;
    if (this.part === before) return;
    runAll(this.slideHandlers, this);
    this.node.emit('slide', this);
  }

  private show(): void {
    if (!this.grip) return;
    const { x, y, width, height } = this.node.box;
    if (this.vertical) this.grip.y = y + height * this.part;
    else this.grip.x = x + width * this.part;
  }
}
