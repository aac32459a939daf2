import type { Node } from '../core/Node.ts';
import { Arranger } from './Arranger.ts';
import { flow, type Size } from './flow.ts';

/** A row or a column leaves the other coordinate of the children alone. */
export type LayoutType = 'none' | 'row' | 'column' | 'grid';
/** What follows from the places: the node's own size, or that of the children. */
export type Resize = 'none' | 'container' | 'children';

const SETTINGS = [
  'type',
  'resize',
  'paddingLeft',
  'paddingRight',
  'paddingTop',
  'paddingBottom',
  'spacingX',
  'spacingY',
  'rightToLeft',
  'bottomToTop',
  'byColumns',
  'perLine',
  'useScale',
] as const;

const CHANGES = ['size-changed', 'anchor-changed', 'active-changed'] as const;

/**
 * Places the active children one after another. A change is put right within the frame, or at once by `updateLayout`.
 * Switched off, the children keep their places.
 */
export class Layout extends Arranger {
  type: LayoutType = 'none';
  resize: Resize = 'none';
  paddingLeft = 0;
  paddingRight = 0;
  paddingTop = 0;
  paddingBottom = 0;
  spacingX = 0;
  spacingY = 0;
  rightToLeft = false;
  bottomToTop = false;
  /** A grid goes down its columns instead of along its rows. */
  byColumns = false;
  /** Children in each row (or column) of a grid; 0 for as many as there is room for. */
  perLine = 0;
  /** The children take the room that they fill after their scale. */
  useScale = false;

  protected override readonly settings = SETTINGS;

  override _copyTo(twin: Layout): void {
    super._copyTo(twin);
    for (const key of SETTINGS) Object.assign(twin, { [key]: this[key] });
  }

  /** Places the children now. Inner layouts that changed come first. */
  updateLayout(): void {
    if (this.enabled) this._work();
  }

  protected override onLoad(): void {
    const { node } = this;
    for (const change of ['size-changed', 'anchor-changed', 'children-sorted'])
      node.on(change, this.stale, this);
    node.on('child-added', this.follow, this);
    node.on('child-removed', this.leave, this);
    for (const child of node.children) this.follow(child);
    super.onLoad();
  }

  protected override onDestroy(): void {
    this.node.targetOff(this);
    for (const child of this.node.children) child.targetOff(this);
  }

  protected arrange(): void {
    const { node, type, resize } = this;
    if (type === 'none') return;
    const children = node.children.filter((child) => child.active && child.isValid);
    for (const child of children) {
      const inner = child.getComponent(Layout);
      if (inner?._needsWork) inner.updateLayout();
    }
    const byColumns = type === 'column' || (type === 'grid' && this.byColumns);
    const perLine = type === 'grid' ? this.perLine : children.length;
    if (resize === 'children') this.share(children, byColumns, perLine);

    const { spacingX, spacingY } = this;
    const length = byColumns ? this.innerHeight : this.innerWidth;
    const { width, height, places } = flow(
      children.map((child) => this.sizeOf(child)),
      { spacingX, spacingY, byColumns, perLine, length },
    );
    if (resize === 'container') {
      // A grid without a number of its own fills the length that the node has, and keeps it.
      const fills = type === 'grid' && perLine === 0;
      const keepsWidth = type === 'column' || (fills && !byColumns);
      const keepsHeight = type === 'row' || (fills && byColumns);
      node.setSize(
        keepsWidth ? node.width : width + this.paddingLeft + this.paddingRight,
        keepsHeight ? node.height : height + this.paddingTop + this.paddingBottom,
      );
    }
    children.forEach((child, i) => {
      const { x, y } = this.placeOf(child, places[i]!);
      child.setPosition(type === 'column' ? child.x : x, type === 'row' ? child.y : y);
    });
  }

  private get innerWidth(): number {
    return this.node.width - this.paddingLeft - this.paddingRight;
  }

  private get innerHeight(): number {
    return this.node.height - this.paddingTop - this.paddingBottom;
  }

  private sizeOf(child: Node): Size {
    const { x, y } = this.scaleOf(child);
    return { width: child.width * x, height: child.height * y };
  }

  private scaleOf(child: Node): { x: number; y: number } {
    return this.useScale ? { x: Math.abs(child.scaleX), y: Math.abs(child.scaleY) } : { x: 1, y: 1 };
  }

  /** From the distances to the corner where the flow starts to the child's position. */
  private placeOf(child: Node, from: { x: number; y: number }): { x: number; y: number } {
    const { x, y, width, height } = this.node.box;
    const size = this.sizeOf(child);
    return {
      x: this.rightToLeft
        ? x + width - this.paddingRight - from.x - (1 - child.anchorX) * size.width
        : x + this.paddingLeft + from.x + child.anchorX * size.width,
      y: this.bottomToTop
        ? y + this.paddingBottom + from.y + child.anchorY * size.height
        : y + height - this.paddingTop - from.y - (1 - child.anchorY) * size.height,
    };
  }

  /** Gives each child an equal part of the room. */
  private share(children: readonly Node[], byColumns: boolean, perLine: number): void {
    const inLine = perLine || children.length;
    const lines = Math.ceil(children.length / inLine);
    const columns = byColumns ? lines : inLine;
    const rows = byColumns ? inLine : lines;
    for (const child of children) {
      const { x, y } = this.scaleOf(child);
      const width = (this.innerWidth - this.spacingX * (columns - 1)) / columns / x;
      const height = (this.innerHeight - this.spacingY * (rows - 1)) / rows / y;
      child.setSize(
        this.type === 'column' ? child.width : width,
        this.type === 'row' ? child.height : height,
      );
    }
  }

  private follow(child: Node): void {
    for (const change of CHANGES) child.on(change, this.stale, this);
    this.stale();
  }

  private leave(child: Node): void {
    child.targetOff(this);
    this.stale();
  }
}
