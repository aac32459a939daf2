import { Component } from '../core/Component.ts';
import type { Sprite } from '../widgets/Sprite.ts';

/** How the bar grows: in width, in height, or by showing more of its picture (as the sprite's `fillType` says). */
export type ProgressMode = 'horizontal' | 'vertical' | 'filled';

/** Shows a part of a whole, 0 to 1, by the length of a bar. */
export class ProgressBar extends Component {
  mode: ProgressMode = 'horizontal';

  private sprite: Sprite | null = null;
  private length = 0;
  private part = 0;

  /** The part that grows. Its anchor says from where. */
  get bar(): Sprite | null {
    return this.sprite;
  }

  set bar(value: Sprite | null) {
    this.sprite = value;
    this.show();
  }

  get progress(): number {
    return this.part;
  }

  set progress(value: number) {
    this.part = Math.max(0, Math.min(1, value || 0));
    this.show();
  }

  /** Length of the full bar; by default the one that the bar has in the prefab. */
  get totalLength(): number {
    if (!this.length && this.sprite) {
      const { width, height } = this.sprite.node;
      this.length = this.mode === 'vertical' ? height : width;
    }
    return this.length;
  }

  set totalLength(value: number) {
    this.length = value;
    this.show();
  }

  override _copyTo(twin: ProgressBar): void {
    super._copyTo(twin);
    twin.length = this.totalLength;
    twin.part = this.part;
  }

  protected override onLoad(): void {
    this.show();
  }

  private show(): void {
    const { sprite, mode } = this;
    if (!sprite) return;
    if (mode === 'filled') sprite.fillRange = this.part;
    else if (mode === 'vertical') sprite.node.height = this.totalLength * this.part;
    else sprite.node.width = this.totalLength * this.part;
  }
}
