/*
 * Plays the game's side of the bridge against a started host and checks what comes back, with
 * storage, network and page elements replaced by stubs. A bridge test usually stubs `fetch`
 * through `answering`, calls methods through `startGame`, and compares the decoded replies, the
 * recorded requests and the events that the host sends of its own accord. The stubs are globals:
 * they must be in place before the code that reads them runs, and they last until they are undone.
 * Some tests leave the bridge out and drive a single page or helper directly.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { covering } from './covering.ts';
import type { Host } from './Host.ts';
import { isDebugWished, openRecords } from './HostRecords.ts';
import { startHost } from './index.ts';
import { pageOver } from './methods/pageOver.ts';
import { showAccount } from './pages/account.ts';
import { showPdf } from './pages/pdf.ts';
import { plainNumber } from './pages/phoneNumber.ts';
import { answerPage } from './webView.ts';

/**
 * Scheme and package as the game writes them; `parseCall` strips both, so the lookup key is for
 * example `login.GameAccountHandler/isLogged`.
 */
const HANDLERS = 'tumi://com.veltrano.bridge.';
const TOKEN = 'CX-UserAgent-appUserAuthToken';

/**
 * `value` is escaped JSON. It is absent after a `NoAnswer`, because `JSON.stringify` drops an
 * undefined property. `recycle` is true on the last reply to a serial.
 */
type Reply = { req_sn: string; value?: string; recycle: boolean };
type Value = { code: number; message: string; data?: Record<string, unknown> };

/**
 * `getItem` has to give null for a missing key, as Web Storage does, where a Map alone would give
 * undefined.
 */
function fakeStorage() {
  const entries = new Map<string, string>();
  return {
    getItem: (key: string) => entries.get(key) ?? null,
    setItem: (key: string, value: string) => entries.set(key, value),
    removeItem: (key: string) => entries.delete(key),
  };
}

/** A game that calls the host as the real one does and collects every reply. */
function startGame() {
  const replies: Reply[] = [];
  const called: string[] = [];
  const gameBridge = {
    nativeCallbackGame: vi.fn((reply: string) => replies.push(JSON.parse(reply))),
    nativeCallGame: vi.fn((url: string) => called.push(decodeURIComponent(url))),
  };
  const host = startHost({ backend: 'http://backend.test', gameBridge });
  let count = 0;
  // Sends one call, waits for the reply that has `recycle` set, and gives the decoded values of
  // all replies to that serial, progress first. The serial is taken before the first await, so
  // overlapping calls keep apart. An empty reply shows as undefined: `[undefined]` means one reply
  // without content.
  const call = async (method: string, param = '{}') => {
    const serial = `sm_${count++}`;
    host.hostCall(`${HANDLERS}${method}?param=${encodeURIComponent(param)}&req_sn=${serial}`);
    await expect.poll(() => replies.some(({ req_sn, recycle }) => req_sn === serial && recycle)).toBe(true);
    return replies
      .filter(({ req_sn }) => req_sn === serial)
      .map(({ value }) => (value ? (JSON.parse(decodeURIComponent(value)) as Value) : undefined));
  };
  return { host, call, called, replies, gameBridge };
}

/**
 * Stubs `fetch` to use up the bodies in order and to repeat the last one for any further request.
 * An Error is thrown like a failed connection, a string is sent as it stands, and an object is
 * sent as JSON. Each request gets a new Response, since a body can be read only once.
 */
const answering = (...bodies: (object | string | Error)[]) => {
  const fetch = vi.fn(async (_url: URL | string, _init?: RequestInit) => {
    const body = bodies.length > 1 ? bodies.shift()! : bodies[0]!;
    if (body instanceof Error) throw body;
    return new Response(typeof body === 'string' ? body : JSON.stringify(body));
  });
  vi.stubGlobal('fetch', fetch);
  return fetch;
};

