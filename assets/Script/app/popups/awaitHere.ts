import { director, type Node } from '#engine';
import type { BaseView } from '../views/BaseView.ts';
import { ToastManager } from './ToastManager.ts';

const busy = new WeakSet<BaseView>();

/** What lies on top of the scene; a question about the network doesn't count, since it may be about the wait itself. */
const topPopup = (): Node | undefined =>
  director.canvas
    ?.getChildByName('PopupLayer')
    ?.children.findLast((node) => node.isValid && !node.getComponent('NetworkPopupScript'));

/**
 * For a tap whose answer comes over the network. A word tells the child that it was heard, and another tap meanwhile
 * counts for nothing. Gives nothing when the child has left the view, or opened something over it, before the answer.
 */
export async function awaitHere<T>(view: BaseView, ask: () => Promise<T>): Promise<T | undefined> {
  if (busy.has(view)) return undefined;
  busy.add(view);
  const top = topPopup();
  void ToastManager.Instance.showWhile('请稍等', () => busy.has(view) && view.isValid);
  try {
    const answer = await ask();
    const isHere = view.isValid && view.node.activeInHierarchy && topPopup() === top;
    return isHere ? answer : undefined;
  } finally {
    busy.delete(view);
  }
}
