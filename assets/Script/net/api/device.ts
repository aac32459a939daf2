import { tween } from '#engine';
import { director } from '#engine/core/director';
import { storage } from '#engine/storage';
import { PopupManager } from '../../app/popups/PopupManager.ts';
import type { QZDeviceType } from '../../data/AllConstEnum.ts';
import { LOG_TAG, QZLog } from '../../data/log/QZLog.ts';
import { platform } from '../../data/platform.ts';
import { askHost, canHostOpen, sendNotesFirst, tellHost } from '../host/askHost.ts';
import { tumi } from '../tumi.ts';

export interface HostDevice {
  deviceTypeName?: string;
  deviceSystemName?: string;
  deviceSystemVersion?: string;
  /** System level of Android. */
  deviceSystemVersionCode?: number;
  deviceUUID?: string;
  deviceType?: QZDeviceType;
  applicationBuildVersion?: string;
  applicationBundleID?: string;
  applicationChannelName?: string;
  applicationVersion?: string;
  deviceOaid?: string;
  deviceOaidType?: string;
}

export interface ApplicationKeys {
  productKey: string;
  productSecretKey: string;
}

export interface UpdateInfo {
  name?: string;
  remark?: string;
  /** The store's page. */
  url?: string;
  /** 0: none; 1: it must be taken; 2: it may be. */
  updateType?: number;
  platform?: string;
  channel?: string;
}

export interface HostAccount {
  authInfo: { authToken?: string; loginType?: string };
  userExtInfo?: { newUser?: boolean };
}

/** Megabytes, whatever the device reports. */
const MEMORY = 4096;

/** `data` of the host's answer. An answer that can't be read counts as none: the promise stays open. */
function dataOf<T>(method: string, argument?: object): Promise<T | undefined> {
  return new Promise((resolve) => {
    askHost<T>(method, argument).then((answer) => answer && resolve(answer.data));
  });
}

export const getDeviceInfo = () => dataOf<HostDevice>('base.GameBaseHandler/getDeviceInfo');

export const getAPPVariousKeys = () =>
  dataOf<ApplicationKeys>('calculate.CalculateGameHandler/getAPPVariousKeys');

export async function getABTag(): Promise<string | undefined> {
  const data = await dataOf<{ ABTag?: string }>('calculate.CalculateGameHandler/getABTagNumber');
  return data?.ABTag;
}

export async function getAvailableRuntimeMemory(): Promise<number> {
  if (platform.kind === 'native' && platform.os === 'ios') {
    dataOf<{ availableMemory?: number }>('calculate.CalculateGameHandler/getAvailableRuntimeMemory').then(
      (data) => QZLog.debug(LOG_TAG.Default, 'availableMemory-------', data?.availableMemory),
    );
  }
  return MEMORY;
}

/** The host raises "OnNativeInitialized" once it is ready too. */
export const notifyInitComplete = () => tellHost('calculate.CalculateGameHandler/gameEngineInitialized');

/** Whether the hidden developer panel may be opened. */
export async function eggOpenCheck(): Promise<boolean> {
  if (platform.os !== 'android') return storage.getItem('isDebug') === 'true';
  const data = await dataOf<{ eggIsShow?: boolean }>('egg.switch/eggOpenCheck');
  QZLog.debug(LOG_TAG.Default, 'eggIsShow-------', data?.eggIsShow);
  return data?.eggIsShow ?? false;
}

/** Has the host act on the push notice that started the app. */
export const handlePushMessageWhenAppRestart = () =>
  tellHost('calculate.CalculateGameHandler/handlePushMessageWhenAppRestart');

export const getCheckUpdateInfo = (showDefaultAlert = false) =>
  platform.os === 'ios'
    ? dataOf<UpdateInfo>('configcenter.GameServerConfigHandler/checkVersionUpdate', { showDefaultAlert })
    : dataOf<UpdateInfo>('upgrade.UpgradeHandler/checkVersionUpdate');

export async function isWechatInstall(callback: (installed: boolean) => void): Promise<void> {
  const answer = await askHost<{ isWechatInstalled?: boolean }>(
    'calculate.CalculateGameHandler/isWechatInstall',
  );
  callback(Boolean(answer?.data?.isWechatInstalled));
}

export async function getAppCheckMode(): Promise<{ isCheckMode?: boolean } | null> {
  const answer = await askHost<{ isCheckMode?: boolean }>('calculate.CalculateGameHandler/getCheckMode');
  return answer?.data ?? null;
}

export async function isNetworkEnable(callback: (enabled: boolean) => void): Promise<void> {
  const answer = await askHost<{ netWorkType?: string }>('net.GameNetworkingHandler/getNetworkType');
  callback(!!answer?.data && !['NO_NETWORK', 'UNKNOWN'].includes(answer.data.netWorkType ?? ''));
}

export const loginLaunchType = (newLoginEnable: boolean) =>
  tellHost('calculate.CalculateGameHandler/loginLaunchType', { newLoginEnable });

/** Whether the host's requests pass by the system's proxy. */
export const setIgnoreSysProxyEnable = (isIgnoreSysProxyEnable: boolean) =>
  tellHost('calculate.CalculateGameHandler/setIgnoreSysProxyEnable', { isIgnoreSysProxyEnable });

export function showAccountManager(): void {
  if (canHostOpen()) tellHost('login.GameAccountHandler/showAccountManager', '');
}

/** What was logged of the child belongs to its login: without one, the host would take it for the next guest's. */
export function logout(): void {
  sendNotesFirst();
  tellHost('login.GameAccountHandler/logout', '');
}

export const getUserInfo2 = () => tellHost('login.GameAccountHandler/getUserInfo', '');
export const isLogged = () => tellHost('login.GameAccountHandler/isLogged', '');

/** Who is signed in with the host; null for nobody. */
export async function getUserInfo(): Promise<HostAccount | null> {
  if (platform.kind !== 'native') return { authInfo: { authToken: tumi.network.getUserToken() } };
  const answer = await askHost<Partial<HostAccount>>('login.GameAccountHandler/getUserInfo');
  const account = answer?.data;
  console.log(account?.authInfo ? 'getUserInfo: read' : 'getUserInfo: no authInfo');
  return account?.authInfo ? (account as HostAccount) : null;
}

/** Plays the network popup by hand: 0 succeeds, 1 fails, anything else is an error. */
export function apiTest(status: number, success: () => void, fail: () => void, error: () => void): void {
  const canvas = director.canvas;
  if (!canvas) return;
  const popup = (content: string, nextStatus: number) =>
    PopupManager.Instance.openNetworkPopup(
      canvas,
      content,
      () => apiTest(nextStatus, success, fail, error),
      () => {},
    );
  const answer = () => {
    if (status === 0) return success();
    if (status === 1) {
      fail();
      return popup('test: the request failed', 2);
    }
    error();
    return popup('????', 0);
  };
  tween(canvas).delay(1).call(answer).start();
}
