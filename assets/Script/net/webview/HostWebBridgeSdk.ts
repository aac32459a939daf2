/*
 * Carries calls both ways between a page and the app whose web view shows it. Construction looks
 * for the app's bridge object and, if it is missing, waits for Android's event, the iOS callback
 * list or a health check; each of these ends in `bridgeReady`, which sends what has queued up.
 * Outgoing calls pass through `ready` to `_call`, which settles them by the answer or a time
 * limit. Incoming ones reach `answerApp`, which runs the handlers added with `on`. The client is
 * held in a static field and the handlers in a module-level map, so the whole page shares both.
 */
import {
  askIosForBridge,
  findBridge,
  type HostAppBridge,
  isMiniprogram,
  onAndroidReady,
  onIosReady,
  type PageCall,
} from './hostApp.ts';
import {
  compareVersion,
  hasBridge,
  isAndroid,
  MiniWKSdkV,
  readVersions,
  userAgent,
  Version,
  type Versions,
} from './versions.ts';

export { compareVersion, versionToNumber } from './versions.ts';

export interface Options {
  debug: boolean;
  /** Shown in log lines. */
  env: string;
  /** Told when the app doesn't answer. */
  errorHandle: (message: string) => void;
  /** Milliseconds that a call may take; 0 for ever. */
  timeout: number;
}

/**
 * Statuses made on this side: 200 for handlers that ran, 400 for a call that timed out, 404 for a
 * name without a handler, 500 for a handler that threw or an answer that isn't JSON.
 */
export interface Reply<T = unknown> {
  data: T;
  msg: string;
  status: number;
}

// biome-ignore lint/suspicious/noExplicitAny: each call's parameters are its handler's business
type PageHandler = (parameters: any) => unknown;
type Callback<T> = (reply: Reply<T>) => void;
/** `$timeout` is this call's own limit and isn't sent. */
type Parameters = { $timeout?: number; [name: string]: unknown };

const BuildTime = '1654141208087';
/**
 * Limits the wait for the bridge only. `Options.timeout` starts when the call is sent, so with a
 * timeout of 100 and a bridge that arrives after 3 s, a call fails at 3.1 s.
 */
const READY_LIMIT = 10_000;
const HEALTH_INTERVAL = 2000;
const HEALTH_CHECKS = 3;
const TO_APP = 'webCallClient';
const FROM_APP = 'clientCallWeb';

/**
 * Handlers by name, in the order they were added. A name whose handlers are all removed keeps an
 * empty list.
 */
const REGISTER_LISTENER_EVT = new Map<string, PageHandler[]>();

/** Lets a page talk with the app whose web view shows it. There is one client a page. */
export class HostWebBridgeSdk {
  static HANDLE: HostWebBridgeSdk | undefined;

  readonly version = Version;
  readonly buildTime = BuildTime;
  readonly miniWKSdkV = MiniWKSdkV;
  appVersion = '';
  wkSdkVersion = '';
  readonly defaultOptions: Options = { debug: false, env: 'pro', errorHandle: () => {}, timeout: 0 };
  /**
   * Must stay below `defaultOptions`, which it reads. The constructor replaces it with a merged
   * copy, so the defaults themselves don't change.
   */
  options = this.defaultOptions;
  readonly debugOptions = { prefix: 'bridge' };
  healthCheckTime = 0;
  isReady = false;
  /** The latest goes first. */
  readonly callQueue: (() => void)[] = [];
  notMiniprogram = false;

  private bridge: HostAppBridge | undefined;

  /** Later constructions give the first client, whatever their options. */
  constructor(options: Partial<Options> = {}) {
    // biome-ignore lint/correctness/noConstructorReturn: pages construct it wherever they need it
    if (HostWebBridgeSdk.HANDLE) return HostWebBridgeSdk.HANDLE;
    // Set before `initBridge`, which may already run the app's code: a construction from there
    // gets this same client.
    HostWebBridgeSdk.HANDLE = this;
    this.options = { ...this.defaultOptions, ...options };
    this.notMiniprogram = !isMiniprogram();
    this.getVersions();
    this.initBridge();
    setTimeout(() => this.healthCheck(), HEALTH_INTERVAL);
  }

