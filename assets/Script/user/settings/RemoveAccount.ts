import type { Button } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { ApiServiceManager } from '../../net/ApiServiceManager.ts';
import { ParentPage } from './ParentPage.ts';

/** What removing an account means. Customer service does it, and can be asked once the box is ticked. */
export class RemoveAccount extends ParentPage {
  RaCheckBoxSelect_sprite: PicturePath | null = null;
  RaCheckBoxUnSelect_sprite: PicturePath | null = null;
  RaCheckBox_button!: Button;
  RaContactServer_button!: Button;

  isRaChecked = false;

  protected override start(): void {
    this.setChecked(false);
  }

  actionRemoveAccountAgreementToggle(): void {
    this.setChecked(!this.isRaChecked);
  }

  actionOpenOnlineServer(): void {
    ApiServiceManager.openServiceOnline();
  }

  actionRemoveAccountBack(): void {
    this.close();
  }

  private setChecked(isChecked: boolean): void {
    this.isRaChecked = isChecked;
    this.RaCheckBox_button.normal = isChecked ? this.RaCheckBoxSelect_sprite : this.RaCheckBoxUnSelect_sprite;
    this.RaContactServer_button.interactable = isChecked;
  }
}
