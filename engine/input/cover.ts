import { director } from '../core/director.ts';
import type { Node } from '../core/Node.ts';
import { display } from '../display.ts';

/** Lays an element of the page exactly over a node, as the canvas shows it now. Returns pixels per unit of the screen. */
export function cover(element: HTMLElement, node: Node): number {
  const canvas = display.canvas!.getBoundingClientRect();
  const scale = canvas.width / director.width;
  const { x, y, width, height } = node.boxInWorld;
  Object.assign(element.style, {
    left: `${canvas.left + x * scale}px`,
    top: `${canvas.top + (director.height + director.beyond.top - y - height) * scale}px`,
    width: `${width * scale}px`,
    height: `${height * scale}px`,
  });
  return scale;
}