  static getInstance(): HostWebBridgeSdk | undefined {
    return HostWebBridgeSdk.HANDLE;
  }

  static getVersion(): Versions {
    return readVersions(userAgent());
  }

  /** Whether the app around the page has the bridge at all. */
  static canUse(): boolean {
    // Goes by the user agent alone, so it can be true while the bridge object isn't in the page
    // yet.
    return hasBridge(userAgent());
  }

  canUseBridge(): boolean {
    return HostWebBridgeSdk.canUse();
  }

  /**
   * Reads the user agent afresh and stores the two versions that timeout messages and
   * `isAppInstalled` use. A version that the agent doesn't name becomes '0.0.0'.
   */
  getVersions(): Versions {
    const versions = HostWebBridgeSdk.getVersion();
    const { version, appVersion, wkSdkVersion, miniWKSdkVersion } = versions;
    this.log(
      `sdkV:${version} | appV:${appVersion} | wkSdkV:${wkSdkVersion} | miniWKSdkV:${miniWKSdkVersion}`,
    );
    this.appVersion = appVersion;
    this.wkSdkVersion = wkSdkVersion;
    return versions;
  }

  /** Resolves with what `cb` gives, which runs once the app answers. Rejects after 10 s; `cb` may still run later. */
  ready<T>(cb: (client: HostWebBridgeSdk) => T | Promise<T>): Promise<T> {
    if (this.isReady) return Promise.resolve(cb(this));
    return new Promise((resolve, reject) => {
      const limit = setTimeout(() => reject(new Error('[ready]native not response')), READY_LIMIT);
      // The entry stays queued after a rejection. `resolve` then has no effect, and only a
      // callback given to `call` still hears the reply.
      this.callQueue.push(() => {
        clearTimeout(limit);
        resolve(cb(this));
      });
    });
  }

  /** Calls the app once it is ready. `data` may be left out for the callback. */
  call<T = unknown>(
    method: string,
    data?: Parameters | Callback<T>,
    callback?: Callback<T>,
  ): Promise<Reply<T>> {
    return this.ready(() => this._call(method, data, callback));
  }

  /**
   * Expects the bridge to be there, as `ready` ensures. Without one nothing is sent, and with a
   * timeout of 0 the promise would never settle.
   */
  _call<T>(method: string, data?: Parameters | Callback<T>, callback?: Callback<T>): Promise<Reply<T>> {
    const onReply = typeof data === 'function' ? data : callback;
    const { $timeout, ...parameters }: Parameters = typeof data === 'function' ? {} : (data ?? {});
    // The page doesn't match answers by this id; each answer comes back through the function given
    // to `callHandler`.
    const eventId = `${Date.now()}_${Math.random().toString(32).slice(2, 10)}`;
    const record = { data: { method, eventId, parameters, ext: {} } };
    // `??` lets a 0 through, so `$timeout: 0` waits for ever even where the options set a limit.
    const timeout = $timeout ?? this.options.timeout;
    return new Promise((resolve, reject) => {
      const fail = () => {
        const msg = `[${TO_APP}]-${this.version}-${this.wkSdkVersion}: ${method} not response`;
        // The callback has to run before the rejection below, because `callAndAdjust` resolves
        // from it.
        onReply?.({ data: null as T, msg, status: 400 });
        this.options.errorHandle(msg);
        this.log(msg);
        reject(new Error(msg));
      };
      const limit = timeout > 0 ? setTimeout(fail, timeout) : undefined;
      this.log('web call native methods: ', method, record);
      this.bridge?.callHandler(TO_APP, record, (answer) => {
        clearTimeout(limit);
        const reply = readReply<T>(answer);
        this.log(reply.status, reply.msg);
        onReply?.(reply);
        resolve(reply);
      });
    });
  }

