import type { Sprite } from '#engine';
import { ResourceManager } from '../../app/assets/ResourceManager.ts';
import { PopupBaseView } from '../../app/popups/PopupBaseView.ts';

/** The code of the official account, for a parent's own telephone. */
export class WechatQRCodePopup extends PopupBaseView {
  QR_sprite!: Sprite;

  loadingQRSprite(url: string): void {
    void ResourceManager.Instance.loadAndGetRemoteSpriteFrame(url, this.QR_sprite);
  }

  btn_close(): void {
    this.close();
  }
}
