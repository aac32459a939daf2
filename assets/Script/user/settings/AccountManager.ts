import type { Label, Node } from '#engine';
import { PopupManager } from '../../app/popups/PopupManager.ts';
import { PopupResPath } from '../../data/paths.ts';
import { leaveAccount } from './leaveAccount.ts';
import { ParentPage } from './ParentPage.ts';

/** Logging out, and the way to remove the account. The settings open the host's own account page instead. */
export class AccountManager extends ParentPage {
  titleLabel!: Label;
  /** Asks once more. */
  LogoutPopup_node!: Node;

  protected override start(): void {
    this.titleLabel.text = '设置';
  }

  actionShowLogoutPopup(): void {
    this.LogoutPopup_node.active = true;
  }

  actionHideLogoutPopup(): void {
    this.LogoutPopup_node.active = false;
  }

  actionLogout(): void {
    leaveAccount();
  }

  actionToRemoveAccount(): void {
    PopupManager.Instance.Popup(PopupResPath.RemoveAccount, 'RemoveAccount');
  }

  actionAccountManageBack(): void {
    this.close();
  }
}
