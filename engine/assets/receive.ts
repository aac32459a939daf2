/** Milliseconds without a sign of life after which a file counts as failed. */
const PATIENCE = 20_000;
/** Milliseconds for which that is believed: who tries four times in a row waits only once. */
const MOMENT = 100;

/** When a piece of any file came last: on a slow line, files wait for one another. */
let heardAt = Number.NEGATIVE_INFINITY;
const silentSince = new Map<string, number>();

/** The answer, or a rejection when the network has fallen silent. */
export async function unlessSilent<T>(answer: Promise<T>, onSilence?: () => void): Promise<T> {
  const begin = performance.now();
  let timer: ReturnType<typeof setTimeout> | undefined;
  const silence = new Promise<never>((_, reject) => {
    const listen = () => {
      const left = Math.max(begin, heardAt) + PATIENCE - performance.now();
      if (left > 0) {
        timer = setTimeout(listen, left);
        return;
      }
      onSilence?.();
      reject(new Error('the network is silent'));
    };
    listen();
  });
  return Promise.race([answer, silence]).finally(() => clearTimeout(timer));
}

async function read(address: string, signal: AbortSignal): Promise<Blob | null> {
  const response = await fetch(address, { signal });
  if (!response.ok) return null;
  const pieces: Uint8Array<ArrayBuffer>[] = [];
  const reader = response.body?.getReader();
  for (let piece = await reader?.read(); piece?.value; piece = await reader?.read()) {
    heardAt = performance.now();
    pieces.push(piece.value);
  }
  return new Blob(pieces, { type: response.headers.get('content-type') ?? '' });
}

/**
 * What lies at an address, once all of it has come; null where the server has nothing. Rejects when the network fails or
 * falls silent.
 */
export async function receive(address: string): Promise<Blob | null> {
  if (performance.now() - (silentSince.get(address) ?? -MOMENT) < MOMENT) throw new Error('still silent');
  const call = new AbortController();
  return unlessSilent(read(address, call.signal), () => {
    silentSince.set(address, performance.now());
    call.abort();
  });
}

/** A file of the game itself. One that the server doesn't have may have gone with an upgrade: who follows those is told. */
export async function receivePackaged(address: string): Promise<Blob> {
  const file = await receive(address);
  // The page on which a hotel asks for a login answers everything; none of the game's files is one.
  if (file && !file.type.startsWith('text/html')) return file;
  globalThis.dispatchEvent?.(new Event('file-missing'));
  throw new Error(`the server has no ${address}`);
}
