import { Component, type Node } from '#engine';

/** Keeps its node where another one is. It hides with that node, and stays hidden until its owner shows it again. */
export class NodeFollow extends Component {
  target_node: Node | null = null;

  protected override lateUpdate(): void {
    const target = this.target_node;
    if (!target) return;
    if (target.activeInHierarchy && target.isValid) this.node.worldPosition = target.worldPosition;
    else this.node.active = false;
  }
}
