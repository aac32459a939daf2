export const GlobalEnvironment = { DEV: 'DEV', FAT: 'FAT', UAT: 'UAT', RELEASE: 'RELEASE' } as const;
export type GlobalEnvironment = keyof typeof GlobalEnvironment;

/** Where the page came from, unless the build names another gateway. */
const here = globalThis.location?.origin ?? '';

/** Origins of the gateways, without a slash at the end; settings of the build. */
export const gateways: ReadonlyMap<string, string> = new Map([
  [GlobalEnvironment.DEV, import.meta.env?.VITE_GATEWAY_DEV ?? here],
  [GlobalEnvironment.FAT, import.meta.env?.VITE_GATEWAY_FAT ?? here],
  [GlobalEnvironment.UAT, import.meta.env?.VITE_GATEWAY_UAT ?? here],
  [GlobalEnvironment.RELEASE, import.meta.env?.VITE_GATEWAY_RELEASE ?? here],
]);

/** The host's network and its logger number the environments differently. */
export const environmentCodes: ReadonlyMap<string, { network: number; logger: number }> = new Map([
  [GlobalEnvironment.RELEASE, { network: 0, logger: 3 }],
  [GlobalEnvironment.FAT, { network: 1, logger: 1 }],
  [GlobalEnvironment.DEV, { network: 2, logger: 0 }],
  [GlobalEnvironment.UAT, { network: 3, logger: 2 }],
]);
