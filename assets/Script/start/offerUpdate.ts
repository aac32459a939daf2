/*
 * Turns the kind of update it is given into a question for the player, and the answer into a
 * boolean for the caller. An optional update can be refused. A forced one offers no refusal button
 * and is tracked, once before the question and once more if it is taken. Other kinds give false at
 * once, without a dialog.
 */
import { Dialog, DialogIp } from '../app/popups/Dialog.ts';
import { PopupManager, UIIndex } from '../app/popups/PopupManager.ts';
import { PopupResPath } from '../data/paths.ts';
import type { UpdateInfo } from '../net/api/device.ts';
import { tumi } from '../net/tumi.ts';

const FORCED = 1;
const OPTIONAL = 2;
const SCREEN = { $screen_name: '差分更新提醒弹窗' };

/** Tells of a new version and waits for the answer; true leads to the store. */
export async function offerUpdate({ updateType }: UpdateInfo): Promise<boolean> {
  if (updateType === OPTIONAL) return ask('小朋友，更新到最新版本会有更好的体验哦！', true);
  if (updateType !== FORCED) return false;
  tumi.sensors.trackEvent('$AppViewScreen', SCREEN);
  const isTaken = await ask('小朋友，要更新到最新版本才可以进行练习哦！', false);
  if (isTaken) tumi.sensors.trackEvent('$AppClick', { ...SCREEN, $element_name: '更新' });
  return isTaken;
}

/** False also when the dialog can't be shown, or goes unanswered. */
function ask(message: string, canRefuse: boolean): Promise<boolean> {
  return new Promise((resolve) => {
    const open = (dialog?: Dialog) => {
      if (!dialog) {
        resolve(false);
        return;
      }
      const answer = (isTaken: boolean) => () => {
        // Settled before closing, because a promise keeps its first result: should closing run the
        // last callback given to Popup, its false can't replace a true.
        resolve(isTaken);
        dialog.close();
      };
      dialog.setIp(DialogIp.MungNormal).setMessage(message).setPositiveButton('更新', answer(true));
      if (canRefuse) dialog.setNegativeButton('取消', answer(false));
    };
    PopupManager.Instance.Popup(PopupResPath.Dialog, Dialog, open, UIIndex.STACK, false, () =>
      resolve(false),
    );
  });
}
