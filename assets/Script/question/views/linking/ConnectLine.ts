import { Component, type Point, type Sprite } from '#engine';
import type { Verdict } from '../../frame/cells/Blank.ts';

/** A line between two places of the world. It begins at its node's left end. */
export class ConnectLine extends Component {
  sprite!: Sprite;

  set verdict(verdict: Verdict) {
    this.sprite.picture = verdict ? `Texture/art/line-${verdict}` : 'Texture/art/line';
  }

  drawLine(from: Point, to: Point): void {
    const { node } = this;
    const [dx, dy] = [to.x - from.x, to.y - from.y];
    node.worldPosition = from;
    node.angle = (Math.atan2(dy, dx) * 180) / Math.PI;
    node.width = Math.hypot(dx, dy) / node.parent!.worldScale.x;
  }
}
