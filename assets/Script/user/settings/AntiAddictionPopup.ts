import { PopupBaseView } from '../../app/popups/PopupBaseView.ts';
import { PopupManager } from '../../app/popups/PopupManager.ts';
import { App } from '../../app/start/App.ts';
import { ApiServiceManager } from '../../net/ApiServiceManager.ts';

/** Time for a rest: only a parent lets the child play on. */
export class AntiAddictionPopup extends PopupBaseView {
  onTapContinue(): void {
    PopupManager.Instance.openParentVerify(
      () => {
        App.addictionTime = 0;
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
