/*
 * Completes the shared device record from whichever host runs the game, the native app or the web
 * view of the TuMi app, and returns the comparison group. Elsewhere the record stays as it is and
 * the group is empty. Questions are put one after another, each with a time limit, and a host that
 * fails or stays silent doesn't stop the start. Answers are written into the record that was
 * passed in, so its holders see late ones as well.
 */
import { inTime } from '../app/inTime.ts';
import { isH5, isInTuMiApp, platform } from '../data/platform.ts';
import { LocalDataManager } from '../data/storage/LocalDataManager.ts';
import { CommonTools } from '../data/tools/CommonTools.ts';
import { ApiServiceManager } from '../net/ApiServiceManager.ts';
import { orKeywordLog } from '../net/api/asking.ts';
import type { HostDevice } from '../net/api/device.ts';
import type { DeviceInfo } from '../net/host/deviceInfo.ts';
import { HostWebBridge } from '../net/webview/HostWebBridge.ts';
import { DebugScript } from '../user/debug/DebugScript.ts';

const AB_TAG = 'ABTag';
/** Seconds for each question: the host has only to look the answer up. What comes later is taken all the same. */
const LOOK_UP = 3;

/** Fills the record with what the host says, and gives the device's group in comparisons of variants. */
export async function readDevice(device: DeviceInfo): Promise<string> {
  if (platform.kind === 'native') return readNativeDevice(device);
  return isH5 && isInTuMiApp ? readWebViewDevice(device) : '';
}

async function readNativeDevice(device: DeviceInfo): Promise<string> {
  // The record is filled in this promise, not in the timed one below. Running out of time ends
  // only the waiting, and a later reply still lands in the record.
  const asked = ApiServiceManager.getDeviceInfo().then(
    (reply) => reply && Object.assign(device, nativeFields(reply)),
  );
  await orKeywordLog(inTime(asked, LOOK_UP), 'getDeviceInfo', undefined);
  const keys = ApiServiceManager.getAPPVariousKeys().then((keys) =>
    Object.assign(
      device,
      given({
        productKey: keys?.productKey?.toString(),
        productSecretKey: keys?.productSecretKey?.toString(),
      }),
    ),
  );
  await inTime(keys, LOOK_UP).catch(() => {});
  return (await inTime(ApiServiceManager.getABTag(), LOOK_UP).catch(() => undefined)) ?? '';
}

/** Apps answer with numbers, too. */
const textOf = (value: unknown, otherwise = 'Default') => `${value || otherwise}`;

function nativeFields(reply: HostDevice): Partial<DeviceInfo> {
  // These six are overwritten even when the host says nothing, then with a fallback text. An
  // absent `deviceOaid` takes the UUID, or an empty text if that is absent too. The fields inside
  // `given` change only when there is a value: a build version of "120" becomes 120, while an
  // unreadable one or "0" becomes undefined and is dropped.
  return {
    deviceModel: textOf(reply.deviceTypeName),
    deviceOS: textOf(reply.deviceSystemName),
    deviceOSVersion: textOf(reply.deviceSystemVersion),
    deviceUniqueIdentifier: textOf(reply.deviceUUID),
    deviceOaid: textOf(reply.deviceOaid, textOf(reply.deviceUUID, '')),
    deviceOaidType: textOf(reply.deviceOaidType, 'other'),
    ...given({
      deviceType: deviceTypeOf(reply),
      applicationVersion: reply.applicationVersion?.toString(),
      applicationBuildVersion: Number.parseInt(reply.applicationBuildVersion ?? '', 10) || undefined,
      applicationBundleID: reply.applicationBundleID,
      applicationChannelName: reply.applicationChannelName,
    }),
  };
}

function deviceTypeOf({ deviceType, deviceTypeName = '' }: HostDevice): DeviceInfo['deviceType'] | undefined {
  // May be undefined, in which case `given` drops it and the record keeps its type.
  if (platform.os === 'android') return deviceType;
  if (platform.os !== 'ios') return 'None';
  // Here the type is read from the model's name; a name that is missing or matches neither pattern
  // counts as a phone.
  if (/tv/i.test(deviceTypeName)) return 'TV';
  return /ipad/i.test(deviceTypeName) ? 'Pad' : 'Phone';
}

async function readWebViewDevice(device: DeviceInfo): Promise<string> {
  const asked = HostWebBridge.Instance.getDeviceInfo().then((reply) => {
    if (!reply?.data) return;
    const { deviceModel, platform: system, osVersion, UUID } = reply.data;
    device.deviceModel = textOf(deviceModel);
    device.deviceOS = textOf(system);
    device.deviceOSVersion = textOf(osVersion);
    device.deviceUniqueIdentifier = textOf(UUID);
  });
  await inTime(asked, LOOK_UP).catch(() => {});
  const config = await inTime(DebugScript.Instance.getConfigData()).catch(() => undefined);
  // Zero or a missing code leaves both version fields alone. With a code but no version text, the
  // text in the record stays.
  if (typeof config?.versionCode === 'number' && config.versionCode) {
    device.applicationBuildVersion = config.versionCode;
    device.applicationVersion = textOf(config.version, device.applicationVersion);
  }
  return inTime(readStoredTag(), LOOK_UP).catch(() => '');
}

/** Drawn once a device; the hosting app keeps it. */
async function readStoredTag(): Promise<string> {
  const stored = await LocalDataManager.Instance.getNativeValue<string>(AB_TAG);
  if (stored) return stored;
  const tag = `ABTag_${CommonTools.Instance.randomNum(0, 9, true)}`;
  // Not waited for, so a slow write doesn't hold up the tag.
  void LocalDataManager.Instance.setNativeValue(AB_TAG, JSON.stringify(tag));
  return tag;
}

/** Without the fields that the host left out: those keep what they have. */
function given<T extends object>(fields: T): Partial<T> {
  // Object.assign copies undefined as well and would wipe known values. Zero, false and empty
  // texts pass through.
  return Object.fromEntries(
    Object.entries(fields).filter(([, value]) => value !== undefined && value !== null),
  ) as Partial<T>;
}
