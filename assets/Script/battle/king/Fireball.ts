import { Component, type Figure, type Point, playOnce, tween } from '#engine';
import { CommonTools } from '../../data/tools/CommonTools.ts';

/** Units a second; and the least time in which an eye can follow. */
const SPEED = 1500;
const LEAST = 0.35;

/** Flies to a king and bursts there. */
export class Fireball extends Component {
  spine_huiqui!: Figure;
  spine_bao!: Figure;

  /** Between points of the world; settles when it arrives, and is gone when it has burst. */
  async fly(from: Point, to: Point): Promise<void> {
    const { node } = this;
    const angle = CommonTools.Instance.faceDot(from, to);
    this.spine_huiqui.node.angle = to.x > from.x ? -angle : angle;
    this.spine_bao.node.active = false;
    node.worldPosition = from;
    const seconds = Math.max(LEAST, Math.hypot(to.x - from.x, to.y - from.y) / SPEED);
    await tween(node).to(seconds, { worldPosition: to }, 'sineIn').play();
    this.spine_huiqui.node.active = false;
    this.spine_bao.node.active = true;
    void playOnce(this.spine_bao, '1111').then(() => node.destroy());
  }
}
