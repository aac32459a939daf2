/** Lowest version of the hosting app's web-view SDK that the client is made for. */
export const MiniWKSdkV = '1.1.0';
export const Version = '0.0.18';

export interface Versions {
  wkSdkVersion: string;
  miniWKSdkVersion: string;
  appVersion: string;
  version: string;
}

/** On iOS 8 the hosting app sets the user agent of the page apart from the browser's. */
export function userAgent(): string {
  const { __tumiWebViewUA } = globalThis as { __tumiWebViewUA?: string };
  return __tumiWebViewUA || globalThis.navigator?.userAgent || '';
}

export function readVersions(agent: string): Versions {
  return {
    wkSdkVersion: /TuMiWebViewVersion\/(\S+)/.exec(agent)?.[1] ?? '0.0.0',
    miniWKSdkVersion: MiniWKSdkV,
    appVersion: /TuMiWebViewSymbol\/(\S+)/i.exec(agent)?.[1] ?? '0.0.0',
    version: Version,
  };
}

/** Each part counts ten times the next, so parts above 9 overlap: hosting apps are told apart by just this number. */
export function versionToNumber(text: unknown): number {
  if (typeof text !== 'string') return 0;
  const parts = text.split('.');
  while (parts.length < 3) parts.push('0');
  return parts.reduce((sum, part) => sum * 10 + Number.parseInt(part || '0', 10), 0);
}

/** Whether the first version is at least the second. */
export function compareVersion(version = '', least = ''): boolean {
  return versionToNumber(version) >= versionToNumber(least);
}

export const isAndroid = (agent: string) => /android/i.test(agent);

/** Versions from which the maker's apps have the bridge on old Android, by their marker. */
const firstOnOldAndroid = [
  { app: 'TuMiAppFrom/read', version: '1.3.10' },
  { app: 'TuMiAppFrom/math', version: '1.1.7' },
];

/** Whether the hosting app has the bridge. */
export function hasBridge(agent: string): boolean {
  if (!agent.includes('TuMiWebViewSymbol')) return false;
  const android = Number.parseInt(/android\s([\d.]+)/i.exec(agent)?.[1] ?? '0', 10);
  if (!isAndroid(agent) || android >= 7) return true;
  const { appVersion } = readVersions(agent);
  return firstOnOldAndroid.every(
    ({ app, version }) => !agent.includes(app) || compareVersion(appVersion, version),
  );
}
