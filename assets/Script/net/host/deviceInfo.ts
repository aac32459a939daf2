import { appbundleidentifier, QZDeviceType } from '../../data/AllConstEnum.ts';
import { services } from '../../data/services.ts';

export interface DeviceInfo {
  deviceModel: string;
  deviceOS: string;
  deviceOSVersion: string;
  deviceUniqueIdentifier: string;
  deviceType: QZDeviceType;
  applicationVersion: string;
  applicationBuildVersion: number;
  applicationBundleID: string;
  applicationChannelName: string;
  /** Names the application to the backend. */
  productKey: string;
  /** Key of the request signatures, 16 characters. A signature proves nothing: the key stands in the web build. */
  productSecretKey: string;
  deviceOaid: string;
  deviceOaidType: string;
}

/** What is known of the device and the application; start-up fills it in from the host. */
export const deviceInfo: DeviceInfo = {
  deviceModel: 'Default',
  deviceOS: 'Default',
  deviceOSVersion: 'Default',
  deviceUniqueIdentifier: 'Default',
  deviceType: QZDeviceType.None,
  applicationVersion: '4.18.0',
  applicationBuildVersion: 1,
  applicationBundleID: appbundleidentifier,
  applicationChannelName: 'Calvex',
  productKey: import.meta.env?.VITE_PRODUCT_KEY ?? 'TUMIKOUSUAN',
  productSecretKey: import.meta.env?.VITE_PRODUCT_SECRET_KEY ?? throwAwayKey(),
  deviceOaid: '',
  deviceOaidType: 'other',
};

services.applicationKeys = () => [deviceInfo.productKey, deviceInfo.productSecretKey];

function throwAwayKey(): string {
  const bytes = crypto.getRandomValues(new Uint8Array(8));
  return [...bytes].map((byte) => byte.toString(16).padStart(2, '0')).join('');
}
