import { Component, type Node, type ProgressBar, tween } from '#engine';

/** How far the choice of a start is: a seedling that grows along, and at the end it blooms. */
export class PlacementBar extends Component {
  bar!: ProgressBar;
  seedling!: Node;
  flower!: Node;

  get progress(): number {
    return this.bar.progress;
  }

  set progress(value: number) {
    this.bar.progress = value;
    const { node, totalLength } = this.bar;
    this.flower.parent!.x = node.x + totalLength * value;
    this.flower.active = value === 1;
    this.seedling.active = value < 1;
  }

  growTo(value: number): void {
    if (value !== this.progress) tween<PlacementBar>(this).to(0.4, { progress: value }, 'sineOut').start();
  }
}
