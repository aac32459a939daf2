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

async function readWhole(response: Response, onProgress: (done: number) => void) {
  if (!response.ok || !response.body) throw new Error(`status ${response.status}`);
  const total = Number(response.headers.get('content-length'));
  const chunks: BlobPart[] = [];
  let received = 0;
  const reader = response.body.getReader();
  for (let part = await reader.read(); !part.done; part = await reader.read()) {
    chunks.push(part.value);
    received += part.value.length;
    if (total) onProgress(Math.min(received / total, 1));
  }
  return new Blob(chunks, { type: response.headers.get('content-type') ?? '' });
}

/** Fetches the files one after another and tells the progress at each whole percent. */
export async function download(
  list: Wanted[],
  { backend, files }: Pick<Host, 'backend' | 'files'>,
  signal: AbortSignal,
  progress: (data: unknown) => void,
) {
  let told = -1;
  const tell = (fraction: number) => {
    const percent = Math.floor(fraction * 100);
    if (percent > told) progress({ type: DOWNLOADING, progress: fraction });
    told = Math.max(told, percent);
  };
  const results = list.map((wanted) => ({ ...wanted, realUrl: wanted.url }));
  try {
    for (const [index, { url, filePath }] of list.entries()) {
      const response = await backend.fetch(url, { signal });
      files.write(filePath, await readWhole(response, (done) => tell((index + done) / list.length)));
    }
    return { type: FINISHED, successList: results };
  } catch {
    return signal.aborted ? { type: CANCELLED } : { type: FAILED, failedList: results };
  }
}
