import {
  director,
  Node,
  type Point,
  type Prefab,
  stopTweens,
  type Touch,
  type TouchEnding,
  tween,
} from '#engine';
import { placeBelowPopups } from '../../../app/layers/LayerManager.ts';
import type { Run } from '../Run.ts';
import { type DropRule, generous, underFinger } from './dropRules.ts';
import { isTap } from './isTap.ts';

/** Seconds of the way home. */
const FLIGHT = 0.18;
/** A touched thing answers at once, before it is clear where the finger goes. */
const PRESSED = 1.06;

export interface DragOptions {
  /** Where things can be dropped at this moment. */
  targets(): readonly Node[];
  rule?: DropRule;
  /** True keeps the thing: on the target's middle, unless the view has put it elsewhere. Otherwise it goes home. */
  onDrop(thing: Node, target: Node): boolean;
  /** Whether a thing can be taken now; by default it can. */
  canTake?(thing: Node): boolean;
  /** A finger touches a thing; whether it taps or drags is not yet clear. */
  onTouch?(thing: Node): void;
  /** A thing leaves its home, or the target on which it rested. */
  onPick?(thing: Node): void;
  /** Nobody holds a thing any more, and no target has it. */
  onHome?(thing: Node): void;
  /** The finger was lifted where it touched the thing, which stays where it is. */
  onTap?(thing: Node): void;
  /** The target below the held thing is another one, or none any more. */
  onHover?(target: Node | null, thing: Node): void;
  /** How much larger a thing is in the hand than at home. */
  scale?: number;
  /** The same over a target. */
  hoverScale?: number;
  /** Drawn in the place of a thing that is away; otherwise the place is just free. */
  gap?: Prefab;
}

interface Held {
  thing: Node;
  finger: number;
  /** Before it was touched. */
  scale: number;
  isPicked: boolean;
  over: Node | null;
}

/**
 * Things that follow the finger, one at a time. The held one is drawn above all but popups, and its place stays free until
 * it is back. Over its own place it isn't dropped but put back. It goes home by itself when it is dropped beside the targets, when the drag is locked, and when nobody
 * lifted the finger: a hidden page never gives an answer.
 */
export class Drag {
  /** The free places of things that are away from home. */
  private readonly gaps = new Map<Node, Node>();
  private readonly things = new Set<Node>();
  /** On their way home. */
  private readonly returning = new Set<Node>();
  private held: Held | null = null;
  private isLocked = false;
  private isPaused = false;

  constructor(
    private readonly run: Run,
    private readonly options: DragOptions,
  ) {
    const hold = (still: boolean) => {
      this.isPaused = still;
      if (still) this.letGo();
    };
    run.add({ hold, stop: () => this.end() });
  }

  get locked(): boolean {
    return this.isLocked;
  }

  set locked(value: boolean) {
    this.isLocked = value;
    if (value) this.letGo();
  }

  add(thing: Node): void {
    if (this.things.has(thing)) return;
    this.things.add(thing);
    thing.on('touch-start', (touch: Touch) => this.touch(thing, touch), this);
    thing.on('touch-move', (touch: Touch) => this.move(touch), this);
    thing.on('touch-end', (touch: Touch) => this.lift(touch), this);
    thing.on('touch-cancel', (touch: Touch) => this.lift(touch), this);
    thing.once('destroyed', () => this.remove(thing), this);
  }

  /** It can't be dragged any more, stays where it is, and its place at home closes. */
  remove(thing: Node): void {
    this.things.delete(thing);
    thing.targetOff(this);
    if (this.held?.thing === thing) this.held = null;
    this.gaps.get(thing)?.destroy();
    this.gaps.delete(thing);
  }

  isHome(thing: Node): boolean {
    return !this.gaps.has(thing);
  }

  /** Carries a thing to a place of the world by itself. */
  async send(thing: Node, to: Point, seconds: number): Promise<void> {
    this.stay(thing);
    if (this.isHome(thing)) this.leave(thing);
    raise(thing);
    await this.run.play(tween(thing).to(seconds, thing.parent!.toLocal(to.x, to.y), 'sineOut'));
  }

  /** Sends a thing back to its place. */
  async home(thing: Node): Promise<void> {
    const gap = this.gaps.get(thing);
    if (!gap) return;
    stopTweens(thing);
    this.returning.add(thing);
    this.options.onHome?.(thing);
    if (this.isPaused) {
      this.arrive(thing);
      return;
    }
    raise(thing);
    const { x, y } = gap.worldPosition;
    const place = thing.parent!.toLocal(x, y);
    const scale = gap.worldScale.x / thing.parent!.worldScale.x;
    if (await this.run.play(tween(thing).to(FLIGHT, { ...place, scale }, 'sineOut'))) this.arrive(thing);
  }

  /** It may be on its way home. */
  private stay(thing: Node): void {
    this.returning.delete(thing);
    stopTweens(thing);
  }

