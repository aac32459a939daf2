import { director } from '../core/director.ts';
import type { Point, Rect } from '../core/geometry.ts';
import type { Node } from '../core/Node.ts';
import { Arranger } from '../lists/Arranger.ts';

type Line = 'left' | 'right' | 'top' | 'bottom' | 'centerX' | 'centerY';

const BOTH = { top: true, bottom: true };
const NEITHER = { top: false, bottom: false };

/**
 * Keeps the node at set distances from the edges of its parent, or of another `target`; with both opposite edges it
 * is stretched between them. An edge counts from the moment when it gets a distance until it gets null.
 * What is drawn up to the screen's upper or lower edge goes on to the edge of the glass.
 * The node moves when the target's size changes, and right away with `updateAlignment`; in between it is free.
 */
export class Align extends Arranger {
  /** Aligned to this node instead of the parent, at distances in that node's own units. */
  target: Node | null = null;
  /** Distances are parts of the target's size: 0.5 is half of it. */
  relative = false;

  protected override readonly settings = ['around', 'relative'];

  private distances: Partial<Record<Line, number>> = {};
  private watched: Node | null = null;
  /** Which of the screen's edges the node ends at. */
  private ends = { top: false, bottom: false };

  get left(): number {
    return this.distances.left ?? 0;
  }

  set left(value: number | null) {
    this.put('left', value);
  }

  get right(): number {
    return this.distances.right ?? 0;
  }

  set right(value: number | null) {
    this.put('right', value);
  }

  get top(): number {
    return this.distances.top ?? 0;
  }

  set top(value: number | null) {
    this.put('top', value);
  }

  get bottom(): number {
    return this.distances.bottom ?? 0;
  }

  set bottom(value: number | null) {
    this.put('bottom', value);
  }

  /** Distance of the node's middle from the target's, to the right. */
  get centerX(): number {
    return this.distances.centerX ?? 0;
  }

  set centerX(value: number | null) {
    this.put('centerX', value);
  }

  get centerY(): number {
    return this.distances.centerY ?? 0;
  }

  set centerY(value: number | null) {
    this.put('centerY', value);
  }

  /** The edges that count, with their distances. */
  get lines(): Readonly<Partial<Record<Line, number>>> {
    return this.distances;
  }

  /** The node to which this one is aligned. */
  get around(): Node | null {
    return this.target?.isValid ? this.target : this.node.parent;
  }

  override _copyTo(twin: Align): void {
    super._copyTo(twin);
    twin.relative = this.relative;
    twin.distances = { ...this.distances };
  }

  updateAlignment(): void {
    if (this.enabled) this._work();
  }

  protected override onLoad(): void {
    director.events.on('resize', this.stale, this);
    // Pictures may come later, and with them the size.
    this.node.on('size-changed', this.hangOver, this);
    super.onLoad();
  }

  protected override onDestroy(): void {
    director.events.offOwner(this);
    this.node.targetOff(this);
    this.watch(null);
  }

  protected arrange(): void {
    const { around, node } = this;
    this.watch(around);
    if (!around) return;
    const outer = around.getComponent(Align);
    if (outer?._needsWork) outer.updateAlignment();

    const { x, y, width, height } = this.room(around);
    const { left, right, top, bottom, centerX, centerY } = this.distances;
    const across = place(
      { size: node.width, anchor: node.anchorX, scale: node.scaleX },
      { start: x, size: width },
      { before: left, after: right, centre: centerX },
    );
    const up = place(
      { size: node.height, anchor: node.anchorY, scale: node.scaleY },
      { start: y, size: height },
      { before: bottom, after: top, centre: centerY },
    );
    node.setSize(across?.size ?? node.width, up?.size ?? node.height);
    node.setPosition(across?.at ?? node.x, up?.at ?? node.y);
    this.findEnds(around, outer);
  }

  private findEnds(around: Node, outer: Align | null): void {
    const { top, bottom } = this.distances;
    const ends = outer ? outer.ends : around.height >= director.height - 1 ? BOTH : NEITHER;
    this.ends = { top: top === 0 && ends.top, bottom: bottom === 0 && ends.bottom };
    this.hangOver();
  }

  /** What is as wide as the screen goes on beyond its end; things that only stand there keep their shape. */
  private hangOver(): void {
    const { node, ends } = this;
    const isWide = node.width >= director.width - 1;
    const { top, bottom } = director.beyond;
    node.overhang = { top: isWide && ends.top ? top : 0, bottom: isWide && ends.bottom ? bottom : 0 };
  }

  /** The target's box within the distances, in the parent's space. */
  private room(around: Node): Rect {
    const { x, y, width, height } = around.box;
    const { left = 0, right = 0, top = 0, bottom = 0, centerX = 0, centerY = 0 } = this.distances;
    const h = this.relative ? width : 1;
    const v = this.relative ? height : 1;
    const low = this.toParent(around, x + (left + centerX) * h, y + (bottom + centerY) * v);
    const high = this.toParent(around, x + width + (centerX - right) * h, y + height + (centerY - top) * v);
    return { ...low, width: high.x - low.x, height: high.y - low.y };
  }

  private toParent(around: Node, x: number, y: number): Point {
    const { parent } = this.node;
    if (!parent || around === parent) return { x, y };
    const world = around.toWorld(x, y);
    return parent.toLocal(world.x, world.y);
  }

  private put(line: Line, value: number | null): void {
    if (value === null) delete this.distances[line];
    else this.distances[line] = value;
    this.stale();
  }

  private watch(around: Node | null): void {
    if (around === this.watched) return;
    this.watched?.targetOff(this);
    this.watched = around;
    around?.on('size-changed', this.stale, this);
    around?.on('anchor-changed', this.stale, this);
  }
}

interface Extent {
  size: number;
  anchor: number;
  scale: number;
}

/** Size and position along one direction; null where nothing is set or the room is not known. */
function place(
  node: Extent,
  room: { start: number; size: number },
  edges: Record<'before' | 'after' | 'centre', number | undefined>,
): { size: number; at: number } | null {
  const { anchor } = node;
  // A node that is about to pop in from nothing is placed where it will stand.
  const scale = node.scale || 1;
  const { before, after, centre } = edges;
  if (Number.isNaN(room.start + room.size)) return null;
  const isStretched = before !== undefined && after !== undefined;
  const size = isStretched ? Math.max(0, room.size / Math.abs(scale)) : node.size;
  // Where the node's own box lies around its position; mirrored it is the other way round.
  const ends = [-anchor * size * scale, (1 - anchor) * size * scale];
  const low = Math.min(...ends);
  const high = Math.max(...ends);
  const end = room.start + room.size;
  if (centre !== undefined) return { size, at: (room.start + end - low - high) / 2 };
  if (before !== undefined) return { size, at: room.start - low };
  if (after !== undefined) return { size, at: end - high };
  return null;
}
