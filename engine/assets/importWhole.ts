import { unlessSilent } from '../core/unlessSilent.ts';
import { receivePackaged } from './receive.ts';

/** Those of the program, which all lie in one folder. */
const files = new Map<string, Promise<unknown>>();
/** The page has brought these. */
for (const { src } of globalThis.document?.scripts ?? [])
  files.set(`./${src.split('/').pop()}`, Promise.resolve());

function bring(name: string, importer: string): Promise<unknown> {
  const known = files.get(name);
  if (known) return known;
  const address = new URL(name, importer).href;
  const file = receivePackaged(address).then(() => (name.endsWith('.css') ? addStyle(address) : undefined));
  files.set(name, file);
  file.catch(() => files.delete(name));
  return file;
}

function addStyle(address: string): Promise<unknown> {
  const link = document.createElement('link');
  return new Promise((resolve, reject) => {
    Object.assign(link, { rel: 'stylesheet', href: address, onload: resolve, onerror: reject });
    document.head.append(link);
  });
}

/**
 * What the build puts around each `import()`, with the names of all files that it needs. They come first, since most
 * browsers never ask again for a file whose import has failed.
 */
export async function importWhole<T>(
  load: () => Promise<T>,
  needed: readonly string[] = [],
  importer = '',
): Promise<T> {
  await Promise.all(needed.map((name) => bring(name, importer)));
  return unlessSilent(async () => load());
}
