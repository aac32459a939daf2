import type { Rect } from '../core/geometry.ts';
import { Align } from './Align.ts';

/** Makes its node as large as it can be between the distances, in proportion, and sets it in their middle. */
export class Fit extends Align {
  largest = 1;

  protected override readonly settings = ['around', 'relative', 'largest'];

  override _copyTo(twin: Fit): void {
    super._copyTo(twin);
    twin.largest = this.largest;
  }

  protected override fill({ x, y, width, height }: Rect): void {
    const { node, largest } = this;
    const scale = Math.max(0, Math.min(largest, width / node.width, height / node.height));
    if (!Number.isFinite(scale)) return;
    node.scale = scale;
    node.setPosition(
      x + width / 2 + (node.anchorX - 0.5) * node.width * scale,
      y + height / 2 + (node.anchorY - 0.5) * node.height * scale,
    );
  }
}
