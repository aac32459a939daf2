/** Seconds without a sign of life after which an answer is no longer waited for. */
export const PATIENCE = 15;
/** Seconds for which an answer may stand behind others: on a slow line, what they bring is a sign of life too. */
const LONGEST_QUEUE = 60;

interface Limits {
  patience?: number;
  longestQueue?: number;
}

/** Pieces of anything that have come over the network. */
let pieces = 0;

/**
 * What is asked for over the network, or a rejection once that has fallen silent: however slow, whatever still arrives
 * has not failed. `ask` calls `hear` for each piece of a large body, and its request ends with `call`.
 */
export async function unlessSilent<T>(
  ask: (call: AbortController, hear: () => void) => Promise<T>,
  { patience = PATIENCE, longestQueue = LONGEST_QUEUE }: Limits = {},
): Promise<T> {
  const call = new AbortController();
  let queued = 0;
  const hear = () => {
    pieces++;
    queued = 0;
  };
  let timer: ReturnType<typeof setTimeout>;
  const silence = new Promise<never>((_, reject) => {
    let heard = pieces;
    let silent = 0;
    // Counted, since a device that sleeps has no time.
    const listen = () => {
      silent = pieces === heard ? silent + 1 : 0;
      heard = pieces;
      if (silent < patience && ++queued < longestQueue) {
        timer = setTimeout(listen, 1000);
        return;
      }
      call.abort();
      reject(new Error('the network is silent'));
    };
    timer = setTimeout(listen, 1000);
  });
  return Promise.race([ask(call, hear), silence]).finally(() => clearTimeout(timer));
}

/** The whole body, whose pieces are told as they come. */
export async function readWhole(response: Response, onPiece: (bytes: number) => void): Promise<Blob> {
  const pieces: BlobPart[] = [];
  const reader = response.body?.getReader();
  for (let piece = await reader?.read(); piece?.value; piece = await reader?.read()) {
    pieces.push(piece.value);
    onPiece(piece.value.length);
  }
  return new Blob(pieces, { type: response.headers.get('content-type') ?? '' });
}
