import { director, wait } from '#engine';
import type { PopupBaseView } from './PopupBaseView.ts';
import { type InitCallback, type PopupClass, PopupManager } from './PopupManager.ts';
import { ToastManager } from './ToastManager.ts';

/** Seconds that a child waits for the page that ends a game. */
const PATIENCE = 8;
const SAVED = '成绩存好啦，接着玩吧！';

/**
 * Shows how a game has ended. Where that page doesn't come in time, the child reads that nothing is lost, and `show`, which
 * gets no view then, leads on. Whoever has left by itself needs neither.
 */
export async function openResult<T extends PopupBaseView>(
  path: string,
  classNameC: PopupClass<T>,
  show: InitCallback<T>,
): Promise<void> {
  const { canvas } = director;
  const coming = Promise.race([PopupManager.Instance.LoadCache(path), wait(PATIENCE)]);
  const prefab = await ToastManager.Instance.awaiting(coming);
  const open: InitCallback<T> = (view) => {
    if (director.canvas !== canvas) return;
    if (!view) void ToastManager.Instance.showToast(SAVED);
    show(view);
  };
  if (prefab) PopupManager.Instance.Popup(path, classNameC, open);
  else open(undefined);
}
