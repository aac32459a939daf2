import { PopupBaseView } from '../../app/popups/PopupBaseView.ts';
import { forgetEverything } from '../../data/storage/userObjects.ts';
import { ApiServiceManager } from '../../net/ApiServiceManager.ts';

/** Withdraws the consent to the privacy policy. */
export class PrivicyManagerPupup extends PopupBaseView {
  /** Nothing that the game knows of its users stays on the device; the host signs out and leaves. */
  onTapRecall(): void {
    forgetEverything();
    ApiServiceManager.revokePrivacyPolicyAuthorization();
  }

  onTapCancel(): void {
    this.close();
  }
}
