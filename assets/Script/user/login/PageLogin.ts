import type { EditBox } from '#engine';
import { PopupBaseView } from '../../app/popups/PopupBaseView.ts';
import { ToastManager } from '../../app/popups/ToastManager.ts';
import { NativeEventName } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { NetworkModuleFrontEnd } from '../../net/transport/NetworkModuleFrontEnd.ts';
import { tumi } from '../../net/tumi.ts';

const NUMBER_LENGTH = 11;

/** Stands in for the host's login page in a preview: a phone number logs in to the test environment. */
export class PageLogin extends PopupBaseView {
  phoneNumberEditBox!: EditBox;

  /** After a failure the page stays, so that the number can be put right. */
  async onTapConfirmPhoneNumber(): Promise<void> {
    const { network } = tumi;
    const { text } = this.phoneNumberEditBox;
    if (text.length !== NUMBER_LENGTH) {
      void ToastManager.Instance.showToast('请输入正确的手机号');
      return;
    }
    if (!(network instanceof NetworkModuleFrontEnd)) return;
    await network.setFATAccessToken(text);
    // Who has gone back meanwhile has cancelled the login.
    if (!this.isValid) return;
    eventCenter.emit(NativeEventName.LoginWechatSuccess);
    this.onTapClose();
  }

  onTapReturn(): void {
    eventCenter.emit(NativeEventName.LoginBack);
    this.onTapClose();
  }
}
