import { Component } from '../core/Component.ts';
import { director } from '../core/director.ts';
import type { Node } from '../core/Node.ts';

/** Units that a ground may miss of the screen's edge by calculation. */
const NEARLY = 0.5;

/** For an opaque ground: while it fills the screen, nothing that lies below it is drawn. */
export class Cover extends Component {
  private readonly hidden = new Set<Node>();

  protected override lateUpdate(): void {
    const fills = this.fillsScreen();
    for (const node of this.hidden) if (!fills || !this.isAbove(node)) this.reveal(node);
    if (fills) this.hide();
  }

  protected override onDisable(): void {
    for (const node of this.hidden) this.reveal(node);
  }

  private fillsScreen(): boolean {
    for (let node: Node | null = this.node; node; node = node.parent)
      if (!node.shown || node.opacity < 255) return false;
    const { x, y, width, height } = this.node.boxInWorld;
    return (
      x <= NEARLY &&
      y <= NEARLY &&
      x + width >= director.width - NEARLY &&
      y + height >= director.height - NEARLY
    );
  }

  /** What comes before it or one of the nodes around it. */
  private hide(): void {
    for (let node = this.node; node.parent; node = node.parent) {
      for (const other of node.parent.children) {
        if (other === node) break;
        // Another cover may hide it already.
        if (other.covered) continue;
        other.covered = true;
        this.hidden.add(other);
      }
    }
  }

  private isAbove(other: Node): boolean {
    let node: Node | null = this.node;
    while (node && node.parent !== other.parent) node = node.parent;
    return !!node && other.siblingIndex < node.siblingIndex;
  }

  private reveal(node: Node): void {
    node.covered = false;
    this.hidden.delete(node);
  }
}
