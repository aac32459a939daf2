import { readWhole, unlessSilent } from '../core/unlessSilent.ts';

/** Milliseconds for which a silence is believed: who tries four times in a row waits only once. */
const MOMENT = 100;

/** Bytes that have come of each file, unpacked. */
export const arrivals = new Map<string, number>();
const silentSince = new Map<string, number>();

/**
 * What lies at an address, once all of it has come; null where the server has nothing. Rejects when the network fails or
 * falls silent.
 */
export async function receive(address: string, cache?: RequestCache): Promise<Blob | null> {
  if (performance.now() - (silentSince.get(address) ?? -MOMENT) < MOMENT) throw new Error('still silent');
  const read = async ({ signal }: AbortController, hear: () => void) => {
    signal.addEventListener('abort', () => silentSince.set(address, performance.now()));
    const response = await fetch(address, { signal, cache });
    if (!response.ok) return null;
    return readWhole(response, (bytes) => {
      hear();
      arrivals.set(address, (arrivals.get(address) ?? 0) + bytes);
    });
  };
  // On a slow line, files wait for one another.
  return unlessSilent(read, { longestQueue: Number.POSITIVE_INFINITY });
}

/** A file of the game itself. One that the server doesn't have may have gone with an upgrade: who follows those is told. */
export async function receivePackaged(address: string): Promise<Blob> {
  const file = await receive(address);
  // The page on which a hotel asks for a login answers everything; none of the game's files is one.
  if (file && !file.type.startsWith('text/html')) return file;
  globalThis.dispatchEvent?.(new Event('file-missing'));
  throw new Error(`the server has no ${address}`);
}
