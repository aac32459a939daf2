import { director } from '../core/director.ts';
import type { Node } from '../core/Node.ts';
import { nodesAt } from './touch.ts';

/** A turn of the mouse wheel, in units of the world: down and to the right are positive. */
export interface Wheel {
  readonly x: number;
  readonly y: number;
  /** Set by who scrolls: nobody further out does then. */
  taken: boolean;
}

/** Raises "wheel" on what lies under the pointer and on the nodes around it, until one of them takes it. */
export function turnWheel(at: { x: number; y: number }, x: number, y: number): void {
  const wheel: Wheel = { x, y, taken: false };
  for (const hit of nodesAt(director.world, at.x, at.y))
    for (let node: Node | null = hit; node && !wheel.taken; node = node.parent) node.emit('wheel', wheel);
}
