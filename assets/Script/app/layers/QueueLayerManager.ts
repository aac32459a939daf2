import type { LayerInterface } from './LayerInterface.ts';
import { addPopup, LayerManager } from './LayerManager.ts';

/** Shows the head of its list; the others wait. */
export class QueueLayerManager extends LayerManager {
  private onScreen: LayerInterface | null = null;
  private readonly holders = new Set<object>();

  override pushView(view: LayerInterface): void {
    console.debug(` QueueLayerManager pushView ${view.getName()}`);
    if (this.has(view) && !view.isRepeatPop()) {
      this.discard(view);
      return;
    }
    this.list.push(view);
    this.showHead();
  }

  override popView(view = this.list[0]): boolean {
    if (!view) return false;
    const removed = this.removeView(view);
    this.showHead();
    return removed;
  }

  /** Whoever comes next waits: for a page that is being loaded, so as not to end up below it, or for a game's end. */
  hold(holder: object): void {
    this.holders.add(holder);
  }

  release(holder: object): void {
    if (this.holders.delete(holder)) this.showHead();
  }

  /** Takes the view on screen out of a scene that is about to go. */
  leaveScene(): void {
    this.onScreen?.getNode().removeFromParent();
  }

  enterScene(): void {
    if (this.onScreen?.getNode().isValid) addPopup(this.onScreen.getNode());
  }

  /** Does nothing for a head that is on screen already: closing one view may have closed or opened others. */
  private showHead(): void {
    const head = this.list[0] ?? null;
    if (head === this.onScreen) return;
    this.onScreen = this.holders.size ? null : head;
    if (this.onScreen) this.show(this.onScreen);
  }
}
