import type { ClickEvent, Label } from '#engine';
import { icpRecordNumber } from '../../net/transport/webHosts.ts';
import { tumi } from '../../net/tumi.ts';
import { openPolicy } from './openPolicy.ts';
import { ParentPage } from './ParentPage.ts';
import { PrivacyUrlType } from './PrivacyUrlUtils.ts';

/** What the buttons open, by their data. */
const documents: Readonly<Record<string, PrivacyUrlType>> = {
  1: PrivacyUrlType.userServiceAgreement,
  2: PrivacyUrlType.privacyPolicy,
  3: PrivacyUrlType.childrenPolicy,
  4: PrivacyUrlType.permissionDescription,
  5: PrivacyUrlType.thirdPartySDK,
  6: PrivacyUrlType.informationCollection,
  7: PrivacyUrlType.privacyPolicyabstract,
  8: PrivacyUrlType.RecordNum,
};

/** Version, registration number and all agreements. */
export class AboutCalculation extends ParentPage {
  Version_label!: Label;
  ICP_label!: Label;

  protected override start(): void {
    this.Version_label.text = `版本${tumi.deviceInfo.applicationVersion}`;
    // Only its operator has a number for it.
    this.ICP_label.node.parent!.active = !!icpRecordNumber;
    this.ICP_label.text = `ICP备案号：${icpRecordNumber} > `;
  }

  actionOpenUserAreement(_event: ClickEvent, type: string): void {
    openPolicy(documents[type] ?? PrivacyUrlType.userServiceAgreement);
  }

  actionAboutCalculateBack(): void {
    this.close();
  }
}
