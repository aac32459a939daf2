import { platform } from '../../data/platform.ts';
import { services } from '../../data/services.ts';
import { deviceInfo } from '../../net/host/deviceInfo.ts';
import { h5PageHost, recordNumberPageUrl } from '../../net/transport/webHosts.ts';

export enum PrivacyUrlType {
  privacyPolicy = 0,
  childrenPolicy = 1,
  /** The system permissions that touch personal information. */
  permissionDescription = 2,
  /** Those with whom personal information is shared. */
  thirdPartySDK = 3,
  privacyPolicyabstract = 4,
  userServiceAgreement = 5,
  /** The personal information collected of this user. */
  informationCollection = 6,
  /** The government's registration lookup. */
  RecordNum = 7,
}

/** Addresses of the agreements and policies. They name the user and the app, so they stand in no log line. */
export class PrivacyUrlUtils {
  static getPrivacyUrlByType(type: PrivacyUrlType): string {
    const { applicationChannelName, applicationVersion, productKey } = deviceInfo;
    const system = platform.os === 'ios' ? 'ios' : 'adr';
    if (type === PrivacyUrlType.RecordNum) return recordNumberPageUrl;
    if (type === PrivacyUrlType.informationCollection) {
      const token = services.userModel()?.userToken ?? '';
      return `${h5PageHost}/innovation-h5/informationCollection/?ak=dozidiv&token=${token}&v=${applicationVersion}&p=${system}`;
    }
    const key = PrivacyUrlType[type] ?? 'userServiceAgreement';
    const channel = applicationChannelName.replace(' ', '');
    return `${h5PageHost}/market/agreement?agreementKey=${key}&appChannel=${channel}&appKey=${productKey}&appVersion=${applicationVersion}&platform=${system}`;
  }
}
