/*
 * Exercises the HTTP module against a faked `fetch` and a faked clock, so that retries and time
 * limits pass without waiting. A test fills `answers`, sends through the one shared `network`, and
 * then looks at the calls that `fetches` recorded. The module and the `user` object live through
 * the whole run: a token or child id set in one test is still there in the next, whereas the
 * clock, the spies and the default answer are set up anew.
 */
import { ecb } from '@noble/ciphers/aes.js';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { ToastManager } from '../../app/popups/ToastManager.ts';
import { usePlatform } from '../../data/platform.ts';
import { type SessionUser, services } from '../../data/services.ts';
import { deviceInfo } from '../host/deviceInfo.ts';
import { CrashReporter } from '../reports/CrashReporter.ts';
import { tumi } from '../tumi.ts';
import { GlobalEnvironmentManager } from './GlobalEnvironmentManager.ts';
import { HttpAPI } from './HttpAPI.ts';
import { NetworkModuleBase } from './NetworkModuleBase.ts';
import { NetworkModuleFrontEnd } from './NetworkModuleFrontEnd.ts';

type Sent = { method: string; headers: Record<string, string>; body?: string };

const network = new NetworkModuleFrontEnd();
const user = { userToken: 'token' } as SessionUser;
let answers: (object | string | Error)[];
const fetches = vi.fn(async (_url: string, { headers }: Sent) => {
  // As a browser does, which refuses some.
  new Headers(headers);
  // Answers are used up in order, but the last one stays and serves every further call, so a
  // single error stands for a network that is down for good.
  const answer = answers.length > 1 ? answers.shift()! : answers[0]!;
  if (answer instanceof Error) throw answer;
  // The status is 500 even for successes, which proves that the envelope alone decides. A string
  // goes out as it is, to imitate a body that isn't JSON.
  return new Response(typeof answer === 'string' ? answer : JSON.stringify(answer), { status: 500 });
});
const sent = (index = 0) => fetches.mock.calls[index]![1];

