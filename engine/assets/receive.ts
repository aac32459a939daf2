import { readWhole, unlessSilent } from '../core/unlessSilent.ts';

/** Milliseconds for which a silence is believed: who tries four times in a row waits only once. */
const MOMENT = 100;
/** Milliseconds after which what is fetched ahead looks whether it is in somebody's way. */
const GLANCE = 250;

/** Bytes that have come of each file, unpacked. */
export const arrivals = new Map<string, number>();
const silentSince = new Map<string, number>();
/** Files that somebody waits for. */
let awaited = 0;

export const isReceiving = (): boolean => awaited > 0;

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
  awaited++;
  // On a slow line, files wait for one another.
  return unlessSilent(read, { longestQueue: Number.POSITIVE_INFINITY }).finally(() => awaited--);
}

/**
 * The same for what nobody waits for yet, with all that the server says of it, such as what a page may do. Rejects also when
 * somebody waits for another file meanwhile.
 */
export async function receiveAhead(address: string, cache?: RequestCache): Promise<Response | null> {
  let watch: ReturnType<typeof setInterval> | undefined;
  const read = async (call: AbortController, hear: () => void) => {
    watch = setInterval(() => isReceiving() && call.abort(), GLANCE);
    // Redirects lead to other pages than the game's.
    const settings: RequestInit & { priority: string } = {
      signal: call.signal,
      cache,
      priority: 'low',
      redirect: 'manual',
    };
    const response = await fetch(address, settings);
    // A server that starts anew will have it.
    if (response.status >= 500) throw new Error(`${response.status} for ${address}`);
    return response.ok ? new Response(await readWhole(response, hear), response) : null;
  };
  return unlessSilent(read).finally(() => clearInterval(watch));
}

/** A file of the game itself. One that the server doesn't have may have gone with an upgrade: who follows those is told. */
export async function receivePackaged(address: string): Promise<Blob> {
  // The page on which a hotel asks for a login answers everything, and may stay behind in the browser.
  for (const cache of ['default', 'reload'] as const) {
    const file = await receive(address, cache);
    if (file && !file.type.startsWith('text/html')) return file;
  }
  globalThis.dispatchEvent?.(new Event('file-missing'));
  throw new Error(`the server has no ${address}`);
}
