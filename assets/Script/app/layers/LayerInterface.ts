import type { Node } from '#engine';
import type { UIIndex } from './UIIndex.ts';

/** What the popup layers need of a view; `PopupBaseView` has it all. Views of the same class name count as alike. */
export interface LayerInterface {
  /**
   * Run by the layer, once: with the view when it has been put on screen, after its `onLoad` and before its `start`, or
   * with nothing when it never will be.
   */
  PopCallBack: ((view: never | undefined) => void) | null;
  /** Run by `exit`. */
  PopCloseCallBack: (() => void) | null;
  /** Name of the prefab's root node; none once the node is gone. */
  getName(): string | undefined;
  /** Several views of this class may stand in the queue. */
  isRepeatPop(): boolean;
  setVisible(visible: boolean): void;
  setOrder(order: number): void;
  getNode(): Node;
  setUIIndex(kind: UIIndex): void;
  getUIIndex(): UIIndex;
  /** Leaves for good. Only the layer calls it, once the view is out of its list. */
  exit(): void;
  /** Asks the layer to let the view go. */
  close(): void;
}
