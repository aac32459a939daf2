import type { Node } from './Node.ts';

const still = new Set<Node>();
const paces = new Map<Node, number>();

/** Holds all that moves on a node and below, such as figures, tweens and timers, or lets it go on. */
export function standStill(node: Node, isStill: boolean): void {
  still.delete(node);
  if (!isStill) return;
  still.add(node);
  node.once('destroyed', () => still.delete(node));
}

/** Lets the same go on so many times faster; 1 is the usual pace. */
export function setPace(node: Node, pace: number): void {
  paces.delete(node);
  if (pace === 1) return;
  paces.set(node, pace);
  node.once('destroyed', () => paces.delete(node));
}

/** How fast time passes for a node: 0 where it, or one above, was told to stand still. */
export function paceOf(node: Node | null): number {
  let pace = 1;
  if (still.size || paces.size)
    for (let each = node; each; each = each.parent) pace *= still.has(each) ? 0 : (paces.get(each) ?? 1);
  return pace;
}
