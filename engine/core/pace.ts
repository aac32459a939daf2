import type { Node } from './Node.ts';

const still = new Set<Node>();
const paces = new Map<Node, number>();

/** Holds all that moves on a node and below, such as figures, tweens and timers, or lets it go on. */
export function standStill(node: Node, isStill: boolean): void {
  if (isStill) still.add(node);
  else still.delete(node);
  node.once('destroyed', forget, node);
}

/** Lets the same go on so many times faster; 1 is the usual pace. */
export function setPace(node: Node, pace: number): void {
  if (pace === 1) paces.delete(node);
  else paces.set(node, pace);
  node.once('destroyed', forget, node);
}

/** How fast time passes for a node: 0 where it, or one above, was told to stand still. */
export function paceOf(node: Node | null): number {
  let pace = 1;
  if (still.size || paces.size)
    for (let each = node; each; each = each.parent) pace *= still.has(each) ? 0 : (paces.get(each) ?? 1);
  return pace;
}

function forget(this: Node): void {
  still.delete(this);
  paces.delete(this);
}
