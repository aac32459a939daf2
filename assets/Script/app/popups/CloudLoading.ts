import type { Figure } from '#engine';
import { PopupBaseView } from './PopupBaseView.ts';

/**
 * Clouds close over the screen and wait there. The opener listens for `CloudClose` on the popup's node, changes what
 * lies beneath and emits `CloudOpen`; then they open and the popup closes itself.
 */
export class CloudLoading extends PopupBaseView {
  static readonly EventType = {
    CloudClose: 'CloudCloseEnd',
    CloudOpen: 'CloudOpen',
    CloudOpendEnd: 'CloudOpendEnd',
  } as const;

  spCloud!: Figure;

  protected override start(): void {
    void this.play();
  }

  private async play(): Promise<void> {
    const { node, spCloud } = this;
    const { CloudClose, CloudOpen, CloudOpendEnd } = CloudLoading.EventType;
    const close = () => {
      spCloud.timeScale = 0;
      node.emit(CloudClose);
    };
    const opened = new Promise<void>((resolve) => {
      node.once(CloudOpen, () => {
        spCloud.timeScale = 1;
        resolve();
      });
    });
    await spCloud.play('animation', { loop: false, on: { qiehuan: close } }).ended;
    if (!this.isValid || !node.isValid) return;
    await opened;
    node.emit(CloudOpendEnd);
    this.close();
  }
}
