import { Dialog, DialogIp } from '../app/popups/Dialog.ts';
import { PopupManager } from '../app/popups/PopupManager.ts';
import { AudioClips } from '../app/sound/AudioClips.ts';
import { AudioController } from '../app/sound/AudioController.ts';
import { PopupResPath } from '../data/paths.ts';

/** Tells the child that there are no more king battles today. */
export function noTicketsLeft(onClose: () => void = () => {}): void {
  void AudioController.Instance.playEffect(AudioClips.Instance.pvp_no_tickets);
  PopupManager.Instance.Popup(PopupResPath.Dialog, Dialog, (dialog) => {
    if (!dialog) return onClose();
    dialog
      .setIp(DialogIp.MungSad)
      .setTitle('提示')
      .setMessage('今天的挑战券用完了，明天等你来挑战哦！')
      .setPositiveButton('确定', () => {
        dialog.close();
        AudioController.Instance.stopEffect();
        onClose();
      });
  });
}
