import type { Node } from '../core/Node.ts';
import type { PageIndicator } from './PageIndicator.ts';
import { ScrollView } from './ScrollView.ts';

const TURN_TIME = 0.3;
/** A quick swipe turns the page however short it is. */
const FLICK = 400;
/** Part of a page that a slow drag has to cover. */
const ENOUGH = 0.3;

/**
 * Pages side by side, the children of `content`, each as wide as the window; a swipe turns to the next one. Raises
 * "page-turned" on the node when a page that a finger turned has come to rest.
 */
export class PageView extends ScrollView {
  override horizontal = true;
  override vertical = false;
  /** Dots that follow the pages. */
  indicator: PageIndicator | null = null;

  private page = 0;
  private turnedFrom: number | null = null;

  get pages(): Node[] {
    return this.content.children.filter((page) => page.isValid);
  }

  /** The page shown, or the one to which it turns. */
  get currentPage(): number {
    return this.page;
  }

  addPage(page: Node): void {
    this.content.addChild(page);
  }

  /** Destroys them. */
  removeAllPages(): void {
    for (const page of this.pages) page.destroy();
    this.arrangePages();
    this.scrollToPage(0, 0);
  }

  scrollToPage(index: number, seconds = TURN_TIME): void {
    this.page = Math.max(0, Math.min(this.pages.length - 1, index));
    this.turnedFrom = null;
    this.scrollTo({ x: this.page * this.view.width }, seconds);
    this.indicator?.follow();
  }

  protected override onEnable(): void {
    super.onEnable();
    for (const change of ['child-added', 'child-removed', 'children-sorted'])
      this.content.on(change, this.arrangePages, this);
    this.view.on('size-changed', this.arrangePages, this);
    this.indicator?.setPageView(this);
    this.arrangePages();
  }

  /** Pages are turned by swipes alone. */
  protected override onWheel(): void {}

  protected override letGo(): void {
    super.letGo();
    const { velocity } = this.across;
    const from = this.page;
    const away = this.across.at / this.view.width - from;
    const steps =
      Math.abs(velocity) > FLICK ? Math.sign(velocity) : Math.abs(away) > ENOUGH ? Math.sign(away) : 0;
    this.scrollToPage(from + steps);
    this.turnedFrom = from;
  }

  protected override rest(): void {
    const from = this.turnedFrom;
    this.turnedFrom = null;
    super.rest();
    if (from !== null && from !== this.page) this.node.emit('page-turned', this);
  }

  private arrangePages(): void {
    const { content, pages, view } = this;
    content.setSize(Math.max(1, pages.length) * view.width, view.height);
    const { x, y, height } = content.box;
    pages.forEach((page, i) => {
      const { box } = page;
      page.setPosition(
        x + (i + 0.5) * view.width - (box.x + box.width / 2) * page.scaleX,
        y + height / 2 - (box.y + box.height / 2) * page.scaleY,
      );
    });
    this.page = Math.max(0, Math.min(this.page, pages.length - 1));
    if (!this.isScrolling) this.scrollTo({ x: this.page * view.width });
    this.indicator?.follow();
  }
}