/** As much of an element as the host's pages need. */
class FakeElement {
  /**
   * Holds text as well as elements, which lets a test find a button by its label.
   */
  readonly children: unknown[] = [];
  onclick?: () => unknown;
  onsubmit?: (event: object) => unknown;
  private readonly onClose: (() => void)[] = [];
  append(...children: unknown[]) {
    this.children.push(...children);
  }
  /**
   * Does nothing, and neither does `remove`, so whatever was once appended stays reachable for
   * `walk`.
   */
  replaceChildren() {}
  addEventListener(type: string, listener: () => void) {
    if (type === 'close') this.onClose.push(listener);
  }
  showModal() {}
  focus() {}
  remove() {}
  /**
   * Runs the listeners at once, whereas a browser fires `close` a little later.
   */
  close() {
    for (const listener of this.onClose) listener();
  }
  /**
   * Goes depth first, the element itself before its children, and passes over text.
   */
  *walk(): Iterable<FakeElement> {
    yield this;
    for (const child of this.children) if (child instanceof FakeElement) yield* child.walk();
  }
}

/**
 * The `param` of a signed-in network call; `params` drops out of the JSON when it isn't given.
 */
const request = (url: string, requestMethod: string, params?: object) =>
  JSON.stringify({ header: { [TOKEN]: 'token' }, request: { url, requestMethod, params } });

it('the game is in the background as long as any page lies over it, also one that fails', async () => {
  const seen: boolean[] = [];
  const cover = covering((visible) => seen.push(visible));
  let close = () => {};
  const film = cover(new Promise<void>((resolve) => (close = resolve)));
  await expect(cover(Promise.reject(new Error('closed')))).rejects.toThrow('closed');
  // The count of open pages went 1, 2 and back to 1 here. The failed page must lower it, yet must
  // not bring the game back while the film still runs.
  expect(seen).toEqual([false]);
  close();
  await film;
  expect(seen).toEqual([false, true]);
});

it('a phone number is taken as contacts, browsers and parents write it', () => {
  for (const written of ['138 0013 8000', '+86 138-0013-8000', '008613800138000', '13800138000'])
    expect(plainNumber(written), written).toBe('13800138000');
  // Still being typed.
  expect(plainNumber('+86 138')).toBe('86138');
});

it.each([
  ['a computer', { viewer: true, apple: false }, true],
  // There the frame would show the first page only.
  ['an iPad', { viewer: true, apple: true }, false],
  ['a phone without a viewer', { viewer: false, apple: false }, false],
])('a workbook on %s', (_, { viewer, apple }, isShown) => {
  const shown: string[] = [];
  // Every element made here records into the one `shown` list, so a frame is found however deeply
  // it is nested.
  const createElement = (tag: string) => ({
    tag,
    append: (...children: { tag: string }[]) => shown.push(...children.map((child) => child.tag)),
    addEventListener() {},
    showModal() {},
    focus() {},
  });
  vi.stubGlobal('document', { createElement, body: createElement('body') });
  vi.stubGlobal('navigator', { pdfViewerEnabled: viewer });
  vi.stubGlobal('CSS', { supports: (name: string) => apple && name === '-webkit-touch-callout' });
  // The promise is not awaited, because nobody closes this page. What matters is appended before
  // `showPdf` first yields, so the globals can be restored right away, ahead of an expectation
  // that may throw.
  void showPdf({}, new Blob());
  vi.unstubAllGlobals();
  expect(shown.includes('iframe')).toBe(isShown);
});

it.each([
  ['localhost', true],
  ['[::1]', true],
  ['play.example.com', false],
  ['localhost.example.com', false],
])('the built game on %s offers the debug page: %s', (hostname, isOffered) => {
  // Vitest itself runs with DEV set, so it has to be turned off to get the answer of a built game.
  // The address asks for the page in all four cases, which leaves the host name to decide; the
  // last one merely begins with `localhost`.
  vi.stubEnv('DEV', false);
  vi.stubGlobal('location', { hostname, search: '?hostdebug' });
  expect(isDebugWished()).toBe(isOffered);
  vi.unstubAllEnvs();
  vi.unstubAllGlobals();
});

