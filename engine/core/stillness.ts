import type { Node } from './Node.ts';

const still = new Set<Node>();

/** Holds all that moves on a node and below, such as figures, tweens and timers, or lets it go on. */
export function standStill(node: Node, isStill: boolean): void {
  still.delete(node);
  if (!isStill) return;
  still.add(node);
  node.once('destroyed', () => still.delete(node));
}

/** Whether this node, or one above, was told to stand still. */
export function standsStill(node: Node | null): boolean {
  if (still.size) for (let each = node; each; each = each.parent) if (still.has(each)) return true;
  return false;
}
