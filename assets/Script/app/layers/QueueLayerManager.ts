import type { LayerInterface } from './LayerInterface.ts';
import { addPopup, LayerManager } from './LayerManager.ts';

/** Shows the head of its list; the others wait. */
export class QueueLayerManager extends LayerManager {
  private onScreen: LayerInterface | null = null;
  private readonly holders = new Set<object>();

  /** `mayShow` says whether the next one may come now; when that changes, call `goOn`. */
  constructor(
    zOrder: number,
    private readonly mayShow: () => boolean = () => true,
  ) {
    super(zOrder);
  }

  override pushView(view: LayerInterface): void {
    console.debug(` QueueLayerManager pushView ${view.getName()}`);
    if (this.has(view) && !view.isRepeatPop()) {
      this.discard(view);
      return;
    }
    this.list.push(view);
    this.goOn();
  }

  override popView(view = this.list[0]): boolean {
    if (!view) return false;
    const removed = this.removeView(view);
    this.goOn();
    return removed;
  }

  /** Whoever comes next waits: for a game's end, or for what a tap has asked for. */
  hold(holder: object): void {
    this.holders.add(holder);
  }

  release(holder: object): void {
    if (this.holders.delete(holder)) this.goOn();
  }

  /** Takes the view on screen out of a scene that is about to go. */
  leaveScene(): void {
    this.onScreen?.getNode().removeFromParent();
  }

  enterScene(): void {
    if (this.onScreen?.getNode().isValid) addPopup(this.onScreen.getNode());
  }

  /** Does nothing for a head that is on screen already: closing one view may have closed or opened others. */
  goOn(): void {
    const head = this.list[0] ?? null;
    if (head === this.onScreen) return;
    this.onScreen = this.holders.size || !this.mayShow() ? null : head;
    if (this.onScreen) this.show(this.onScreen);
  }
}
