import { playTime } from '../../app/playTime.ts';
import { Dialog, DialogIp } from '../../app/popups/Dialog.ts';
import { PopupManager, UIIndex } from '../../app/popups/PopupManager.ts';
import { PopupResPath } from '../../data/paths.ts';
import { PVETopicDataManager } from '../../level/data/PVETopicDataManager.ts';
import { ApiServiceManager } from '../../net/ApiServiceManager.ts';

/** After long play the child is sent to rest; only a parent can let it go on. */
export function tryShowAntiAddictionPopup(): void {
  if (playTime.seconds <= PVETopicDataManager.Instance.antiAddictionTime * 60) return;
  const fill = (dialog: Dialog | undefined) =>
    dialog
      ?.setIp(DialogIp.MungNormal)
      .setMessage('小朋友，学习后需要注意休息哟！')
      .setNegativeButton('继续使用', () => PopupManager.Instance.openParentVerify(goOn(dialog), () => {}))
      .setPositiveButton('休息', () => {
        dialog.close();
        ApiServiceManager.exitApp();
      });
  PopupManager.Instance.Popup(PopupResPath.Dialog, Dialog, fill, UIIndex.QUEUE);
}

const goOn = (dialog: Dialog) => () => {
  dialog.close();
  playTime.seconds = 0;
};
