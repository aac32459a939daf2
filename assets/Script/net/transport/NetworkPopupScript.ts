import type { ClickEvent, Label, Node } from '#engine';
import { PopupBaseView } from '../../app/popups/PopupBaseView.ts';

/** "Try again?" after a request without an answer. Opened by `networkCapture`. */
export class NetworkPopupScript extends PopupBaseView {
  content_label!: Label;
  cacelBtnNode!: Node;

  override isRepeat = true;
  /** One of the buttons was tapped. */
  isAnswered = false;

  private networkRetry: (() => void) | undefined;
  private networkBacktrack: (() => void) | undefined;

  showNetorkPopup(content: string, retry?: () => void, back?: () => void): void {
    this.content_label.text = content;
    this.networkRetry = retry;
    this.networkBacktrack = back;
    this.cacelBtnNode.active = !!back;
  }

  override onBtnClicked(event: ClickEvent, customEventData: string): void {
    super.onBtnClicked(event, customEventData);
    if (event.target.name === 'Retry') this.doRetry();
    if (event.target.name === 'Backup') this.doBacktrack();
  }

  doRetry(): void {
    this.answer(this.networkRetry);
  }

  doBacktrack(): void {
    this.answer(this.networkBacktrack);
  }

  closePopup(): void {
    this.close();
  }

  /** Closes first, so that a retry that fails again queues its popup behind the others. */
  private answer(action: (() => void) | undefined): void {
    if (this.isAnswered) return;
    this.isAnswered = true;
    this.closePopup();
    action?.();
  }
}