  /** Lets the app call the page under this name; the handler's result is the answer. Returns what removes it again. */
  on(name: string, handler: PageHandler): () => void {
    const handlers = REGISTER_LISTENER_EVT.get(name);
    if (handlers) {
      this.log(`warning: "${name}" has multiple handle function, ensure this is correct operation`);
      handlers.push(handler);
    } else {
      REGISTER_LISTENER_EVT.set(name, [handler]);
    }
    return () => this.off(name, handler);
  }

  /**
   * Removes one entry, the first, so a handler added twice stays once. An unknown name changes
   * nothing.
   */
  off(name: string, handler: PageHandler): void {
    const handlers = REGISTER_LISTENER_EVT.get(name) ?? [];
    const index = handlers.indexOf(handler);
    if (index >= 0) handlers.splice(index, 1);
  }

  appInfo(cb?: Callback<unknown>) {
    return this.call('appInfo', {}, cb);
  }

  deviceInfo(cb?: Callback<{ platform?: string; os?: string } | null>) {
    return this.callAndAdjust<{ platform?: string; os?: string } | null>(
      'deviceInfo',
      ({ data }) => {
        if (data) data.platform ||= data.os;
      },
      cb,
    );
  }

  openBrowser(data: { url: string }, cb?: Callback<unknown>) {
    return this.call('openBrowser', data, cb);
  }

  isWechatInstalled(cb?: Callback<{ isInstalled?: boolean }>) {
    return this.callAndAdjust<{ isInstalled?: boolean }>(
      'isWechatInstalled',
      (reply) => {
        // A timed-out call has null data, which becomes `{ isInstalled: false }`; an answer of
        // true stays as it is.
        reply.data ||= {};
        reply.data.isInstalled ??= false;
      },
      cb,
    );
  }

  /**
   * Changes the caller's `data` in place. On Android, SDK 1.1.1 counts 111, below the 112 of
   * 1.1.2, so `urlScheme` is removed; from 1.1.2 on, both fields are filled with empty text where
   * missing. Elsewhere only `urlScheme` is filled.
   */
  isAppInstalled(data: { packageName?: string; urlScheme?: string }, cb?: Callback<unknown>) {
    const android = isAndroid(userAgent());
    const knowsSchemes = !android || compareVersion(this.wkSdkVersion, '1.1.2');
    if (android && knowsSchemes) data.packageName ??= '';
    // Older Android apps fail when it is there.
    if (knowsSchemes) data.urlScheme ??= '';
    else delete data.urlScheme;
    return this.call('isAppInstalled', data, cb);
  }

  openApp(data: { packageName?: string; urlScheme?: string; page?: string }, cb?: Callback<unknown>) {
    data.page ??= '';
    return this.call('openApp', data, cb);
  }

  openWeChat(cb?: Callback<unknown>) {
    return this.openApp({ urlScheme: 'weixin://', packageName: 'com.tencent.mm' }, cb);
  }

  /** Whether the app knows a call. */
  hasApi(data: Parameters, cb?: Callback<unknown>) {
    return this.call('hasApi', data, cb);
  }

  /** Takes the app's bridge if it is here, else waits for it. */
  initBridge(): void {
    if (findBridge()) {
      this.log('直接准备ok');
      this.bridgeReady();
      return;
    }
    onAndroidReady((bridge) => {
      this.log('android 异步 准备ok');
      this.bridgeReady(bridge);
    });
    // The callback must be in the list before the app is asked. A list that already existed means
    // that someone has asked, so no second frame is added.
    const wasAsked = onIosReady((bridge) => this.bridgeReady(bridge));
    if (!wasAsked && this.notMiniprogram) askIosForBridge();
  }

  /**
   * May be reached by several routes; the first that brings a bridge wins and later ones return.
   * The default covers a ready event without a `bridge` field.
   */
  bridgeReady(bridge = findBridge()): void {
    this.log('bridge ready ok');
    if (this.isReady || !bridge) return;
    this.bridge = bridge;
    // The channel is opened before a handler is registered or a call is sent.
    bridge.init?.((text) => this.log(text));
    // Set before the queue is emptied, so calls made by the queued functions go straight out
    // instead of joining it.
    this.isReady = true;
    this.registerNativeListener();
    for (let next = this.callQueue.pop(); next; next = this.callQueue.pop()) next();
  }

