import { Align, Component, type ComponentType, type Node } from '#engine';
import { CommonTools } from '../../data/tools/CommonTools.ts';

declare module '#engine/core/Node' {
  interface Node {
    /** Was made smaller for a tablet, which happens once in a node's life. */
    padFitted?: boolean;
  }
}

/** Makes its nodes smaller on a tablet. */
export class PadFitNodes extends Component {
  /** The component's own node too. */
  fitSelf = false;
  padFitNode: (Node | null)[] = [];
  fitScale = 0.65;

  protected override onLoad(): void {
    if (this.fitSelf) this.padFitNode.push(this.node);
    fitForPad(this.padFitNode, this.fitScale, this.fitScale);
  }
}

type Edges = Partial<Record<'left' | 'right' | 'top' | 'bottom' | 'centerX' | 'centerY', number | null>>;

/** Gives its node other distances from the edges on a tablet; null takes one away. */
export class PadAlign extends Component {
  edges: Edges = {};

  protected override onLoad(): void {
    const align = this.getComponent(Align);
    if (!align || !CommonTools.Instance.getIsPad()) return;
    Object.assign(align, this.edges);
    align.updateAlignment();
  }
}

/** Gives its node, or one of the node's other components, other values on a tablet. */
export class PadChange extends Component {
  of: ComponentType | null = null;
  values: object = {};

  protected override onLoad(): void {
    if (CommonTools.Instance.getIsPad())
      Object.assign((this.of && this.getComponent(this.of)) ?? this.node, this.values);
  }
}

/** On a tablet; whoever comes second leaves a node as it is. */
export function fitForPad(nodes: readonly (Node | null)[], scaleX: number, scaleY: number): void {
  if (!CommonTools.Instance.getIsPad()) return;
  for (const node of nodes) {
    if (!node) continue;
    if (!node.padFitted) node.setScale(node.scaleX * scaleX, node.scaleY * scaleY);
    node.padFitted = true;
    node.getComponent(Align)?.updateAlignment();
  }
}
