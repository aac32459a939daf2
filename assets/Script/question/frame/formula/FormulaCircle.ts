import { Component, copyNode, type Node, type ProgressBar } from '#engine';

/** A pie of which some parts are coloured. */
export class FormulaCircle extends Component {
  /** One cut from the middle upwards, which stays unseen. */
  linePrefab!: Node;
  progress!: ProgressBar;

  /** Colours `cc` of `tc` parts. */
  bindData(cc: number, tc: number): void {
    this.progress.progress = cc / tc;
    for (let k = 0; k < tc; k++) {
      const line = copyNode(this.linePrefab);
      line.active = true;
      line.angle = (k * 360) / tc;
      this.linePrefab.parent!.addChild(line);
    }
  }
}
