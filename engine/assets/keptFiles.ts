/** What the browser keeps goes by whole addresses. */
export const addressOf = (path: string): string => new URL(path, document.baseURI).href;

/** Operators may take back what devices keep. */
export const isKeeping = import.meta.env?.VITE_OFFLINE !== 'off';

/** What the browser keeps under a name; rejects where it keeps nothing. */
export async function openStore(name: string): Promise<Cache> {
  if (!isKeeping) throw new Error('nothing is kept');
  return caches.open(name);
}

/** The game's own files, which the worker between page and network gives. */
export const keptFiles = (): Promise<Cache> => openStore('game-files');

export async function hashOf(file: Blob): Promise<string> {
  const digest = await crypto.subtle.digest('SHA-256', await file.arrayBuffer());
  return Array.from(new Uint8Array(digest, 0, 8), (byte) => byte.toString(16).padStart(2, '0')).join('');
}
