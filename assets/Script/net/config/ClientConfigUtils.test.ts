import { beforeEach, expect, it, vi } from 'vitest';
import { JsonAsset } from '#engine';
import { ResourceManager } from '../../app/assets/ResourceManager.ts';
import { type SessionUser, services } from '../../data/services.ts';
import { LocalDataManager } from '../../data/storage/LocalDataManager.ts';
import { CalculateBridge } from '../host/CalculateBridge.ts';
import { EngineMediator } from '../host/EngineMediator.ts';
import { NetworkModuleBase } from '../transport/NetworkModuleBase.ts';
import { tumi } from '../tumi.ts';
import { BuinessFunctionEnum, BusinessFunctionSwitchManager } from './BusinessFunctionSwitchManager.ts';
import { ClientConfigUtils } from './ClientConfigUtils.ts';

const network = new NetworkModuleBase();
const one = vi.spyOn(network, 'getSingleAdContent');
const several = vi.spyOn(network, 'getMultipleAdContent');
const byKey = vi.spyOn(network, 'getPositionsAdContent');

beforeEach(() => {
  tumi.network = network;
  services.userModel = () => ({ id: '7', ucId: 'uc7' }) as SessionUser;
  services.isUserLogin = () => false;
  for (const kind of ['log', 'warn', 'debug'] as const) vi.spyOn(console, kind).mockImplementation(() => {});
  one.mockReset().mockResolvedValue(null);
});

it('describes the user anew for each request, beginning with what the backend knows', () => {
  const common = { isNewDevice: '否', abTag: '', deviceType: 'None' };
  CalculateBridge.Instance.setConfigUserTag({ vip: 1, isLogin: 'x' });
  const dimensions = ClientConfigUtils.getClientConfigUtilsParams();
  expect(Object.entries(dimensions)).toEqual(Object.entries({ vip: 1, isLogin: '否', ...common }));
  dimensions.more = true;
  services.isUserLogin = () => true;
  LocalDataManager.Instance.setSingleValue('AppStartCount', '1', 0);
  expect(Object.entries(ClientConfigUtils.getClientConfigUtilsParams())).toEqual(
    Object.entries({
      vip: 1,
      isLogin: '是',
      ucId: 'uc7',
      'x-uagw-userid': 'uc7',
      userId: '7',
      ...common,
      isNewDevice: '是',
    }),
  );
});

it('gives values, pictures and files, or calls back that there is none', async () => {
  const file = new JsonAsset('table', []);
  vi.spyOn(ResourceManager.Instance, 'loadRemote').mockResolvedValueOnce(file).mockResolvedValue(null);
  const ask = (method: 'single' | 'pictures' | 'file', configValue?: object) => {
    one.mockResolvedValueOnce(configValue ? { configValue: configValue as Record<string, unknown> } : null);
    return new Promise((resolve) => {
      const none = () => resolve('none');
      if (method === 'single') ClientConfigUtils.getCommonSingleValueByConfigKey('k', false, resolve, none);
      if (method === 'pictures') ClientConfigUtils.getCommonImageListByConfigKey('k', resolve, none);
      if (method === 'file')
        ClientConfigUtils.getSourceFileDataByConfigKey('k', (...found) => resolve(found), none);
    });
  };
  expect(await ask('single', { value: '0' })).toBe('0');
  expect(await ask('single', { value: 0 })).toBe('none');
  expect(await ask('single')).toBe('none');
  expect(await ask('pictures', { imageList: [{ url: 'a' }, { url: 'b' }] })).toEqual(['a', 'b']);
  expect(await ask('pictures', {})).toBe('none');
  const sourceFile = [{ url: 'https://files.example/table.json' }];
  expect(await ask('file', { sourceFile })).toEqual([sourceFile[0]!.url, file]);
  expect(await ask('file', { sourceFile })).toBe('none');
  expect(await ask('file', {})).toBe('none');
  one.mockRejectedValueOnce(new Error('offline'));
  expect(await ClientConfigUtils.getHotUpdateInfo()).toBeNull();
});

it('answers at once from what was fetched at the start, except what came empty', async () => {
  const bridge = CalculateBridge.Instance;
  byKey.mockResolvedValue({ AntiAddictionTime: { configValue: { value: '30' } }, KnowledgeCoin: null });
  await bridge.cacheSingleAd();
  const callback = vi.fn();
  bridge.getSingleAdContent('AntiAddictionTime', callback);
  expect(callback).toHaveBeenCalledExactlyOnceWith({ configValue: { value: '30' } });
  expect(one).not.toHaveBeenCalled();
  bridge.getSingleAdContent('KnowledgeCoin', callback);
  expect(one).toHaveBeenCalledOnce();
});

it('switches functions by the enabled rules, which hold until others are known', async () => {
  const calls = vi.spyOn(EngineMediator.getInstance(), 'gameInvokeNativeApi').mockImplementation(() => {});
  const told = () => calls.mock.calls.map(([, argument]) => argument);
  const manager = BusinessFunctionSwitchManager.Instance;
  const isOn = () => Object.values(BuinessFunctionEnum).map((name) => manager.isBusinessFunctionEnable(name));
  several.mockResolvedValue([
    { configValue: { isEnable: true, businessFunctionNames: ['Flame'] } },
    { configValue: { isEnable: false, businessFunctionNames: ['IgnoreSysProxy'] } },
    { configValue: { isEnable: true, businessFunctionNames: 'IgnoreSysProxy' } },
  ]);
  manager.init();
  expect(isOn()).toEqual([true, true]);
  await expect.poll(told).toEqual(['{"newLoginEnable":true}', '{"isIgnoreSysProxyEnable":false}']);
  expect(isOn()).toEqual([false, true]);
  several.mockRejectedValueOnce(new Error('offline'));
  manager.init();
  await expect(manager.read()).rejects.toThrow();
  expect(isOn()).toEqual([false, true]);
  several.mockResolvedValue([]);
  await manager.read();
  expect(isOn()).toEqual([false, false]);
});
