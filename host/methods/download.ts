/*
 * Downloads a list of files into the host's files and reports one progress for the whole list.
 * Each file counts the same whatever its size, and the first failure ends the list; files written
 * before it stay.
 */
import { readWhole, unlessSilent } from '#engine/core/unlessSilent';
import type { Host } from '../Host.ts';

interface Wanted {
  url: string;
  filePath: string;
}

const DOWNLOADING = 1;
const FINISHED = 2;
const FAILED = 3;
/** A reply of no kind that the game knows: it ends the call in silence. */
const CANCELLED = 0;

function readFile(response: Response, onProgress: (done: number) => void) {
  if (!response.ok || !response.body) throw new Error(`status ${response.status}`);
  const total = Number(response.headers.get('content-length'));
  let received = 0;
  return readWhole(response, (bytes) => {
    received += bytes;
    // Without a length the file stays at 0 until it is complete. The limit is needed because the
    // length of a compressed response counts fewer bytes than are read.
    onProgress(total ? Math.min(received / total, 1) : 0);
  });
}

/** Fetches the files one after another and tells the progress at each whole percent. */
export async function download(
  list: Wanted[],
  { backend, files }: Pick<Host, 'backend' | 'files'>,
  signal: AbortSignal,
  progress: (data: unknown) => void,
) {
  // Below zero, so that 0 percent is reported too.
  let told = -1;
  const tell = (fraction: number) => {
    const percent = Math.floor(fraction * 100);
    if (percent > told) progress({ type: DOWNLOADING, progress: fraction });
    told = Math.max(told, percent);
  };
  const results = list.map((wanted) => ({ ...wanted, realUrl: wanted.url }));
  try {
    for (const [index, { url, filePath }] of list.entries()) {
      const file = await unlessSilent(async (call, hear) => {
        // A signal that has already aborted fires no further event.
        if (signal.aborted) call.abort();
        signal.addEventListener('abort', () => call.abort());
        const response = await backend.fetch(url, { signal: call.signal });
        return readFile(response, (done) => {
          hear();
          // Halfway through the second of four files: (1 + 0.5) / 4 = 0.375, told as 37 percent.
          tell((index + done) / list.length);
        });
      });
      files.write(filePath, file);
    }
    return { type: FINISHED, successList: results };
  } catch {
    return signal.aborted ? { type: CANCELLED } : { type: FAILED, failedList: results };
  }
}
