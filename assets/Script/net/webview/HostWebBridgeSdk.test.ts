import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { injectWebViewBridge, webViewNames } from '../../../../host/webView.ts';
import { usePlatform } from '../../data/platform.ts';
import { HostWebBridge } from './HostWebBridge.ts';
import { HostWebBridgeSdk } from './HostWebBridgeSdk.ts';
import { type HostAppBridge, hostNames } from './hostApp.ts';
import { compareVersion, hasBridge, readVersions, versionToNumber } from './versions.ts';

const globals = globalThis as Record<string, unknown>;
const frames: { src?: string }[] = [];

beforeEach(() => {
  vi.useFakeTimers();
  for (const kind of ['log', 'warn'] as const) vi.spyOn(console, kind).mockImplementation(() => {});
  const entries = new Map<string, string>();
  vi.stubGlobal('localStorage', {
    getItem: (key: string) => entries.get(key) ?? null,
    setItem: (key: string, value: string) => entries.set(key, value),
    removeItem: (key: string) => entries.delete(key),
  });
  vi.stubGlobal('location', { search: '', origin: 'http://game.test', href: 'http://game.test/' });
  // A real `EventTarget` supplies the `addEventListener` with which the client waits for Android's
  // ready event.
  const page = Object.assign(new EventTarget(), {
    createElement: () => ({ style: {}, remove: () => {} }),
    documentElement: { appendChild: (frame: object) => frames.push(frame) },
  });
  vi.stubGlobal('document', page);
  vi.stubGlobal('navigator', { userAgent: 'Mozilla' });
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
  // Otherwise the next construction would return this case's client, with its options and its
  // bridge.
  HostWebBridgeSdk.HANDLE = undefined;
  HostWebBridge.Instance.isReady = false;
  // A callback list left behind would also make the next client believe that the app was already
  // asked, and it would add one frame fewer.
  for (const name of Object.values(webViewNames)) delete globals[name];
  delete globals.__tumiWebViewUA;
  frames.length = 0;
});

/** An app whose answers the test gives. */
function silentApp() {
  const calls: { method: string; parameters: object; answer: (reply: unknown) => void }[] = [];
  let page: Parameters<HostAppBridge['registerHandler']>[1] | undefined;
  const bridge: HostAppBridge = {
    callHandler: (_name, message, answer) =>
      calls.push({ ...(message as { data: (typeof calls)[0] }).data, answer }),
    registerHandler: (_name, handler) => {
      page = handler;
    },
  };
  const callPage = (message: object | string) => {
    const answer = vi.fn();
    // `page` is set by `registerHandler`, so the client must have had `bridgeReady` first. The
    // answer comes synchronously, which is why it can be read right after.
    page!(message, answer);
    return answer.mock.calls[0]![0];
  };
  return { bridge, calls, callPage };
}

