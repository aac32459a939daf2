import { storage } from '#engine/storage';
import { PopupBaseView } from '../../app/popups/PopupBaseView.ts';
import { ApiServiceManager } from '../../net/ApiServiceManager.ts';

/** Withdraws the consent to the privacy policy. */
export class PrivicyManagerPupup extends PopupBaseView {
  /** Nothing that the game knows of its users stays on the device; the host signs out and leaves. */
  onTapRecall(): void {
    storage.clear();
    ApiServiceManager.revokePrivacyPolicyAuthorization();
  }

  onTapCancel(): void {
    this.close();
  }
}
