import type { Container } from 'pixi.js';
import { Component } from '../core/Component.ts';
import type { Drawing } from '../core/Drawn.ts';

/** Base of what draws for a node. A node has at most one. */
export abstract class Painter extends Component implements Drawing {
  stretchX = 1;
  stretchY = 1;

  private tint = '#ffffff';

  /** Multiplies the drawn colours, of this node alone. */
  get color(): string {
    return this.tint;
  }

  set color(value: string) {
    this.tint = value;
    this.paint();
  }

  abstract createBody(): Container | null;

  /** Brings the body in line with size, anchor and fields. */
  abstract refit(): void;

  override _attach(): void {
    this.node._draw(this);
  }

  override _copyTo(twin: Painter): void {
    super._copyTo(twin);
    twin.color = this.color;
  }

  protected override onEnable(): void {
    if (this.body) this.body.renderable = true;
  }

  protected override onDisable(): void {
    if (this.body && this.node.isValid) this.body.renderable = false;
  }

  /** What it drew goes at once, so that another may draw in the same frame. */
  override destroy(): void {
    super.destroy();
    this.node._undraw(this);
  }

  protected get body(): Container | null {
    return this.node?._drawnBy(this) ?? null;
  }

  /** Makes the body anew, where another kind of display object is needed. */
  protected redraw(): void {
    if (this.isValid) this.node?._draw(this);
  }

  protected paint(): void {
    if (this.body) this.body.tint = this.tint;
  }
}
