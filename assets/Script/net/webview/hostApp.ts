/** Names that the hosting app's bridge has in the page. */
export const hostNames = {
  /** The bridge object. */
  bridge: 'TuMiWebViewBridge',
  /** Document event of Android apps; its `bridge` field may carry the bridge object. */
  readyEvent: 'TuMiWebViewBridgeReady',
  /** List of functions that iOS apps call with the bridge object. */
  readyCallbacks: 'TuMiWebViewBridgeCallbacks',
  /** An iOS app puts its bridge into the page when the page loads this address. */
  trigger: 'tumibridge://loaded',
} as const;

export interface PageCall {
  data?: { method?: string; parameters?: unknown };
}

export interface HostAppBridge {
  /** Android only: opens the channel, once. */
  init?(callback: (text: string) => void): void;
  /** Sends a record to a handler of the app. Android answers with JSON text. */
  callHandler(name: string, message: object, answer: (reply: unknown) => void): void;
  /** Lets the app call the page. */
  registerHandler(
    name: string,
    handler: (message: PageCall | string, answer: (reply: object) => void) => void,
  ): void;
}

type ReadyCallback = (bridge: HostAppBridge) => void;

const globals = globalThis as Record<string, unknown>;

export const findBridge = () => globals[hostNames.bridge] as HostAppBridge | undefined;

/** Calls back when an Android app has put its bridge into the page. */
export function onAndroidReady(callback: (bridge?: HostAppBridge) => void): void {
  document.addEventListener(hostNames.readyEvent, (event) =>
    callback((event as Event & { bridge?: HostAppBridge }).bridge),
  );
}

/** Adds to the functions that an iOS app will call. False: the list is new, so no app was asked yet. */
export function onIosReady(callback: ReadyCallback): boolean {
  const waiting = globals[hostNames.readyCallbacks] as ReadyCallback[] | undefined;
  if (waiting) waiting.push(callback);
  else globals[hostNames.readyCallbacks] = [callback];
  return !!waiting;
}

export function askIosForBridge(): void {
  const frame = document.createElement('iframe');
  frame.style.display = 'none';
  frame.src = hostNames.trigger;
  document.documentElement.appendChild(frame);
  setTimeout(() => frame.remove(), 100);
}

/** Mini-programs show pages in a web view that knows no such address. */
export const isMiniprogram = () => globals.__wxjs_environment === 'miniprogram';