  registerNativeListener(): void {
    // The answer is given at once, so a handler's promise would be put into `data` as it is, not
    // awaited.
    this.bridge?.registerHandler(FROM_APP, (message, answer) => answer(this.answerApp(message)));
  }

  /** Asks a silent app again three times, then reports it. */
  healthCheck(): void {
    const bridge = findBridge();
    // The app is asked at 2, 4 and 6 s, and the check at 8 s reports, ahead of the 10 s limit in
    // `ready`.
    if (this.healthCheckTime >= HEALTH_CHECKS) {
      if (bridge) this.bridgeReady(bridge);
      else if (!this.isReady)
        this.options.errorHandle(`bridge connection failed after ${HEALTH_CHECKS} tries`);
      return;
    }
    this.healthCheckTime++;
    if (bridge) {
      // Ends the chain of checks. In a mini-program neither branch runs, so the chain ends there
      // too, without a report.
      this.bridgeReady(bridge);
    } else if (!this.isReady && this.notMiniprogram) {
      askIosForBridge();
      setTimeout(() => this.healthCheck(), HEALTH_INTERVAL);
    }
  }

  log(...values: unknown[]): void {
    if (!this.options.debug) return;
    const badge = 'color: white; background: red; border-radius: 3px; padding: 0 3px';
    console.log(`[${this.options.env}] %c${this.debugOptions.prefix}`, badge, ...values);
  }

  /** Resolves with the reply as adjusted, also with the one that stands for a call without an answer. */
  private callAndAdjust<T>(
    method: string,
    adjust: (reply: Reply<T>) => void,
    cb?: Callback<T>,
  ): Promise<Reply<T>> {
    return new Promise((resolve, reject) => {
      // On a timeout this runs before the call rejects, and that rejection then has no effect. A
      // wait for the bridge that runs out still rejects, since no callback was run.
      const onReply = (reply: Reply<T>) => {
        adjust(reply);
        cb?.(reply);
        resolve(reply);
      };
      this.call<T>(method, {}, onReply).catch(reject);
    });
  }

  private answerApp(message: PageCall | string): object {
    const originalData = readMessage(message);
    const { method = '', parameters } = originalData ?? {};
    this.log('native call web methods: ', method);
    const handlers = REGISTER_LISTENER_EVT.get(method) ?? [];
    if (!handlers.length) {
      const msg = `waring: web page not has "${method}" handle function, web page should use "on" function to process it`;
      this.log(msg);
      return { originalData, data: {}, status: 404, msg };
    }
    try {
      // If one handler throws, the later ones don't run and the results so far are dropped for a
      // 500.
      const results = handlers.map((handler) => handler(parameters));
      return { originalData, data: results.length > 1 ? results : results[0], status: 200, msg: '成功' };
    } catch (error) {
      return { originalData, data: {}, status: 500, msg: String(error) };
    }
  }
}

export default HostWebBridgeSdk;

function readReply<T>(answer: unknown): Reply<T> {
  // Picks just these fields, so anything else the app adds is lost; a null answer leaves all three
  // undefined.
  const { data, msg, status } = (
    typeof answer === 'string' ? parseReply(answer) : (answer ?? {})
  ) as Reply<T>;
  return { data, msg, status };
}

function parseReply(text: string): object {
  try {
    return JSON.parse(text) ?? {};
  } catch {
    // Keeps the raw text as data. The call still resolves, so callers have to look at the status.
    return { data: text, msg: 'error-500', status: 500 };
  }
}

function readMessage(message: PageCall | string): PageCall['data'] {
  if (typeof message !== 'string') return message?.data;
  try {
    return JSON.parse(message)?.data;
  } catch {
    return undefined;
  }
}
