import { director } from '../core/director.ts';
import { frame } from '../core/frame.ts';
import type { Point } from '../core/geometry.ts';
import type { Node } from '../core/Node.ts';

export type TouchPhase = 'touch-start' | 'touch-move' | 'touch-end' | 'touch-cancel';

/**
 * Why a touch is over: the finger was lifted on the node where it began, or outside of it; another node claimed the
 * touch; the node was switched off or destroyed; or nobody lifted the finger, the page was hidden or the scene changed.
 */
export type TouchEnding = 'lifted' | 'outside' | 'claimed' | 'off' | 'interrupted';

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
  /** Set in "touch-end" and "touch-cancel". */
  ending: TouchEnding | null = null;

  /** The target and the nodes around it when the touch began: who heard of the start also hears of the end, once. */
  private chain: readonly Node[];
  private stopped = false;
  private isClaimed = false;
  private round = 0;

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
    const chain: Node[] = [];
    for (let node: Node | null = target; node; node = node.parent) chain.push(node);
    this.chain = chain;
  }

  get location(): Point {
    return { x: this.x, y: this.y };
  }

  /** It began on the node, or on something in it. */
  isOn(node: Node): boolean {
    return this.chain.includes(node);
  }

  /** Keeps this notice from the nodes above the current one. */
  stop(): void {
    this.stopped = true;
  }

  /** Takes the rest of this touch: every other listener gets a cancel now and no further notice. */
  claim(node: Node): void {
    if (this.isClaimed) return;
    this.isClaimed = true;
    const { current, ending } = this;
    const others = this.chain.filter((other) => other !== node);
    this.chain = [node];
    this.each(others, 'touch-cancel', 'claimed');
    Object.assign(this, { current, ending });
  }

  /** @internal */
  _notify(phase: TouchPhase, ending: TouchEnding | null = null): void {
    this.each(this.chain, phase, ending);
  }

  /** @internal Nodes that were switched off hear of it, so that none waits for a finger that is long gone. */
  _dropIdle(): void {
    for (const node of this.chain) if (isOff(node)) this.tell(node, 'touch-cancel', 'off');
  }

  private each(nodes: readonly Node[], phase: TouchPhase, ending: TouchEnding | null): void {
    const round = ++this.round;
    this.stopped = false;
    for (const node of nodes) {
      this.tell(node, phase, ending);
      // A listener that claimed or ended the touch has told the others by that.
      if (this.stopped || this.round !== round) return;
    }
  }

  private tell(node: Node, phase: TouchPhase, ending: TouchEnding | null): void {
    const off = isOff(node);
    if (off) this.chain = this.chain.filter((other) => other !== node);
    this.current = node;
    this.ending = off ? 'off' : ending;
    node.emit(off ? 'touch-cancel' : phase, this);
  }
}

function isOff(node: Node): boolean {
  return !node.isValid || !node.activeInHierarchy;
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

/** Seconds and distance within which a second tap is meant for what the first one hit. */
export const TWICE = { seconds: 0.4, distance: 60 };
export const isNear = (one: Point, other: Point) =>
  Math.hypot(one.x - other.x, one.y - other.y) < TWICE.distance;
/** Seconds in which a child that has tapped something taps again because nothing comes, and until it sees what came. */
const IMPATIENCE = { before: 3, after: 0.6 };

interface Tap extends Point {
  target: Node;
  time: number;
}

/** Turns fingers into notices of nodes: "touch-start", "-move", "-end" and "-cancel", bubbling to the parents. */
class Touches {
  /** Stands for the tap whose listeners run now: what they ask for belongs together. */
  tap: object | null = null;

  private readonly open = new Map<number, Touch[]>();
  private tapped: Tap | undefined;
  /** What came over the screen last. */
  private cover: { node: Node; time: number } | undefined;

  start(id: number, x: number, y: number): void {
    this.cancel(id);
    const touches = nodesAt(director.world, x, y).map((node) => new Touch(id, node, x, y));
    if (touches[0] && this.isSecondTap(touches[0])) return;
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
    if (touches[0]) this.tapped = { target: touches[0].target, x, y, time: frame.time };
    this.tap = touches;
    for (const touch of touches) {
      place(touch, x, y);
      if (touch.target.containsWorldPoint(x, y)) touch._notify('touch-end', 'lifted');
      else touch._notify('touch-cancel', 'outside');
    }
    this.tap = null;
  }

  cancel(id: number): void {
    const touches = this.open.get(id) ?? [];
    this.open.delete(id);
    for (const touch of touches) touch._notify('touch-cancel', 'interrupted');
  }

  /** Fingers on `but` stay. */
  cancelAll(but: Node | null = null): void {
    for (const [id, touches] of [...this.open])
      if (!but || !touches.some((touch) => touch.isOn(but))) this.cancel(id);
  }

  /** The node has come over what a finger lies on, or taps again and again: none of that is meant for the node. */
  coverBy(node: Node): void {
    this.cancelAll(node);
    this.replaceBy(node);
  }

  /** The node has come where the child taps again and again; what a finger lies on beside it stays. */
  replaceBy(node: Node): void {
    this.cover = { node, time: frame.time };
  }

  /** Tells nodes that were switched off under a finger. */
  dropIdle(): void {
    for (const touches of this.open.values()) for (const touch of touches) touch._dropIdle();
  }

  /** What the child tapped is gone already, or covered: what stands there instead isn't meant. */
  private isSecondTap(touch: Touch): boolean {
    const { tapped, cover } = this;
    if (!tapped || !isNear(touch, tapped)) return false;
    if (isOff(tapped.target) && frame.time - tapped.time < TWICE.seconds) return true;
    if (!cover || frame.time - cover.time >= IMPATIENCE.after || !touch.isOn(cover.node)) return false;
    const wait = cover.time - tapped.time;
    return wait >= 0 && wait < IMPATIENCE.before;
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
frame.addStep(() => touches.dropIdle());
director.events.on('before-scene-launch', () => touches.cancelAll());
