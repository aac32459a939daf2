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
  else {
    tellComingSoon(path);
    callBack?.(undefined);
  }
}

/** For a popup that leads on to another: it stays until that one stands, or can't come. */
export function leadOn<T extends PopupBaseView>(
  from: PopupBaseView,
  path: string,
  classNameC: PopupClass<T>,
  callBack: InitCallback<T> | null = null,
): void {
  openPage<T>(path, classNameC, (next) => {
    callBack?.(next);
    from.close();
  });
}

export function tellComingSoon(what: string): void {
  QZLog.info(LOG_TAG.Default, `not there yet: ${what}`);
  void ToastManager.Instance.showToast('还没准备好，过几天再来吧！');
}
