/*
 * Shows accepted views straight away, and tells whoever asked for a second one of a class that it
 * won't come.
 */
import type { LayerInterface } from './LayerInterface.ts';
import { LayerManager } from './LayerManager.ts';

/** Shows every view at once, one of each class. */
export class StackLayerManager extends LayerManager {
  override pushView(view: LayerInterface): void {
    console.debug(` StackLayerManager pushView ${view.getName()}`);
    // Unlike the queue, this doesn't ask `isRepeatPop`.
    if (this.has(view)) {
      this.discard(view);
      return;
    }
    this.list.push(view);
    this.show(view);
  }

  /**
   * False if the list is empty or doesn't hold the view.
   */
  override popView(view = this.list.at(-1)): boolean {
    return !!view && this.removeView(view);
  }
}
