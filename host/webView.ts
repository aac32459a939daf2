import type { Params } from './answerCall.ts';
import { type HostRecords, openRecords } from './HostRecords.ts';
import { newId } from './newId.ts';
import { showExit } from './pages/farewell.ts';
import { showLogin } from './pages/login.ts';
import { webAddress } from './webAddress.ts';

/** Names that the page's bridge client and this host agree on. */
export const webViewNames = {
  /** The bridge object on the global scope. */
  bridge: 'TuMiWebViewBridge',
  /** The document event on Android; its `bridge` field carries the bridge object. */
  readyEvent: 'TuMiWebViewBridgeReady',
  /** The list of ready callbacks on iOS. */
  readyCallbacks: 'TuMiWebViewBridgeCallbacks',
  /** The address that asks an iOS host to inject its bridge. */
  trigger: 'tumibridge://loaded',
} as const;

type Answer = (reply: unknown) => void;
type PageHandler = (message: unknown, answer: Answer) => void;

export interface WebViewBridge {
  /** Android only: called once before messages flow. */
  init?(callback: (text: string) => void): void;
  /** Sends a record to the app's handler `webCallClient`. */
  callHandler(name: string, message: { data: { method: string; parameters?: Params } }, answer: Answer): void;
  /** Registers the page's handler, such as `clientCallWeb`. */
  registerHandler(name: string, handler: PageHandler): void;
}

export interface WebViewOptions {
  backend?: string;
  os?: 'android' | 'ios';
  appVersion?: string;
  /** Milliseconds until the bridge is injected; without it, at once. */
  delay?: number;
}

/** Puts the bridge of the app that shows the web build into the page. */
export function injectWebViewBridge({
  backend,
  os = 'android',
  appVersion = '4.18.0',
  delay,
}: WebViewOptions = {}) {
  const methods = webViewMethods(openRecords(backend), os, appVersion);
  const handlers = new Map<string, PageHandler>();
  const globals = globalThis as Record<string, unknown>;
  const asSent = (reply: object) => (os === 'android' ? JSON.stringify(reply) : reply);
  const bridge: WebViewBridge = {
    ...(os === 'android' && { init: (callback: (text: string) => void) => callback('ready') }),
    async callHandler(_name, { data }, answer) {
      answer(asSent(await answerPage(methods, data.method, data.parameters ?? {})));
    },
    registerHandler: (name, handler) => handlers.set(name, handler),
  };
  const inject = () => {
    globals[webViewNames.bridge] = bridge;
    document.dispatchEvent(Object.assign(new Event(webViewNames.readyEvent), { bridge }));
    const waiting = globals[webViewNames.readyCallbacks] as ((bridge: WebViewBridge) => void)[] | undefined;
    for (const ready of waiting ?? []) ready(bridge);
  };
  globals.__tumiWebViewUA = `${navigator.userAgent} TuMiVersion/${appVersion} TuMiWebViewSymbol/${appVersion} TuMiWebViewVersion/1.1.2 TuMiAppFrom/math`;
  if (delay === undefined) inject();
  else setTimeout(inject, delay);
  return {
    /** Calls a handler that the page has registered for the app's calls. */
    callPage: (method: string, parameters?: unknown) =>
      new Promise((answer) =>
        handlers.get('clientCallWeb')?.(asSent({ data: { method, parameters } }), answer),
      ),
  };
}

type Method = (parameters: Params) => unknown;

/** Runs one call of the page; an unknown one and a failure are answered too. */
export async function answerPage(methods: Record<string, Method>, method: string, parameters: Params) {
  if (!Object.hasOwn(methods, method)) {
    console.warn(`host: ${method} is unknown`);
    return { data: {}, msg: `unknown method ${method}`, status: 404 };
  }
  try {
    return { data: (await methods[method]!(parameters)) ?? {}, msg: '成功', status: 200 };
  } catch (error) {
    return { data: {}, msg: String(error), status: 500 };
  }
}

export function webViewMethods(
  host: HostRecords,
  os: 'android' | 'ios',
  appVersion: string,
): Record<string, Method> {
  const { store } = host;
  const device = () => ({
    deviceModel: os === 'android' ? 'Browser' : 'iPhone',
    platform: os,
    osVersion: os === 'android' ? '14' : '17.0',
    UUID: store.keep('deviceId', newId),
  });
  const openAddress = ({ url }: Params) => {
    const address = webAddress(url);
    if (address) open(address, '_blank', 'noopener,noreferrer');
  };
  const methods: Record<string, Method> = {
    operationNativeValue: ({ operation, key, value }) => {
      if (operation === 'Save') store.setText(`web.${key}`, `${value}`);
      return { value: store.getText(`web.${key}`) ?? '' };
    },
    nativeLogin: async () => {
      if (!store.get('account') && !store.get('guest')) {
        const outcome = await showLogin(host);
        if (outcome !== 'account') store.set('guest', true);
      }
      return { authToken: store.get('account')?.token ?? '' };
    },
    getDeviceInfo: device,
    deviceInfo: device,
    appInfo: () => ({ appVersion, platform: os }),
    openBrowser: openAddress,
    H5closeWebController: showExit,
    isWechatInstalled: () => ({ isInstalled: false }),
    isAppInstalled: () => ({ isInstalled: false }),
    openApp: () => ({}),
    hasApi: ({ method, name }) => ({ hasApi: Object.hasOwn(methods, `${method ?? name}`) }),
  };
  return methods;
}