  private touch(thing: Node, touch: Touch): void {
    if (this.isLocked || this.isPaused || this.options.canTake?.(thing) === false) return;
    if (this.held?.isPicked) return;
    // A thumb that only rests on a thing doesn't keep the other hand from playing.
    this.letGo();
    this.stay(thing);
    const { scale } = thing;
    this.held = { thing, finger: touch.id, scale, isPicked: false, over: null };
    thing.scale = scale * PRESSED;
    this.options.onTouch?.(thing);
  }

  private move(touch: Touch): void {
    const { held } = this;
    if (held?.finger !== touch.id) return;
    if (!held.isPicked) {
      if (isTap(touch)) return;
      this.pick(held);
    }
    held.thing.worldPosition = touch.location;
    this.hover(held, this.targetOf(held.thing, touch));
  }

  private pick(held: Held): void {
    const { thing } = held;
    held.isPicked = true;
    thing.scale = held.scale;
    if (this.isHome(thing)) this.leave(thing);
    raise(thing);
    this.size(thing, false);
    this.options.onPick?.(thing);
  }

  private size(thing: Node, isOver: boolean): void {
    const { x, y } = this.gaps.get(thing)!.worldScale;
    const { scale = 1.15, hoverScale = scale } = this.options;
    const part = isOver ? hoverScale : scale;
    thing.worldScale = { x: x * part, y: y * part };
  }

  private lift(touch: Touch): void {
    const { held } = this;
    if (held?.finger !== touch.id) return;
    const { thing, isPicked } = held;
    const isMeant = wasLifted(touch.ending);
    const isTapped = isMeant && (!isPicked || (isTap(touch) && this.isOverHome(thing, touch)));
    const target = isPicked && isMeant ? this.targetOf(thing, touch) : null;
    if (isTapped) {
      this.held = null;
      this.hover(held, null);
      if (!isPicked) thing.scale = held.scale;
      if (!this.isHome(thing) && thing.parent === director.canvas) void this.home(thing);
      this.options.onTap?.(thing);
    } else if (target) {
      this.held = null;
      this.hover(held, null);
      this.drop(thing, target);
    } else this.letGo();
  }

  private drop(thing: Node, target: Node): void {
    if (!this.options.onDrop(thing, target)) void this.home(thing);
    else if (thing.isValid && thing.parent === director.canvas && !this.returning.has(thing)) {
      thing.setParent(target);
      thing.setPosition(0, 0).scale = 1;
    }
  }

  private letGo(): void {
    const { held } = this;
    if (!held) return;
    this.held = null;
    this.hover(held, null);
    if (!held.isPicked) held.thing.scale = held.scale;
    if (held.thing.parent === director.canvas) void this.home(held.thing);
    else this.options.onHome?.(held.thing);
  }

  private isOverHome(thing: Node, { x, y }: Touch): boolean {
    const gap = this.gaps.get(thing);
    return !!gap?.isValid && gap.containsWorldPoint(x, y);
  }

  private targetOf(thing: Node, touch: Touch): Node | null {
    const { targets, rule = generous } = this.options;
    const { location } = touch;
    if (this.isOverHome(thing, touch)) return null;
    const hit = targets().filter((target) => target.isValid && rule(thing, target, location));
    return hit.find((target) => underFinger(thing, target, location)) ?? hit[0] ?? null;
  }

  private hover(held: Held, target: Node | null): void {
    if (target === held.over) return;
    held.over = target;
    if (held === this.held) this.size(held.thing, !!target);
    this.options.onHover?.(target, held.thing);
  }

  /** What stands in for the thing in its row. */
  private leave(thing: Node): void {
    const gap = this.options.gap?.instantiate() ?? new Node('Gap');
    const { parent, siblingIndex } = thing;
    gap.setAnchor(thing.anchorX, thing.anchorY).setSize(thing.width, thing.height);
    gap.setPosition(thing.x, thing.y).setScale(thing.scaleX, thing.scaleY);
    raise(thing);
    parent?.insertChild(gap, siblingIndex);
    this.gaps.set(thing, gap);
  }

  private arrive(thing: Node): void {
    this.returning.delete(thing);
    const gap = this.gaps.get(thing);
    this.gaps.delete(thing);
    if (!gap?.isValid || !gap.parent) {
      thing.destroy();
      return;
    }
    gap.parent.insertChild(thing, gap.siblingIndex);
    thing.setPosition(gap.x, gap.y).setScale(gap.scaleX, gap.scaleY);
    gap.destroy();
  }

  private end(): void {
    this.held = null;
    for (const thing of this.things) {
      thing.targetOff(this);
      if (thing.parent === director.canvas) this.arrive(thing);
    }
    this.things.clear();
  }
}

/** Above the whole question, where it is seen now. */
function raise(thing: Node): void {
  thing.setParent(director.canvas, true);
  placeBelowPopups(thing);
}

/** Off the thing as well: a quick finger may be ahead of it. */
function wasLifted(ending: TouchEnding | null): boolean {
  return ending === 'lifted' || ending === 'outside';
}