describe('the bridge of the web build', () => {
  it.each(['android', 'ios'] as const)('reaches the app on %s, as soon as that is there', async (os) => {
    expect(hostNames).toEqual(webViewNames);
    usePlatform({ kind: 'web', insideHostApp: true });
    injectWebViewBridge({ os, delay: 500 });
    const loading = HostWebBridge.DynamicImport();
    const bridge = HostWebBridge.Instance;
    // The loading has only begun, so the call gives undefined at once instead of waiting in a
    // queue.
    expect(await bridge.getDeviceInfo()).toBeUndefined();
    await vi.dynamicImportSettled();
    // Passes the injected delay of 500 but not the first health check at 2000, so the client has
    // to hear of the bridge by itself.
    await vi.advanceTimersByTimeAsync(600);
    expect(await loading).toBe(HostWebBridgeSdk.HANDLE);
    expect((await bridge.getDeviceInfo())?.data).toMatchObject({ platform: os });
    await bridge.operationNativeValue('Save', 'GuideStep', '[1]');
    expect(await bridge.operationNativeValue('Get', 'GuideStep', '')).toEqual({
      data: { value: '[1]' },
      msg: '成功',
      status: 200,
    });
  });

  it('sends waiting calls the latest first, also those whose wait has ended', async () => {
    const { bridge, calls } = silentApp();
    const client = new HostWebBridgeSdk();
    expect(new HostWebBridgeSdk({ debug: true })).toBe(client);
    const replies = vi.fn();
    // `$timeout: 0` lifts the limit on the answer only; the 10 s wait for the bridge still ends in
    // a rejection.
    const waits = ['one', 'two'].map((method) =>
      client.call(method, { key: 1, $timeout: 0 }, replies).catch((error) => error.message),
    );
    await vi.advanceTimersByTimeAsync(10_000);
    expect(await Promise.all(waits)).toEqual(Array(2).fill('[ready]native not response'));
    // One frame comes from the construction and three from the checks at 2, 4 and 6 s; the check
    // at 8 s only reports.
    expect(frames.map(({ src }) => src)).toEqual(Array(4).fill(webViewNames.trigger));
    // Both promises are rejected by now, yet their entries are still queued, so the calls go out
    // and the callbacks get the replies.
    client.bridgeReady(bridge);
    expect(calls.map(({ method, parameters }) => [method, parameters])).toEqual([
      ['two', { key: 1 }],
      ['one', { key: 1 }],
    ]);
    calls[0]!.answer('no json');
    calls[1]!.answer('{"data":1,"msg":"ok","status":200,"more":2}');
    expect(replies.mock.calls).toEqual([
      [{ data: 'no json', msg: 'error-500', status: 500 }],
      [{ data: 1, msg: 'ok', status: 200 }],
    ]);
  });

  it('gives up on a call after its time', async () => {
    const { bridge, calls } = silentApp();
    const errorHandle = vi.fn();
    const client = new HostWebBridgeSdk({ timeout: 100, errorHandle });
    client.bridgeReady(bridge);
    const late = client.call('late').catch((error) => error.message);
    const patient = client.call('patient', { $timeout: 0 });
    const installed = client.isWechatInstalled();
    await vi.advanceTimersByTimeAsync(100);
    expect(await late).toBe('[webCallClient]-0.0.18-0.0.0: late not response');
    expect(errorHandle).toHaveBeenCalledWith(await late);
    // The timeout first hands the callback a reply with null data, which is filled in and resolves
    // the promise before the rejection arrives.
    expect(await installed).toMatchObject({ data: { isInstalled: false }, status: 400 });
    calls[1]!.answer({ data: 'at last' });
    expect(await patient).toMatchObject({ data: 'at last' });
  });

  it('answers the app by the handlers of the page', () => {
    const { bridge, callPage } = silentApp();
    const client = new HostWebBridgeSdk();
    client.bridgeReady(bridge);
    const removeSum = client.on('sum', ({ a, b }: { a: number; b: number }) => a + b);
    const data = { method: 'sum', parameters: { a: 1, b: 2 } };
    expect(callPage(JSON.stringify({ data }))).toEqual({
      originalData: data,
      data: 3,
      status: 200,
      msg: '成功',
    });
    const removeList = client.on('sum', () => [0]);
    // Two handlers give a list of both results; once one is removed, `[0]` is the remaining
    // handler's own result, not a list around it.
    expect(callPage({ data })).toMatchObject({ data: [3, [0]] });
    removeSum();
    expect(callPage({ data })).toMatchObject({ data: [0] });
    removeList();
    expect(callPage({ data })).toMatchObject({ data: {}, status: 404 });
    expect(callPage('no json')).toMatchObject({ status: 404 });
  });

  it('does without the app where there is none', async () => {
    usePlatform({ kind: 'web', insideHostApp: false });
    expect(await HostWebBridge.DynamicImport()).toBeUndefined();
    // Outside the host app the import is never reached, so no client is constructed.
    expect(HostWebBridgeSdk.HANDLE).toBeUndefined();
  });
});

it('tells apps apart by their versions', () => {
  // '1.3.10' gives (1 * 10 + 3) * 10 + 10 = 140, the same as '1.4', which is padded to '1.4.0'.
  const numbers = ['1.3.10', '1.4', '1.4.0', '2', '1.2.3.4', '', 2, 'a.1'].map(versionToNumber);
  expect(numbers).toEqual([140, 140, 140, 200, 1234, 0, 0, Number.NaN]);
  expect(compareVersion(undefined, '0.0.0')).toBe(true);
  expect(compareVersion(undefined, '0.0.1')).toBe(false);
  expect(readVersions('Mozilla')).toMatchObject({ appVersion: '0.0.0', wkSdkVersion: '0.0.0' });
  const agent = (system: string, version: string) =>
    `Mozilla (${system}) TuMiWebViewSymbol/${version} TuMiAppFrom/read`;
  expect(hasBridge('Mozilla (Linux; Android 9)')).toBe(false);
  // 1.3.9 counts 139, below the 140 that this app's marker requires on Android before 7.
  expect(hasBridge(agent('Linux; Android 6.0', '1.3.9'))).toBe(false);
  expect(hasBridge(agent('Linux; Android 7.0', '1.3.9'))).toBe(true);
  expect(hasBridge(agent('Linux; Android 5.1', '1.3.10'))).toBe(true);
  expect(hasBridge(agent('iPhone', '1.0.0'))).toBe(true);
});
