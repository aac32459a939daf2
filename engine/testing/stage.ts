import { arriving } from '../assets/modules.ts';
import { director } from '../core/director.ts';
import { frame } from '../core/frame.ts';
import type { Point } from '../core/geometry.ts';
import { Node } from '../core/Node.ts';
import { touches } from '../input/touch.ts';
import { build } from '../jsx/build.ts';
import type { Element } from '../jsx/Element.ts';

const FRAME = 1 / 60;
const FINGER = 1;

export type Target = string | Node | Point;

/** Plays screens without a browser, on a clock that only `advance` moves. */
export class Stage {
  /** The root of the scene, as large as the screen, its origin in the middle. */
  readonly canvas: Node;

  constructor(size: { width?: number; height?: number } = {}) {
    director.reset();
    director.resize(size.width ?? 768, size.height ?? 1663);
    this.canvas = new Node('Canvas');
    director.launch('Test', [this.canvas]);
  }

  /** Puts a prefab's element, or a node, on the screen. */
  show(what: Element | Node): Node {
    return this.canvas.addChild(what instanceof Node ? what : build(what));
  }

  /** Runs frames for so many seconds; promises settle between them. */
  async advance(seconds: number): Promise<void> {
    for (let left = Math.max(1, Math.round(seconds / FRAME)); left > 0; left--) {
      await settle();
      frame.advance(FRAME);
    }
    await settle();
  }

  /** Runs frames until the test holds, for at most `seconds` of play. */
  async until(test: () => unknown, seconds = 10): Promise<void> {
    for (let left = Math.round(seconds / FRAME); left > 0; left--) {
      if (test()) return;
      await this.advance(FRAME);
    }
    if (!test()) throw new Error(`still not so after ${seconds} s: ${test}`);
  }

  /** The first node of that name or path, active or not. */
  find(path: string): Node {
    for (const node of director.world.walk()) {
      const found = node.name === path ? node : node.getChildByName(path);
      if (found) return found;
    }
    throw new Error(`nothing named "${path}" on the stage`);
  }

  async tap(target: Target): Promise<void> {
    const at = this.place(target);
    touches.start(FINGER, at.x, at.y);
    await this.advance(FRAME);
    touches.end(FINGER, at.x, at.y);
    await this.advance(FRAME);
  }

  /** Presses at the first target, moves to the second in `seconds` and lets go there. */
  async drag(from: Target, to: Target, seconds = 0.2): Promise<void> {
    const start = this.place(from);
    const end = this.place(to);
    touches.start(FINGER, start.x, start.y);
    const steps = Math.max(2, Math.round(seconds / FRAME));
    for (let i = 1; i <= steps; i++) {
      await this.advance(FRAME);
      touches.move(
        FINGER,
        start.x + ((end.x - start.x) * i) / steps,
        start.y + ((end.y - start.y) * i) / steps,
      );
    }
    touches.end(FINGER, end.x, end.y);
    await this.advance(FRAME);
  }

  private place(target: Target): Point {
    if (!(target instanceof Node) && typeof target !== 'string') return target;
    const node = typeof target === 'string' ? this.find(target) : target;
    const { x, y, width, height } = node.box;
    return node.toWorld(x + width / 2, y + height / 2);
  }
}

/** Lets everything that waits on settled promises run, or on code, which a busy machine reads slowly. */
async function settle(): Promise<void> {
  for (;;) {
    await new Promise((resolve) => setImmediate(resolve));
    if (!arriving.size) return;
    await Promise.allSettled(arriving);
  }
}
