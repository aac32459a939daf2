import type { Handler } from '../controls/Handler.ts';
import { Component } from '../core/Component.ts';
import type { Node } from '../core/Node.ts';
import { stopTweensBelow } from '../core/tween.ts';
import { build } from '../jsx/build.ts';
import type { Element } from '../jsx/Element.ts';
import { Prefab } from '../jsx/Prefab.ts';
import { ListItem } from './ListItem.ts';
import { ScrollView } from './ScrollView.ts';

/** Items are ready this far before they come into sight. */
const AHEAD = 150;

/**
 * A list of any length in the scroll view on the same node. Only the items in sight exist; their nodes are used again
 * for others, after all tweens on them have ended. `render` is called with (item node, index) whenever an item has to show its data.
 */
export class VirtualList extends Component {
  /** What an item is made of. */
  item: Prefab | Element | null = null;
  render: Handler | null = null;
  spacing = 0;
  /** Item 0 lies at the lower end. */
  fromBottom = false;
  /** Heights (widths, in a horizontal list) of items that differ from the prefab, by index. */
  sizes: Readonly<Record<number, number>> = {};

  private count = 0;
  private usual = 0;
  /** Where each item begins, and at last where the list ends. */
  private starts: number[] = [0];
  private readonly shown = new Map<number, Node>();
  private readonly spare: Node[] = [];
  private seen = Number.NaN;
  private wasFilled = false;

  get scrollView(): ScrollView {
    return this.getComponent(ScrollView)!;
  }

  get itemCount(): number {
    return this.count;
  }

  /** Setting it, even to the same number, renders the items in sight again. */
  set itemCount(value: number) {
    this.count = Math.max(0, Math.floor(value));
    this.measure();
    this.renderAll();
  }

  /** Edges of the window as heights above the lower end of the content, also when pulled beyond it. */
  get viewBottom(): number {
    const { maxOffset, offset } = this.scrollView;
    return maxOffset.y - offset.y;
  }

  get viewTop(): number {
    return this.viewBottom + this.scrollView.view.height;
  }

  /** Shows the data of all items in sight anew. */
  renderAll(): void {
    const before = [...this.shown.keys()];
    this.refresh();
    for (const index of before) if (this.shown.has(index)) this.fill(this.shown.get(index)!, index);
  }

  /** The node that shows an item now. */
  itemAt(index: number): Node | null {
    return this.shown.get(index) ?? null;
  }

  /** Scrolls until the item begins `offset` behind the edge where the list begins, as far as the list reaches. */
  scrollToItem(index: number, seconds = 0, offset = 0): void {
    const { scrollView } = this;
    const at = (this.starts[Math.max(0, Math.min(this.count, index))] ?? 0) - offset;
    if (this.isHorizontal) scrollView.scrollTo({ x: at }, seconds);
    else scrollView.scrollTo({ y: this.fromBottom ? scrollView.maxOffset.y - at : at }, seconds);
    this.refresh();
  }

  protected override onEnable(): void {
    this.scrollView.view.on('size-changed', this.remeasure, this);
    // The window may have got its size after the list got its items.
    if (this.count) this.remeasure();
  }

  protected override onDisable(): void {
    this.scrollView?.view.targetOff(this);
  }

  protected override lateUpdate(): void {
    if (this.begin !== this.seen) this.refresh();
  }

  private get isHorizontal(): boolean {
    return this.scrollView.horizontal;
  }

  /** The list's distance that lies before the window. */
  private get begin(): number {
    if (this.isHorizontal) return this.scrollView.offset.x;
    return this.fromBottom ? this.viewBottom : this.scrollView.offset.y;
  }

  private remeasure(): void {
    this.measure();
    this.refresh();
    // The content may have grown with the window, and its middle moved.
    for (const [index, node] of this.shown) this.place(node, index);
  }

  private measure(): void {
    const { scrollView, fromBottom } = this;
    const { content, view } = scrollView;
    this.usual ||= this.sizeOfNew();
    this.starts = [0];
    for (let i = 0; i < this.count; i++)
      this.starts.push(
        this.starts[i]! + (this.sizes[i] ?? this.usual) + (i < this.count - 1 ? this.spacing : 0),
      );
    const length = this.starts[this.count]!;
    const before = this.viewBottom;
    if (this.isHorizontal) content.setSize(Math.max(length, view.width), content.height);
    else content.setSize(content.width, Math.max(length, view.height));
    // What is in sight stays there while the list grows at its upper end.
    if (fromBottom) scrollView.shift(this.viewBottom - (this.wasFilled ? before : 0));
    this.wasFilled ||= this.count > 0;
  }

  private sizeOfNew(): number {
    const node = this.make();
    if (!node) return 0;
    node.active = false;
    this.spare.push(node);
    return this.isHorizontal ? node.width : node.height;
  }

  /** Brings the nodes in line with what is in sight. */
  private refresh(): void {
    const { view } = this.scrollView;
    this.seen = this.begin;
    const first = this.indexAt(this.seen - AHEAD);
    const end = this.indexAt(this.seen + (this.isHorizontal ? view.width : view.height) + AHEAD) + 1;
    const last = Math.min(end, this.count);
    for (const index of [...this.shown.keys()]) if (index < first || index >= last) this.release(index);
    for (let index = first; index < last; index++) if (!this.shown.has(index)) this.show(index);
  }

  /** The item at a distance from the list's beginning. */
  private indexAt(distance: number): number {
    let low = 0;
    let high = this.count;
    while (low < high) {
      const middle = (low + high) >> 1;
      if (this.starts[middle + 1]! <= distance) low = middle + 1;
      else high = middle;
    }
    return low;
  }

  private release(index: number): void {
    const node = this.shown.get(index)!;
    this.shown.delete(index);
    if (!node.isValid) return;
    node.active = false;
    stopTweensBelow(node);
    this.spare.push(node);
  }

  private show(index: number): void {
    const node = this.spare.pop() ?? this.make();
    if (!node) return;
    const isFirst = [...this.shown.keys()].every((other) => index < other);
    this.shown.set(index, node);
    node.siblingIndex = isFirst ? 0 : -1;
    node.active = true;
    this.fill(node, index);
  }

  private fill(node: Node, index: number): void {
    const size = this.sizes[index] ?? this.usual;
    if (this.isHorizontal) node.width = size;
    else node.height = size;
    for (const item of node.getComponents(ListItem)) item.index = index;
    this.render?.run(node, index);
    this.place(node, index);
  }

  private place(node: Node, index: number): void {
    const { x, y, width, height } = this.scrollView.content.box;
    const start = this.starts[index]!;
    const box = node.boxInParent;
    if (this.isHorizontal) {
      node.x += x + start - box.x;
      node.y += y + height / 2 - (box.y + box.height / 2);
    } else {
      node.x += x + width / 2 - (box.x + box.width / 2);
      node.y += this.fromBottom ? y + start - box.y : y + height - start - (box.y + box.height);
    }
  }

  private make(): Node | null {
    if (!this.item) return null;
    const node = this.item instanceof Prefab ? this.item.instantiate() : build(this.item);
    return this.scrollView.content.addChild(node);
  }
}
