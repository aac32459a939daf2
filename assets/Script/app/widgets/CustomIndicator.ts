import { PageIndicator } from '#engine/lists/PageIndicator';
import type { PageView } from '#engine/lists/PageView';

/** Dots of a page view whose number and choice the owner sets. */
export class CustomIndicator extends PageIndicator {
  private isOwned = false;

  override setPageView(pageView: PageView): void {
    this.isOwned = false;
    super.setPageView(pageView);
  }

  refresh(amount: number, selectIndex: number): void {
    this.isOwned = true;
    this.setDots(amount);
    this.changedState(selectIndex);
  }

  changedState(selectIndex: number): void {
    this.mark(selectIndex);
  }

  override follow(): void {
    if (!this.isOwned) super.follow();
  }
}
