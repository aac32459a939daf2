import { assets } from '#engine';
import { LOG_TAG, QZLog } from '../../data/log/QZLog.ts';
import type { PopupBaseView } from './PopupBaseView.ts';
import { type InitCallback, type PopupClass, PopupManager } from './PopupManager.ts';
import { ToastManager } from './ToastManager.ts';

/** For the tap on a door: opens the popup behind it, or tells the child that there is none yet. */
export function openPage<T extends PopupBaseView>(
  path: string,
  classNameC: PopupClass<T>,
  callBack: InitCallback<T> | null = null,
): void {
  if (assets.has(path)) PopupManager.Instance.Popup(path, classNameC, callBack);
  else tellComingSoon(path);
}

export function tellComingSoon(what: string): void {
  QZLog.info(LOG_TAG.Default, `not there yet: ${what}`);
  void ToastManager.Instance.showToast('还没准备好，过几天再来吧！');
}
