import { isDeepStrictEqual } from 'node:util';
import { afterAll, beforeEach, expect, test, vi } from 'vitest';
import { assets, director } from '#engine';
import { storage } from '#engine/storage';
import { Stage } from '#engine/testing/stage';
import { Backend, freshDatabase } from '../server/testing/backend.ts';
import './parts.ts';
import { defineResources } from './resources/index.ts';
import { defineScenes } from './Scene/index.ts';
import { LoadingView } from './Script/app/popups/LoadingView.ts';
import { SceneManager } from './Script/app/scenes/SceneManager.ts';
import { AudioClips } from './Script/app/sound/AudioClips.ts';
import { AudioController } from './Script/app/sound/AudioController.ts';
import { NativeEventName, TumiCustomEvent } from './Script/data/events/AllEventEnum.ts';
import { eventCenter } from './Script/data/events/eventCenter.ts';
import { PopupResPath, SceneName } from './Script/data/paths.ts';
import { PVETopicDataManager } from './Script/level/data/PVETopicDataManager.ts';
import { CalculateBridge } from './Script/net/host/CalculateBridge.ts';
import { startHostStub } from './Script/net/testing/hostStub.ts';
import { tumi } from './Script/net/tumi.ts';
import { isSessionComplete } from './Script/user/session/session.ts';
import { UserCenter } from './Script/user/UserCenter.ts';
import { EVERYTHING, type Player, start } from './testing/starts.ts';

const limit = { configValue: { value: '30' } };
const travel = { travelId: 1, gradeType: 1, gradeId: 1, chapterId: 1 };

const database = (await freshDatabase('SQLite'))!;
const backend = await Backend.open(database.url, {
  coinSignIn: true,
  verifyCodesPerAddress: Number.POSITIVE_INFINITY,
});
defineResources();
defineScenes();

beforeEach(() => {
  for (const level of ['log', 'debug', 'info', 'warn', 'error'] as const)
    vi.spyOn(console, level).mockImplementation(() => {});
  storage.clear();
});
afterAll(async () => {
  vi.useRealTimers();
  await backend.store.close();
  await database.stop();
});

test('a start leaves a game that knows its device, has its settings and can log in', async () => {
  const calls = startHostStub({
    'calculate.CalculateGameHandler/gameEngineInitialized': () =>
      eventCenter.emit(NativeEventName.OnNativeInitialized),
    'base.GameBaseHandler/getDeviceInfo': () => ({ deviceTypeName: 'A1', deviceUUID: 'u1' }),
    'calculate.CalculateGameHandler/getAPPVariousKeys': () => ({ productKey: 'K', productSecretKey: 'S' }),
    'calculate.CalculateGameHandler/getABTagNumber': () => ({ ABTag: 'ABTag_3' }),
    'upgrade.UpgradeHandler/checkVersionUpdate': () => ({ updateType: 0 }),
    'configcenter.GameServerConfigHandler/getConfigInfoWithKeyNew': ({ configKey }) =>
      configKey === 'UpdateTheAnnouncement' ? { configValue: { value: '["新的练习来了"]' } } : null,
    'configcenter.GameServerConfigHandler/getRuleListWithKeyNew': () => null,
    'configcenter.GameServerConfigHandler/getConfigListWithKeysNew': () => ({
      AntiAddictionTime: limit,
    }),
    'login.GameAccountHandler/getUserInfo': () => ({}),
    'net.GameNetworkingHandler/request': () => ({ code: 'SUCCESS', data: [travel] }),
  });
  // As an early version kept it.
  storage.setItem('gold', '7');
  const stage = new Stage();
  await director.loadScene('AppStart');
  await stage.until(() => director.sceneName === SceneName.LoginScene);

  const { clip, loop, volume } = AudioController.Instance.musicAudioSource;
  expect([clip?.name, loop, volume]).toEqual([AudioClips.Instance.map_bgm.split('/').at(-1), true, 0.8]);
  expect(tumi).toMatchObject({
    ABTag: 'ABTag_3',
    deviceInfo: { deviceModel: 'A1', deviceUniqueIdentifier: 'u1', productKey: 'K', productSecretKey: 'S' },
  });
  expect([storage.getItem('AppStartCount'), storage.getItem('BUILD_VERSION')]).toEqual(['1', '0']);
  const named = ['App', 'LocalDataManager', 'PVETopicDataManager', 'userModel'];
  expect(named.filter((name) => !Reflect.get(globalThis, name))).toEqual([]);
  expect(PVETopicDataManager.Instance.getTravelByIdx(1)).toMatchObject(travel);
  const prefetched = vi.fn();
  CalculateBridge.Instance.getSingleAdContent('AntiAddictionTime', prefetched);
  expect(prefetched).toHaveBeenCalledWith(limit);
  const told = ['Prefabs/Toast', PopupResPath.Dialog, PopupResPath.NetworkPopup, 'Texture/dialog/mung-sad'];
  expect(told.filter((path) => !assets.get(path)?.refCount)).toEqual([]);

  const overlay = director.scene!.getComponentInChildren(LoadingView)!;
  expect(overlay.getSpineTime()).toBeGreaterThan(0.1);
  expect([SceneManager.Instance.curScene, UserCenter.Instance.isFirstLogin]).toEqual(['LoginScene', true]);
  // The child is logged in without a page; later one can be asked for.
  const asked = (method: string) =>
    calls.some((call) => call.method === `login.GameAccountHandler/${method}`);
  await stage.until(() => asked('getUserInfo'));
  expect(asked('showLoginUI')).toBe(false);
  await stage.until(() => JSON.parse(storage.getItem('User_Guest') ?? '{}').gold === '7');
  await stage.until(isSessionComplete);
  expect(UserCenter.Instance.announcement).toEqual(['新的练习来了']);
  await stage.advance(0.1);
  eventCenter.emit(TumiCustomEvent.OpenNativeLoginPage);
  await stage.until(() => asked('showLoginUI'));

  const order = [
    'switcherGlobalEnvironment',
    'gameEngineInitialized',
    'trackEvent',
    'getDeviceInfo',
    'getAPPVariousKeys',
    'getABTagNumber',
    'checkVersionUpdate',
    'getConfigInfoWithKeyNew',
    'getConfigListWithKeysNew',
    'getUserInfo',
  ];
  const methods = calls.map(({ method }) => method.split('/')[1]!).filter((name) => order.includes(name));
  expect([...new Set(methods)]).toEqual(order);
});

let starts = 0;
test.each<Player>(['a guest', 'an account', 'an account in an app’s web view'])(
  'whatever gets lost once while the game starts, %s lacks nothing after the next level',
  async (player) => {
    const play = (lost?: string) => start(backend, player, `1350000${1000 + ++starts}`, lost);
    const { requests, files, known } = await play();
    const lacking: Record<string, object> = {};
    // All need the same files.
    for (const lost of player === 'a guest'
      ? [EVERYTHING, ...requests, ...files]
      : [EVERYTHING, ...requests]) {
      const { known: found } = await play(lost);
      const differs = Object.entries(found).filter(
        ([what, is]) => !isDeepStrictEqual(is, known[what as never]),
      );
      if (differs.length) lacking[lost] = Object.fromEntries(differs);
    }
    expect(lacking).toEqual({});
  },
);