describe('the host', () => {
  beforeEach(() => {
    vi.stubGlobal('localStorage', fakeStorage());
    // As on a page that came over plain HTTP, such as on a phone in the same network.
    vi.stubGlobal('crypto', { getRandomValues: crypto.getRandomValues.bind(crypto) });
    // The search is empty, so the debug page isn't asked for; the other two give relative
    // addresses something to resolve against.
    vi.stubGlobal('location', { search: '', origin: 'http://game.test', href: 'http://game.test/' });
    // Unknown methods and failing handlers are reported on the console, and several tests provoke
    // them.
    vi.spyOn(console, 'warn').mockImplementation(() => {});
    vi.spyOn(console, 'error').mockImplementation(() => {});
  });
  afterEach(() => {
    vi.unstubAllGlobals();
    vi.restoreAllMocks();
  });

  it('answers every call later, with its serial, an escaped value and one last reply', async () => {
    const { host, call, replies } = startGame();
    host.hostCall(`${HANDLERS}login.GameAccountHandler/isLogged?param=&req_sn=sm_99`);
    // `answerCall` awaits even a handler that returns at once, so nothing can have been sent by
    // the time `hostCall` returns.
    expect(replies).toEqual([]);
    await expect.poll(() => replies).toHaveLength(1);
    expect(replies[0]).toMatchObject({ req_sn: 'sm_99', recycle: true });
    // This is the escaped form of `{"code":200`.
    expect(replies[0]?.value).toMatch(/^%7B%22code%22%3A200/);
    expect(await call('calculate.CalculateGameHandler/noSuchMethod')).toMatchObject([{ code: 404 }]);
    // Every object inherits a `constructor`; the lookup goes through `Object.hasOwn`, so inherited
    // names count as unknown.
    expect(await call('constructor')).toMatchObject([{ code: 404 }]);
    expect(await call('logger.GameLoggerHandler/logMessage', '{broken')).toMatchObject([{ code: 500 }]);
  });

  it('takes one picture to share, however often that is tapped', async () => {
    // Never runs the callback it is given, so the first picture is still pending when the second
    // tap comes. Both calls must be answered all the same, or `call` would time out.
    const asked = vi.fn();
    vi.stubGlobal('requestAnimationFrame', asked);
    const { call } = startGame();
    for (const scene of [0, 1])
      await call('calculate.CalculateGameHandler/screenshotToWechat', JSON.stringify({ scene }));
    expect(asked).toHaveBeenCalledTimes(1);
  });

  it('reports readiness after the reply, through the game’s registry', async () => {
    const { call, called, gameBridge } = startGame();
    await call('calculate.CalculateGameHandler/gameEngineInitialized');
    await expect.poll(() => called).toHaveLength(1);
    // The handler raises the event before it returns, and so before its reply is sent; the event
    // nevertheless has to arrive second.
    expect(gameBridge.nativeCallGame).toHaveBeenCalledAfter(gameBridge.nativeCallbackGame);
    // The host numbers its own calls, apart from the game's `sm_` serials, and starts at 0.
    expect(called[0]).toContain(
      '.CalculateGameHandler/invokeEvent?param={"eventName":"OnNativeInitialized"}&req_sn=host_0',
    );
  });

  it('forwards requests: a query for GET, JSON for POST, the envelope whatever it says', async () => {
    const { call } = startGame();
    const envelope = { code: 'WRONG', status: 400, message: '错了' };
    const fetch = answering({ code: 'SUCCESS', data: [1] }, envelope);
    // The address already has a query, so `page=2` must be joined with `&` and not with a second
    // `?`.
    const url = 'http://backend.test/api/x?abTag=A';
    const method = 'net.GameNetworkingHandler/request';
    expect(await call(method, request(url, 'GET', { page: 2 }))).toMatchObject([
      { code: 200, data: { data: [1] } },
    ]);
    // A refusal by the backend is still a successful call of the host: the reply has code 200 and
    // carries the envelope, status 400 included, as its data. The relative address is completed
    // with the backend's origin.
    expect(await call(method, request('/api/y', 'POST', { gold: 5 }))).toMatchObject([{ data: envelope }]);
    expect(fetch.mock.calls.map(([url]) => `${url}`)).toEqual([`${url}&page=2`, 'http://backend.test/api/y']);
    expect(fetch.mock.calls[1]?.[1]).toMatchObject({
      method: 'POST',
      body: '{"gold":5}',
      headers: { [TOKEN]: 'token', 'content-type': 'application/json' },
    });
  });

  it('sends an empty reply when the backend gave no envelope, and the retry takes effect once', async () => {
    const { call } = startGame();
    // The first request gets no connection and the second a page that isn't JSON. The third
    // succeeds, and its body also serves the fourth.
    const fetch = answering(new TypeError('no network'), '<html>', { code: 'SUCCESS' });
    const spend = () =>
      call('net.GameNetworkingHandler/request', request('/api/spend', 'POST', { gold: 100 }));
    // The awaits run one after another, so the results stand in the order of the bodies above.
    expect([await spend(), await spend(), await spend(), await spend()]).toMatchObject([
      [undefined],
      [undefined],
      [{ code: 200 }],
      [{ code: 200 }],
    ]);
    // The first three requests share an id because the game was still without an answer and was
    // repeating itself. Once the third was answered, an identical request is a new purchase and
    // needs an id of its own.
    const ids = fetch.mock.calls.map(([, init]) => new Headers(init?.headers).get('CX-Request-Id'));
    expect(new Set(ids.slice(0, 3)).size).toBe(1);
    expect(ids[3]).not.toBe(ids[0]);
  });

  it('gives the configuration platform’s data, null for none, and nothing when it can’t be reached', async () => {
    const { call } = startGame();
    // In order: a rule, an answer without data, an error envelope, and no connection. The second
    // becomes null, while the last two become empty replies, so the game can tell "no such rule"
    // from "not known".
    const fetch = answering(
      { code: 'SUCCESS', data: { configValue: { value: '30' } } },
      { code: 'SUCCESS' },
      { code: 'SERVER_ERROR', status: 500 },
      new TypeError('no network'),
    );
    const ask = () =>
      call(
        'configcenter.GameServerConfigHandler/getConfigInfoWithKeyNew',
        '{"dimensionDict":{"isLogin":"否","tags":["a","b"]},"configKey":"AntiAddictionTime"}',
      );
    expect(await ask()).toMatchObject([{ data: { configValue: { value: '30' } } }]);
    expect(await ask()).toMatchObject([{ data: null }]);
    expect([await ask(), await ask()]).toEqual([[undefined], [undefined]]);
    const { pathname, searchParams } = new URL(`${fetch.mock.calls[0]?.[0]}`);
    expect(pathname).toBe('/api/pellora/content/getSingleAdContent');
    // The entries of `dimensionDict` stand beside `configKey` as plain fields, and a list is sent
    // as JSON text.
    expect(Object.fromEntries(searchParams)).toEqual({
      configKey: 'AntiAddictionTime',
      isLogin: '否',
      tags: '["a","b"]',
    });
  });

  it('tells a download’s progress before its result, and keeps the file for the game', async () => {
    const { host, call } = startGame();
    answering('%PDF');
    const list = { downloadList: [{ url: 'http://files.test/a.pdf', filePath: 'pdfCache/a.pdf' }] };
    const method = 'downloader.GameResDownloadHandler/beginDownloadIdentifier';
    const done = await call(method, JSON.stringify(list));
    expect(done.at(-1)?.data).toMatchObject({ type: 2, successList: [{ url: 'http://files.test/a.pdf' }] });
    expect(await host.files.read('pdfCache/a.pdf')?.text()).toBe('%PDF');
    // One failing file fails the whole list, and the result names the entries with their address
    // as `realUrl`.
    answering(new TypeError('no network'));
    expect((await call(method, JSON.stringify(list))).at(-1)?.data).toMatchObject({
      type: 3,
      failedList: [{ realUrl: 'http://files.test/a.pdf' }],
    });
    // What the game has cancelled ends without a result.
    vi.stubGlobal('fetch', (_url: string, { signal }: { signal: AbortSignal }) => {
      // Like the real `fetch`, this stays open until the signal aborts and then rejects with its
      // reason.
      return new Promise((_, fail) => signal.addEventListener('abort', () => fail(signal.reason)));
    });
    // Not awaited yet, since the cancellation has to come while the download is running.
    const cancelled = call(method, JSON.stringify(list));
    await call('downloader.GameResDownloadHandler/cancelAllDownload');
    expect((await cancelled).at(-1)?.data).toEqual({ type: 0 });
  });

  it('has patience with a photograph as long as pieces of it leave', async () => {
    vi.useFakeTimers();
    // Two kinds of upload. The first reports a piece every 5 seconds and finishes after 50 of
    // them, at 250,001 ms; the second reports nothing and never ends by itself.
    const pictures = [50, 0].map((pieces) => {
      const upload = { onprogress: () => {} };
      return class {
        upload = upload;
        status = 200;
        responseText = '{"code":"SUCCESS","data":{"url":"/here"}}';
        onload = () => {};
        open() {}
        setRequestHeader() {}
        abort() {}
        send() {
          // Looks `onprogress` up when the timer fires, so it finds the listener that the host has
          // put there by then.
          for (let i = 1; i <= pieces; i++) setTimeout(() => upload.onprogress(), i * 5000);
          if (pieces) setTimeout(() => this.onload(), pieces * 5000 + 1);
        }
      };
    });
    const { host, replies } = startGame();
    host.files.write('photo.jpg', new Blob(['picture']));
    for (const Picture of pictures) {
      vi.stubGlobal('XMLHttpRequest', Picture);
      host.hostCall(`${HANDLERS}net.CalculateGameHandler/uploadFile?param={"path":"photo.jpg"}&req_sn=sm_1`);
      // 260 seconds outlast the first upload and also the host's patience with the silent one.
      // Both calls use the same serial, so the replies are told apart by their order.
      await vi.advanceTimersByTimeAsync(260_000);
    }
    vi.useRealTimers();
    expect(replies.map(({ value }) => value && JSON.parse(decodeURIComponent(value)).data)).toEqual([
      { url: '/here' },
      undefined,
    ]);
  });

  it('forgets the account on logout and ends its session on the backend', async () => {
    const account = { mobile: '13800000000', token: 'secret', loginType: '手机号登录', newUser: true };
    // Written under the key that the host's store uses, so the host starts out signed in.
    localStorage.setItem('host.account', JSON.stringify(account));
    const fetch = answering({ code: 'SUCCESS' });
    const { call, called } = startGame();
    expect(await call('login.GameAccountHandler/getUserInfo')).toMatchObject([
      { data: { authInfo: { authToken: 'secret' }, userExtInfo: { newUser: true } } },
    ]);
    await call('login.GameAccountHandler/logout', '');
    expect(await call('login.GameAccountHandler/getUserInfo')).toEqual([
      { code: 200, message: 'SUCCESS', data: {} },
    ]);
    // The account is already gone from the store when this request leaves, so its token must have
    // been read beforehand.
    expect(fetch.mock.calls[0]?.[1]?.headers).toMatchObject({ [TOKEN]: 'secret' });
    // The game asked for this logout itself and gets no event about it.
    expect(called).toEqual([]);
  });

  it('offers the number of a removed account to nobody', async () => {
    const body = new FakeElement();
    vi.stubGlobal('document', { createElement: () => new FakeElement(), body });
    answering({ code: 'SUCCESS' });
    const host = openRecords('http://backend.test');
    // The second sign-in replaces the first as the account in use, while both numbers are
    // remembered for the login page.
    for (const mobile of ['13800000001', '13800000002'])
      host.store.signIn({ mobile, token: 'secret', loginType: '', newUser: false });
    const call = vi.fn();
    const shown = showAccount({ ...host, game: { call } } as unknown as Host);
    // Searches everything appended to the body so far and takes the first match.
    const find = (test: (element: FakeElement) => unknown) => [...body.walk()].find(test)!;
    // The first step presses the button for removal, the second submits the form that this opens.
    // The form must exist as soon as the click handler yields, because nothing is awaited in
    // between.
    void find(({ children }) => children.includes('注销账号')).onclick!();
    void find(({ onsubmit }) => onsubmit).onsubmit!({ preventDefault() {} });
    await shown;
    // Only the removed number is forgotten, and the game is told once, with `isRemoved` set.
    expect([host.store.get('mobiles'), call.mock.calls]).toEqual([
      ['13800000001'],
      [['CalculateGameHandler', 'logout', { isRemoved: true }]],
    ]);
  });

  it('uploads the log under the login in use, without what other families did on the device', async () => {
    const { call } = startGame();
    const fetch = answering({ code: 'SUCCESS' });
    // Three stages on one device: nobody signed in, a first family, then a second. The record is
    // exchanged in storage while the host runs, so the host has to read it afresh.
    for (const mobile of ['', '13800000001', '13800000002']) {
      if (mobile) localStorage.setItem('host.account', JSON.stringify({ mobile, token: `token ${mobile}` }));
      await call('logger.GameLoggerHandler/logMessage', `{"level":3,"tag":"Test","message":"by ${mobile}."}`);
    }
    await call('logger.GameLoggerHandler/uploadToRemote');
    const { headers, body } = fetch.mock.calls[0]![1]!;
    expect(headers).toMatchObject({ [TOKEN]: 'token 13800000002' });
    const lines: string[] = JSON.parse(`${body}`).lines;
    // Cuts off whatever precedes the message. Lines from before any login go along; those of the
    // first family don't.
    expect(lines.map((line) => line.split('[Test] ')[1])).toEqual(['by .', 'by 13800000002.']);
  });
});

