import { Component, type Node } from '#engine';
import { fitForPad } from '../../app/widgets/PadFitNodes.ts';

/** Makes its nodes less high on a tablet. Those that a `PadFitNodes` of the same prefab lists are left to it. */
export class PadFitNodesOnlyY extends Component {
  padFitNode: (Node | null)[] = [];
  fitScale = 0.65;

  protected override start(): void {
    fitForPad(this.padFitNode, 1, this.fitScale);
  }
}