beforeEach(() => {
  // The fixed start makes the time inside the signatures predictable.
  vi.useFakeTimers({ now: 1_000_000 });
  vi.stubGlobal('fetch', fetches.mockClear());
  for (const kind of ['log', 'warn'] as const) vi.spyOn(console, kind).mockImplementation(() => {});
  // Set again each time because a test may replace the function; the object behind it is not
  // reset.
  services.userModel = () => user;
  answers = [{ code: 'SUCCESS', data: 5 }];
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

describe('requests over HTTP', () => {
  it('give the data or the envelope, whatever the HTTP status', async () => {
    expect(await network.sendRequest(HttpAPI.getGold, { lost: 1 })).toBe(5);
    // A GET loses its parameters, while the POST below sends '{}' even without any.
    expect(sent().body).toBeUndefined();
    expect(await network.sendRequest(HttpAPI.reportGold, undefined, false)).toEqual(answers[0]);
    expect(sent(1)).toMatchObject({ method: 'POST', body: '{}' });
  });

  it('of a guest are not sent when they need a login, and all others are', async () => {
    const toast = vi.spyOn(ToastManager.Instance, 'showToast');
    // A copy, so that the shared user keeps its token.
    services.userModel = () => ({ ...user, userToken: '' });
    await expect(network.sendRequest(HttpAPI.getGold)).rejects.toBe('登录已过期');
    expect([await network.tryRequest(HttpAPI.getGold), fetches.mock.calls]).toEqual([undefined, []]);
    expect(await network.sendRequest(HttpAPI.getTitleData)).toBe(5);
    expect(toast).not.toHaveBeenCalled();
  });

  it('are signed for this moment, with the key of the application', async () => {
    deviceInfo.deviceModel = '红米 Note';
    await network.sendRequest(HttpAPI.getGold);
    // Only characters outside printable ASCII are encoded, hence the space stays.
    expect(sent().headers['CX-UserAgent-deviceModel']).toBe('%E7%BA%A2%E7%B1%B3 Note');
    const decipher = (name: string) => {
      const bytes = Uint8Array.from(atob(sent().headers[name]!), (char) => char.charCodeAt(0));
      const key = new TextEncoder().encode(deviceInfo.productSecretKey);
      return new TextDecoder().decode(ecb(key).decrypt(bytes));
    };
    expect(decipher('CX-UserAgent-authorization')).toBe(`AES,${deviceInfo.productKey},1000000`);
    expect(decipher('CX-Application-identifying')).toBe(`${deviceInfo.productKey},1000000`);
    // Padding always adds at least one byte: 15 bytes become 16, which is 24 characters in Base64,
    // but 16 become 32, which is 44.
    expect(NetworkModuleBase.AES_ECB_ENCRYPT('x'.repeat(15))).toHaveLength(24);
    expect(NetworkModuleBase.AES_ECB_ENCRYPT('x'.repeat(16))).toHaveLength(44);
  });

  it('go out again three times, as the user of that moment but as the same request', async () => {
    answers = [new Error('offline')];
    const request = network.sendRequest(HttpAPI.spendGold, { gold: 1 }).catch((error) => error.message);
    await vi.advanceTimersByTimeAsync(999);
    expect(fetches).toHaveBeenCalledTimes(1);
    // Changed during the first pause: headers are built anew for each try, so the second one
    // already carries the new token.
    user.userToken = 'newer';
    await vi.advanceTimersByTimeAsync(5000);
    expect(await request).toBe('offline');
    // The first try and three retries, sent after 1, 2 and 3 seconds.
    expect(fetches).toHaveBeenCalledTimes(4);
    const headers = fetches.mock.calls.map(([, { headers }]) => headers);
    expect(headers.map((each) => each['CX-UserAgent-appUserAuthToken'])).toEqual([
      'token',
      'newer',
      'newer',
      'newer',
    ]);
    const ids = new Set(headers.map((each) => each['CX-Request-Id']));
    expect([...ids]).toEqual([expect.stringMatching(/./)]);
    answers = [{ code: 'SUCCESS' }];
    await network.sendRequest(HttpAPI.spendGold, { gold: 1 });
    // The fifth call belongs to a new request, which must not pass for a repetition of the old
    // one.
    expect(ids).not.toContain(sent(4).headers['CX-Request-Id']);
  });

  it('end where nobody ever answers, and the tries together wait no longer than one', async () => {
    const begin = Date.now();
    const isOver = vi.fn();
    // Never settles by itself, only when the time limit aborts it.
    const silent = (_: string, { signal }: RequestInit) =>
      new Promise<Response>((_, reject) => signal!.addEventListener('abort', () => reject(isOver())));
    // The first request fails at once and tries again after a second; that retry and the second
    // request meet the silence.
    fetches.mockRejectedValueOnce(new Error('offline'));
    for (let i = 0; i < 2; i++) fetches.mockImplementationOnce(silent as never);
    const ends = [
      network.sendRequest(HttpAPI.getGold).catch(() => Date.now() - begin),
      network.tryRequest(HttpAPI.getGold).then((answer) => [answer, Date.now() - begin]),
    ];
    await vi.advanceTimersByTimeAsync(20_000);
    // The retry began at 1,000 ms and still ends at 15,000, not 16,000, because the limit covers
    // the tries together.
    expect(await Promise.all(ends)).toEqual([15_000, [undefined, 15_000]]);
    expect([fetches.mock.calls.length, isOver.mock.calls.length]).toEqual([3, 2]);
  });

  it('never go out again for another child', async () => {
    answers = [new Error('offline'), { code: 'SUCCESS' }];
    user.ucId = 'first';
    const request = network.sendRequest(HttpAPI.spendGold, { gold: 1 }).catch((error) => error.message);
    // The child changes during the pause before the retry. The gold of the first must not be spent
    // by the second, so the old error comes out although a success was waiting.
    user.ucId = 'second';
    await vi.advanceTimersByTimeAsync(5000);
    expect([await request, fetches.mock.calls.length]).toEqual(['offline', 1]);
  });

  it('that nobody waits for are tried once, and give whatever answer comes', async () => {
    const toast = vi.spyOn(ToastManager.Instance, 'showToast').mockResolvedValue();
    const refusal = { code: 'FAILED', status: 400, message: '金币不足' };
    answers = [refusal, new Error('offline'), '<html>', {}];
    // Maps over a copy, since the fake shortens `answers` as the tries go out.
    const tries = [...answers].map(() =>
      network.tryRequest(HttpAPI.spendGold, { gold: 1 }, { 'CX-Request-Id': 'a' }),
    );
    // A refusal is handed over as it came; a network error, a body that isn't JSON and an envelope
    // without a code all give undefined.
    expect(await Promise.all(tries)).toEqual([refusal, undefined, undefined, undefined]);
    expect([fetches.mock.calls.length, sent().headers['CX-Request-Id'], toast.mock.calls]).toEqual([
      4,
      'a',
      [],
    ]);
  });

  it('that nobody waits for tell once that a login has ended, at whatever return to the game', async () => {
    const toast = vi.spyOn(ToastManager.Instance, 'showToast').mockResolvedValue();
    answers = [1, 2, 3].map(() => ({ code: 'UNAUTHORIZED', status: 1001 }));
    for (const token of ['old', 'old', 'newer']) {
      user.userToken = token;
      await network.tryRequest(HttpAPI.getGold);
    }
    // The second 'old' is silent because the module remembers the token it has told about; a newer
    // login that ends is told again.
    expect(toast.mock.calls).toEqual([['登录已过期'], ['登录已过期']]);
  });

  // For the two statuses that end a login the fixed text wins over the backend's message 'x'.
  it.each([
    [{ code: 'FAILED', status: 400, message: '金币不足' }, '金币不足'],
    [{ code: 'UNAUTHORIZED', status: 1001, message: 'x' }, '登录已过期'],
    [{ code: 'UNAUTHORIZED', status: 1005, message: 'x' }, '您的账号已在其他设备登录'],
  ])('tell the user why they failed: %o', async (envelope, text) => {
    answers = [envelope];
    const toast = vi.spyOn(ToastManager.Instance, 'showToast').mockResolvedValue();
    await expect(network.sendRequest(HttpAPI.getGold)).rejects.toBe(text);
    expect(toast).toHaveBeenCalledExactlyOnceWith(text);
    // A refusal is an answer, so nothing is sent again.
    expect(fetches).toHaveBeenCalledTimes(1);
  });

  it('ask the configuration platform by the user’s properties, with no value able to add one', async () => {
    answers = [{ code: 'SUCCESS', data: [] }, { code: 'SUCCESS', data: null }, 'no json'];
    tumi.crashReporter = new CrashReporter();
    const report = vi.spyOn(tumi.crashReporter, 'captureMessage').mockImplementation(() => {});
    const dimensions = { isLogin: '是', name: 'a&isLogin=否#+%', list: [1, 2], none: null };
    // An empty list is still an answer; only missing data gives null and a report.
    expect(await network.getMultipleAdContent('Activity', dimensions, 3)).toEqual([]);
    // The `&` and `=` within the name are escaped, so it can't smuggle in a second `isLogin`. A
    // list is joined by commas, and null leaves an empty value.
    expect(fetches.mock.calls[0]![0]).toMatch(
      /\/api\/pellora\/content\/getMultipleAdContent\?configKey=Activity&ruleAmount=3&isLogin=是&name=a%26isLogin%3D否%23%2B%25&list=1,2&none=$/,
    );
    expect(await network.getPositionsAdContent(['A', 'B'], {})).toBeNull();
    expect(report).toHaveBeenCalledExactlyOnceWith('请求配置平台成功但是返回数据为空,configKey:A,B');
    await expect(network.getSingleAdContent('A', {})).rejects.toThrow();
    tumi.crashReporter = undefined;
  });

  it('log in by phone number alone only in the test environment of a development build', async () => {
    const authInfo = { authToken: 'test login' };
    answers = [{ code: 'SUCCESS', data: { userLoginSummaryInfo: { authInfo } } }];
    const environment = GlobalEnvironmentManager.Instance;
    // Refused because the environment is still RELEASE; the next attempt fails on the build
    // instead.
    await expect(network.setFATAccessToken('13800000000')).rejects.toThrow();
    environment.setCurrentEnvironment('FAT');
    usePlatform({ debugBuild: false });
    await expect(network.setFATAccessToken('13800000000')).rejects.toThrow();
    usePlatform({ debugBuild: true });
    await network.setFATAccessToken('13800000000');
    // The manager is shared, so the environment is put back.
    environment.setCurrentEnvironment('RELEASE');
    // Of the three attempts the two refused ones never reached the network.
    expect(fetches).toHaveBeenCalledTimes(1);
    expect(user.userToken).toBe('test login');
  });
});