it('opens no other page for a second tap that was on its way, and is told the same', async () => {
  const closings: (() => void)[] = [];
  // `cover` passes the page straight through, which is all that `pageOver` needs from the host
  // here.
  const host = { cover: (page) => page } as Host;
  const open = pageOver(host, () => new Promise<void>((close) => closings.push(close)));
  // Both taps come before the page can close, so the second must get the first one's id and open
  // nothing.
  const ids = [open({}, vi.fn()), open({}, vi.fn())];
  expect([closings.length, ids[1]]).toEqual([1, ids[0]]);
  closings[0]!();
  // The closing takes effect only after some promises have settled. Until then each attempt gets
  // the old id; the first one to get another id has opened the second page and ends the polling.
  await expect.poll(() => open({}, vi.fn())).not.toEqual(ids[0]);
  expect(closings).toHaveLength(2);
});

it('answers every call of a hosted web page', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const methods = {
    add: ({ a }: Record<string, unknown>) => Number(a) + 1,
    fail: () => Promise.reject(new Error('no')),
  };
  // A hosted page gets `data`, `msg` and `status`, unlike the envelope of the bridge. As there, a
  // failure gives 500 and an inherited name such as `toString` gives 404.
  expect(await answerPage(methods, 'add', { a: 1 })).toEqual({ data: 2, msg: '成功', status: 200 });
  expect(await answerPage(methods, 'fail', {})).toMatchObject({ status: 500 });
  expect(await answerPage(methods, 'toString', {})).toMatchObject({ status: 404 });
});
