/** The single games that the web build can be exported as; `PVE` is the whole game. */
export const H5Modle = { PVP: 1, PVE: 2, BIRD: 3 } as const;
export type H5Modle = (typeof H5Modle)[keyof typeof H5Modle];

/** What the game runs on. Decided once, before anything else loads. */
export interface Platform {
  /** Inside the host application; else in a browser, or as the authoring tool's preview. */
  readonly kind: 'native' | 'web' | 'preview';
  readonly os: 'android' | 'ios' | 'other';
  /** The web build is shown inside the host app's web view. */
  readonly insideHostApp: boolean;
  /** The page plays that app itself, since none is there. */
  readonly playsHostApp: boolean;
  readonly exportMode: H5Modle;
  readonly debugBuild: boolean;
}

const exportModes: Record<string, H5Modle> = { king: H5Modle.PVP, level: H5Modle.PVE, bird: H5Modle.BIRD };

/**
 * Reads the address: `?platform=web|webview|preview` (else the native app), `?os=ios|android|other` (else what the device has,
 * and Android on computers; other systems have no native app),
 * `?export=king|level|bird`, which means the web build. `webview` brings a stand-in for the app that shows it.
 */
export function platformOf(search: string, userAgent = '', touchPoints = 0): Platform {
  const query = new URLSearchParams(search);
  const os = query.get('os') ?? (isApple(userAgent, touchPoints) ? 'ios' : 'android');
  // There is no host application for other systems.
  const usual = os === 'other' ? 'preview' : 'native';
  const wish = query.get('platform') ?? (query.has('export') ? 'web' : usual);
  const hasHostApp = userAgent.includes('TuMiVersion');
  return Object.freeze({
    kind: wish === 'web' || wish === 'webview' ? 'web' : wish === 'preview' ? 'preview' : 'native',
    os: os === 'ios' || os === 'other' ? os : 'android',
    insideHostApp: wish === 'webview' || hasHostApp,
    playsHostApp: wish === 'webview' && !hasHostApp,
    exportMode: exportModes[query.get('export') ?? ''] ?? H5Modle.BIRD,
    debugBuild: import.meta.env?.DEV ?? false,
  });
}

/** iPads say that they are Macs, which have no touch screen. */
const isApple = (userAgent: string, touchPoints: number) =>
  /iPhone|iPad|iPod/.test(userAgent) || (userAgent.includes('Macintosh') && touchPoints > 1);

export let platform = platformOf(
  globalThis.location?.search ?? '',
  globalThis.navigator?.userAgent,
  globalThis.navigator?.maxTouchPoints,
);
export let isPREVIEW = false;
export let isH5 = false;
export let isInTuMiApp = false;
export let ExportH5Modle: H5Modle = H5Modle.BIRD;
usePlatform({});

/** The web build that is nothing but the king battle has no home. */
export const isKingBattleAlone = () => isH5 && ExportH5Modle === H5Modle.PVP;

/** For tests, which play more than one platform; in the game the record never changes. */
export function usePlatform(changes: Partial<Platform>): void {
  platform = Object.freeze({ ...platform, ...changes });
  isPREVIEW = platform.kind === 'preview';
  isH5 = platform.kind === 'web';
  isInTuMiApp = platform.insideHostApp;
  ExportH5Modle = platform.exportMode;
}
