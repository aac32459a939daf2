import { Component } from '../core/Component.ts';
import { Node } from '../core/Node.ts';
import { frameOf, type Picture } from '../widgets/picture.ts';
import { Sprite } from '../widgets/Sprite.ts';
import { Layout } from './Layout.ts';
import type { PageView } from './PageView.ts';

const FULL = 255;
const HALF = 127;

/** A row of dots, one for each page; the one of the page shown is fully opaque. */
export class PageIndicator extends Component {
  picture: Picture = null;
  cellSize = 20;
  spacing = 12;

  protected pageView: PageView | null = null;
  private layout: Layout | null = null;

  get dots(): Node[] {
    return this.node.children.filter((dot) => dot.isValid);
  }

  setPageView(pageView: PageView): void {
    this.pageView = pageView;
    this.follow();
  }

  /** Brings the dots in line with the page view. */
  follow(): void {
    if (!this.pageView) return;
    this.setDots(this.pageView.pages.length);
    this.mark(this.pageView.currentPage);
  }

  protected setDots(amount: number): void {
    const { dots } = this;
    for (const dot of dots.slice(amount)) dot.destroy();
    for (let i = dots.length; i < amount; i++) this.node.addChild(this.createDot());
    this.layout ??= this.node.getOrAddComponent(Layout);
    if (this.layout.type === 'none') this.layout.type = 'row';
    this.layout.resize = 'container';
    this.layout.spacingX = this.spacing;
    this.layout.updateLayout();
  }

  protected mark(index: number): void {
    const { dots } = this;
    const chosen = dots[index];
    if (!chosen) return;
    for (const dot of dots) dot.opacity = HALF;
    chosen.opacity = FULL;
  }

  protected createDot(): Node {
    const dot = new Node('Dot');
    dot.setSize(this.cellSize, this.cellSize);
    dot.addComponent(Sprite).spriteFrame = frameOf(this.picture);
    return dot;
  }
}
