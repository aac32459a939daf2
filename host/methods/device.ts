/*
 * Tells the game what it runs on and which version it is, and signals when it may go on. The
 * answers are put together at each call from the host's options, the store and the debug
 * conditions, so a condition changed while the game runs shows in the next answer.
 */
import type { Methods } from '../answerCall.ts';
import { copyText } from '../copyText.ts';
import type { Host } from '../Host.ts';
import { newId } from '../newId.ts';
import { showConsent } from '../pages/farewell.ts';

const BUNDLE = 'com.veltrano.TuMiCalculate';
/**
 * `import.meta.env` exists only where Vite provides it, hence the `?.` before the fallback.
 */
const PRODUCT_KEY = import.meta.env?.VITE_PRODUCT_KEY ?? 'TUMIKOUSUAN';
const STORE_PAGE = import.meta.env?.VITE_STORE_PAGE ?? '/store/';
/** As on a tablet, which the game takes for one by the same measure. */
const TABLET = 1.6;

/** A 16-character key; signatures made with it prove nothing, so each device makes its own. */
const newSecretKey = () => newId().replaceAll('-', '').slice(0, 16);

/** Version 4.18.0 is build 41800. */
const buildOf = (version: string) =>
  version.split('.').reduce((build, part) => build * 100 + Number.parseInt(part, 10), 0);

function deviceInfo({ os, appVersion, store, conditions }: Host) {
  // Withdrawing the privacy consent clears the stored id, so the device then gets a new one.
  const deviceUUID = store.keep('deviceId', newId);
  if (conditions.bareDeviceInfo) return { deviceUUID };
  // A window of 768 by 1024 gives 1.33 and counts as a tablet; 390 by 844 gives 2.16 and counts as
  // a phone. Any window wider than it is high is a tablet too.
  const isTablet = innerHeight / innerWidth <= TABLET;
  const system =
    os === 'ios'
      ? { deviceTypeName: isTablet ? 'iPad' : 'iPhone', deviceSystemName: 'iOS', deviceSystemVersion: '17.0' }
      : {
          deviceTypeName: 'Browser',
          deviceSystemName: 'Android',
          deviceSystemVersion: '14',
          deviceSystemVersionCode: 34,
          deviceType: isTablet ? 'Pad' : 'Phone',
        };
  return {
    ...system,
    deviceUUID,
    applicationVersion: appVersion,
    applicationBuildVersion: `${buildOf(appVersion)}`,
    applicationBundleID: BUNDLE,
    applicationChannelName: 'development',
    deviceOaid: deviceUUID,
    deviceOaidType: 'UUID',
  };
}

/** The device, the app's keys, its start and its updates. */
export function deviceMethods(host: Host): Methods {
  const { store, conditions, game } = host;
  const updateInfo = () => ({
    name: '图米口算',
    remark: '',
    url: new URL(STORE_PAGE, location.href).href,
    updateType: conditions.updateType,
    platform: host.os,
    channel: 'development',
  });
  return {
    'base.GameBaseHandler/getDeviceInfo': () => deviceInfo(host),
    'calculate.CalculateGameHandler/getAPPVariousKeys': () => ({
      productKey: PRODUCT_KEY,
      productSecretKey: store.keep('secretKey', newSecretKey),
    }),
    'calculate.CalculateGameHandler/getABTagNumber': () => ({ ABTag: 'ABTag_0' }),
    'calculate.CalculateGameHandler/getAvailableRuntimeMemory': () => ({ availableMemory: 4096 }),
    'calculate.CalculateGameHandler/gameEngineInitialized': async () => {
      // Holds back both the event and the reply to this call until consent is given again. The
      // event must stay behind this line, since it lets the game proceed.
      if (store.get('consentWithdrawn')) await showConsent(host);
      game.raise('OnNativeInitialized');
    },
    'com.calvex.shell.GameEngineAdaptor/OnGameEngineLoad': () => {},
    'calculate.CalculateGameHandler/handlePushMessageWhenAppRestart': () => {},
    'calculate.CalculateGameHandler/getCheckMode': () => ({ isCheckMode: false }),
    'egg.switch/eggOpenCheck': () => ({ eggIsShow: conditions.debugSwitch }),
    'upgrade.UpgradeHandler/checkVersionUpdate': updateInfo,
    'configcenter.GameServerConfigHandler/checkVersionUpdate': updateInfo,
    'calculate.CalculateGameHandler/isWechatInstall': () => ({
      isWechatInstalled: !conditions.withoutWechat,
    }),
    'common.GameCommonHandler/copyContent': ({ completion }) => copyText(`${completion}`),
  };
}
