import { director, type Node } from '#engine';
import type { BaseView } from '../views/BaseView.ts';
import { ToastManager } from './ToastManager.ts';

const busy = new WeakSet<BaseView>();

/** What lies over the scene; a question about the network doesn't count, since it may be about the wait itself. */
const popups = (): Node[] =>
  director.canvas
    ?.getChildByName('PopupLayer')
    ?.children.filter((node) => node.isValid && !node.getComponent('NetworkPopupScript')) ?? [];

/** Tells, after a wait, whether the child is still where it was: in this scene, with nothing opened over it. */
export function watchPlace(): () => boolean {
  const { canvas } = director;
  const before = new Set(popups());
  return () => director.canvas === canvas && popups().every((popup) => before.has(popup));
}

/**
 * For a tap whose answer comes over the network. A word tells the child that it was heard, and another tap meanwhile
 * counts for nothing. Gives nothing when the child has left the view, or opened something over it, before the answer.
 */
export async function awaitHere<T>(view: BaseView, ask: () => Promise<T>): Promise<T | undefined> {
  if (busy.has(view)) return undefined;
  busy.add(view);
  const isHere = watchPlace();
  void ToastManager.Instance.showWhile('请稍等', () => busy.has(view) && view.isValid);
  try {
    const answer = await ask();
    return view.isValid && view.node.activeInHierarchy && isHere() ? answer : undefined;
  } finally {
    busy.delete(view);
  }
}
