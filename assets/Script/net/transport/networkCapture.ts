import { director } from '#engine/core/director';
import { PopupManager, UIIndex } from '../../app/popups/PopupManager.ts';
import { PopupResPath } from '../../data/paths.ts';
import type { NetworkPopupScript } from './NetworkPopupScript.ts';

type Action = () => void;

/**
 * Asks the user whether to try again; several questions come one after another. Without `back` there is no way to
 * cancel. `lost` runs when the popup can't be shown or is swept away, so that whoever waits gets an end.
 */
export function networkCapture(content: string, retry: Action, back?: Action, lost = back): void {
  if (!director.canvas) {
    lost?.();
    return;
  }
  let popup: NetworkPopupScript | undefined;
  PopupManager.Instance.Popup<NetworkPopupScript>(
    PopupResPath.NetworkPopup,
    'NetworkPopupScript',
    (shown) => {
      popup = shown;
      if (popup) popup.showNetorkPopup(content, retry, back);
      else lost?.();
    },
    UIIndex.QUEUE,
    false,
    () => {
      if (!popup?.isAnswered) lost?.();
    },
  );
}
