/*
 * Empties its list before a new view goes in, so one popup at most remains.
 */
import type { LayerInterface } from './LayerInterface.ts';
import { LayerManager } from './LayerManager.ts';

/** A new view ends those before it. */
export class SingleLayerManager extends LayerManager {
  override pushView(view: LayerInterface): void {
    this.popAll();
    this.list.push(view);
    this.show(view);
  }

  /**
   * Ignores which view was meant, and answers true even for an empty list.
   */
  override popView(): boolean {
    this.popAll();
    return true;
  }
}
