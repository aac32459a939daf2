import { director } from '../core/director.ts';
import type { Point } from '../core/geometry.ts';
import type { Node } from '../core/Node.ts';

export type TouchPhase = 'touch-start' | 'touch-move' | 'touch-end' | 'touch-cancel';

/** One finger from its start on. The same object is handed to every listener, with the place as it is now. */
export class Touch {
  /** Place in the world. */
  x: number;
  y: number;
  /** Movement since the last notice. */
  deltaX = 0;
  deltaY = 0;
  readonly startX: number;
  readonly startY: number;
  /** The node that listens at this moment. */
  current: Node;

  /** The target and the nodes around it when the touch began: who heard of the start also hears of the end. */
  private readonly chain: Node[] = [];
  private stopped = false;
  private claimant: Node | null = null;

  constructor(
    readonly id: number,
    /** The node on which the touch began; it gets every later notice, wherever the finger is. */
    readonly target: Node,
    x: number,
    y: number,
  ) {
    this.x = x;
    this.y = y;
    this.startX = x;
    this.startY = y;
    this.current = target;
    for (let node: Node | null = target; node; node = node.parent) this.chain.push(node);
  }

  get location(): Point {
    return { x: this.x, y: this.y };
  }

  /** Keeps this notice from the nodes above the current one. */
  stop(): void {
    this.stopped = true;
  }

  /** Takes the rest of this touch: every other listener gets a cancel now and no further notice. */
  claim(node: Node): void {
    if (this.claimant) return;
    this.claimant = node;
    this.each('touch-cancel', (listener) => listener !== node);
  }

  /** @internal */
  _notify(phase: TouchPhase): void {
    if (this.claimant) this.tell(this.claimant, phase);
    else this.each(phase, () => true);
  }

  private each(phase: TouchPhase, wanted: (node: Node) => boolean): void {
    this.stopped = false;
    for (const node of this.chain) {
      if (wanted(node)) this.tell(node, phase);
      // Whoever claimed the touch has told the others by now.
      if (this.stopped || (this.claimant && phase !== 'touch-cancel')) return;
    }
  }

  private tell(node: Node, phase: TouchPhase): void {
    if (!node.isValid || !node.activeInHierarchy) return;
    this.current = node;
    node.emit(phase, this);
  }
}

export const PHASES: readonly TouchPhase[] = ['touch-start', 'touch-end', 'touch-move', 'touch-cancel'];

function takesTouch(node: Node): boolean {
  return node.blocksTouch || PHASES.some((phase) => node.listensTo(phase));
}

/** Nodes under a point that take touches, topmost first, down to the first that lets nothing through. */
export function nodesAt(root: Node, x: number, y: number): Node[] {
  const hits: Node[] = [];
  search(root, x, y, hits);
  return hits;
}

/** True once nothing further below can be hit. */
function search(node: Node, x: number, y: number, hits: Node[]): boolean {
  if (!node.activeInHierarchy || !node.isValid) return false;
  if (node.clipsTouch && node.containsWorldPoint(x, y) === (node.clipsTouch === 'hole')) return false;
  for (let i = node.children.length - 1; i >= 0; i--) if (search(node.children[i]!, x, y, hits)) return true;
  if (!takesTouch(node) || !node.containsWorldPoint(x, y)) return false;
  hits.push(node);
  return !node.touchThrough;
}

/** Turns fingers into notices of nodes: "touch-start", "-move", "-end" and "-cancel", bubbling to the parents. */
class Touches {
  private readonly open = new Map<number, Touch[]>();

  start(id: number, x: number, y: number): void {
    this.cancel(id);
    const touches = nodesAt(director.world, x, y).map((node) => new Touch(id, node, x, y));
    this.open.set(id, touches);
    this.tell(id, 'touch-start');
  }

  move(id: number, x: number, y: number): void {
    for (const touch of this.open.get(id) ?? []) place(touch, x, y);
    this.tell(id, 'touch-move');
  }

  /** Ends the touch; away from the node where it began that is a cancel. */
  end(id: number, x: number, y: number): void {
    const touches = this.open.get(id) ?? [];
    this.open.delete(id);
    for (const touch of touches) {
      place(touch, x, y);
      touch._notify(touch.target.containsWorldPoint(x, y) ? 'touch-end' : 'touch-cancel');
    }
  }

  cancel(id: number): void {
    const touches = this.open.get(id) ?? [];
    this.open.delete(id);
    for (const touch of touches) touch._notify('touch-cancel');
  }

  cancelAll(): void {
    for (const id of [...this.open.keys()]) this.cancel(id);
  }

  /** A listener may cancel the touch: then the others have heard so already. */
  private tell(id: number, phase: TouchPhase): void {
    const touches = this.open.get(id);
    for (const touch of touches ?? []) if (this.open.get(id) === touches) touch._notify(phase);
  }
}

function place(touch: Touch, x: number, y: number): void {
  touch.deltaX = x - touch.x;
  touch.deltaY = y - touch.y;
  touch.x = x;
  touch.y = y;
}

export const touches = new Touches();
director.events.on('before-scene-launch', () => touches.cancelAll());
