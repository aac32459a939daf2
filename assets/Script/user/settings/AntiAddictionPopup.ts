import { director } from '#engine';
import { playTime } from '../../app/playTime.ts';
import { PopupBaseView } from '../../app/popups/PopupBaseView.ts';
import { PopupManager } from '../../app/popups/PopupManager.ts';
import { ApiServiceManager } from '../../net/ApiServiceManager.ts';
import { ParentVerifyScript } from './ParentVerifyScript.ts';

/** Time for a rest: only a parent lets the child play on. */
export class AntiAddictionPopup extends PopupBaseView {
  onTapContinue(): void {
    // There is one gate at a time, and this popup may lie above it.
    director.canvas?.getComponentInChildren(ParentVerifyScript)?.closeVerify();
    PopupManager.Instance.openParentVerify(
      () => {
        playTime.seconds = 0;
        this.onTapClose();
      },
      () => {},
    );
  }

  onTapRest(): void {
    console.log('kill app');
    ApiServiceManager.exitApp();
  }
}
