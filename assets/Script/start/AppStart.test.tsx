import { beforeEach, expect, test, vi } from 'vitest';
import { definePrefabs, director, Node, ref } from '#engine';
import { storage } from '#engine/storage';
import { Stage } from '#engine/testing/stage';
import { keepFailureNews } from '../app/popups/failureNews.ts';
import { LoadingView } from '../app/popups/LoadingView.ts';
import { ToastManager } from '../app/popups/ToastManager.ts';
import { eventCenter } from '../data/events/eventCenter.ts';
import { usePlatform } from '../data/platform.ts';
import { silence } from '../data/testing/silence.ts';
import { deviceInfo } from '../net/host/deviceInfo.ts';
import { EngineBridge } from '../net/host/EngineBridge.ts';
import { startHostStub } from '../net/testing/hostStub.ts';
import { App } from './App.ts';
import { AppStart, GLOBAL_MANAGERS } from './AppStart.ts';
import { HotUpdate } from './patch/HotUpdate.ts';

definePrefabs(import.meta.glob('/assets/resources/Prefabs/**/*.tsx'), '/assets/resources/');
// The frames of a test don't wait for code that is still being loaded.
await keepFailureNews();
const loginScene = vi.fn(async () => ({ build: () => [new Node('Canvas')], needs: [] }));
director.defineScene('LoginScene', loginScene);

silence('LoginManager', 'UserCenter', 'RatingManagerV2', ...GLOBAL_MANAGERS);

type Answers = Parameters<typeof startHostStub>[0];
let stage: Stage;

const device = { deviceTypeName: 'A1', deviceUUID: 'u1', applicationVersion: '4.19.0' };
const host: Answers = {
  'calculate.CalculateGameHandler/gameEngineInitialized': () => eventCenter.emit('OnNativeInitialized'),
  'base.GameBaseHandler/getDeviceInfo': () => device,
  'calculate.CalculateGameHandler/getAPPVariousKeys': () => ({ productKey: 'K', productSecretKey: 'S' }),
  'calculate.CalculateGameHandler/getABTagNumber': () => ({ ABTag: 'ABTag_3' }),
  'upgrade.UpgradeHandler/checkVersionUpdate': () => ({ updateType: 0 }),
  'configcenter.GameServerConfigHandler/getConfigInfoWithKeyNew': () => null,
  'configcenter.GameServerConfigHandler/getRuleListWithKeyNew': () => null,
  'configcenter.GameServerConfigHandler/getConfigListWithKeysNew': () => ({}),
};

const launchScene = (
  <node name="Canvas">
    <LoadingView />
    <HotUpdate />
    <App />
    <AppStart hotUpdateComps={ref('', HotUpdate)} loadingView={ref('', LoadingView)} />
  </node>
);

function start(answers: Answers = {}) {
  const calls = startHostStub({ ...host, ...answers });
  stage.show(launchScene);
  return calls;
}

const patch = (version: string) => ({
  'configcenter.GameServerConfigHandler/getConfigInfoWithKeyNew': () => ({
    configValue: { file_cdn: 'https://cdn/', hot_updata_version: version },
  }),
});

const reachesLogin = () => stage.until(() => director.sceneName === 'LoginScene', 20);

beforeEach(() => {
  for (const method of ['log', 'debug', 'warn'] as const)
    vi.spyOn(console, method).mockImplementation(() => {});
  usePlatform({ kind: 'native', os: 'android' });
  storage.clear();
  stage = new Stage();
});

test('a start counts itself, knows its device and ends in the login scene', async () => {
  start();
  await reachesLogin();
  expect(storage.getItem('AppStartCount')).toBe('1');
  expect(deviceInfo).toMatchObject({
    deviceModel: 'A1',
    deviceOS: 'Default',
    deviceOaid: 'u1',
    deviceOaidType: 'other',
    applicationVersion: '4.19.0',
    productKey: 'K',
  });
  stage = new Stage();
  start();
  await reachesLogin();
  expect(storage.getItem('AppStartCount')).toBe('2');
});

test.each([
  { updateType: 1, button: 'btn_positive', toStore: true },
  { updateType: 2, button: 'btn_positive', toStore: true },
  { updateType: 2, button: 'btn_negative', toStore: false },
])('update of type $updateType, answered with $button', async ({ updateType, button, toStore }) => {
  const calls = start({
    'upgrade.UpgradeHandler/checkVersionUpdate': () => ({ updateType, url: 'https://store' }),
  });
  await stage.until(() => stage.canvas.getChildByName('PopupLayer/Dialog'), 20);
  await stage.advance(1);
  expect(director.sceneName).toBe('Test');
  await stage.tap(button);
  await reachesLogin();
  const store = calls.find(({ method }) => method.endsWith('/toAppMarket'));
  expect(!!store).toBe(toStore);
  if (store) expect(JSON.parse(store.argument).url).toBe('https://store');
});

test('only a newer patch is handed over, and what it installs ends the start', async () => {
  const install = vi.spyOn(HotUpdate.prototype, 'setVersionAndCdn').mockResolvedValue(true);
  for (const version of ['1589', 'x']) {
    start(patch(version));
    await reachesLogin();
    stage = new Stage();
  }
  expect(install).not.toHaveBeenCalled();
  start(patch('1590'));
  await stage.until(() => install.mock.calls.length, 20);
  await stage.advance(1);
  expect(install).toHaveBeenCalledExactlyOnceWith('https://cdn/', '1590');
  expect(director.sceneName).toBe('Test');
});

test('after a restart by the game itself nobody waits for the host to get ready', async () => {
  const calls = start();
  EngineBridge.getInstance().host!.restarting = true;
  await reachesLogin();
  expect(calls.some(({ method }) => method.endsWith('/gameEngineInitialized'))).toBe(false);
  expect(App.isHotRestart()).toBe(false);
});

test('neither a host that says nothing but that it is ready nor code that comes late is an obstacle', async () => {
  const quiet = vi.spyOn(console, 'error').mockImplementation(() => {});
  director.defineScene('LoginScene', loginScene.mockRejectedValueOnce(new Error('offline')));
  try {
    const { 'calculate.CalculateGameHandler/gameEngineInitialized': ready, ...rest } = host;
    const silent = Object.fromEntries(
      Object.keys(rest).map((method) => [method, () => new Promise(() => {})]),
    );
    start({ ...silent, 'calculate.CalculateGameHandler/gameEngineInitialized': ready! });
    await stage.advance(8.5);
    await expect.poll(() => stage.advance(0.1).then(() => director.sceneName)).toBe('LoginScene');
  } finally {
    quiet.mockRestore();
  }
});

test('the second press of the back key within two seconds quits', async () => {
  const calls = start();
  const toast = vi.spyOn(ToastManager.Instance, 'showToast').mockResolvedValue();
  const now = vi.spyOn(Date, 'now');
  const press = (time: number) => {
    now.mockReturnValue(1e12 + time);
    director.events.emit('key-down', 'GoBack');
  };
  press(0);
  press(2001);
  expect(toast).toHaveBeenCalledTimes(2);
  press(4001);
  now.mockRestore();
  await stage.until(() => calls.some(({ method }) => method.endsWith('/exitApp')));
  expect(toast).toHaveBeenCalledTimes(2);
});
