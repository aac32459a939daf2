import { PopupResPath } from '../../data/paths.ts';
import { Dialog, DialogIp } from './Dialog.ts';
import { PopupManager } from './PopupManager.ts';
import { ToastManager } from './ToastManager.ts';

/** For a place with nothing to play. Where another dialog is open already, the child reads the reason on its way. */
export function tellAndLeave(message: string, leave: () => void, { title = '', button = '返回' } = {}): void {
  PopupManager.Instance.Popup(PopupResPath.Dialog, Dialog, (dialog) => {
    if (!dialog) {
      void ToastManager.Instance.showToast(message.replace('\n', ''));
      leave();
      return;
    }
    dialog
      .setIp(DialogIp.MungNormal)
      .setTitle(title)
      .setMessage(message)
      .setPositiveButton(button, () => {
        dialog.close();
        leave();
      });
  });
}
