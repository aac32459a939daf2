import { Component, copyNode, type Figure, Mask, type Node, type Point, tween } from '#engine';
import type { Run } from '../Run.ts';

/** Darkens the screen around a node and taps on it. Touches go through to whatever lies below. */
export class TopicGuide extends Component {
  mask!: Node;
  fingerSpine!: Figure;

  private target: Node | null = null;

  /** Points at a node and goes along with it. */
  guide(target: Node): void {
    this.target = target;
    this.follow();
  }

  setRounded(radius: number): void {
    const mask = this.mask.getComponent(Mask);
    if (mask) Object.assign(mask, { shape: 'rounded', radius });
  }

  /** Shows a way to drag: the finger carries what it points at to a place of the world; the thing itself stays. */
  async lead(run: Run, to: Point, seconds: number): Promise<void> {
    if (this.target?.isValid) this.take(this.target);
    this.target = null;
    this.fingerSpine.timeScale = 0;
    const place = this.node.parent!.toLocal(to.x, to.y);
    await run.play(tween(this.node).to(seconds, place, 'sineOut'));
    this.fingerSpine.timeScale = 1;
  }

  private take(thing: Node): void {
    const likeness = this.node.insertChild(copyNode(thing), this.fingerSpine.node.siblingIndex);
    likeness.worldPosition = thing.worldPosition;
    likeness.worldScale = thing.worldScale;
  }

  protected override lateUpdate(): void {
    this.follow();
  }

  private follow(): void {
    const { target, mask, node } = this;
    if (!target) return;
    if (!target.activeInHierarchy) {
      node.active = false;
      return;
    }
    const { x, y } = target.worldScale;
    mask.setSize(target.width * Math.abs(x), target.height * Math.abs(y));
    mask.setAnchor(target.anchorX, target.anchorY);
    node.worldPosition = target.worldPosition;
    const { box } = mask;
    this.fingerSpine.node.setPosition(box.x + box.width / 2, box.y + box.height / 2);
  }
}
