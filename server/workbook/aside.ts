import { availableParallelism } from 'node:os';
import { MessageChannel, type MessagePort } from 'node:worker_threads';
import Tinypool from 'tinypool';
import type { JudgedExercise } from './judge/judge.ts';
import type { PlacedExercise } from './pages.ts';
import type { SampleKind } from './samples/kinds.ts';
import type { PrintedWorkbook } from './workbook.ts';

/** Two at least, so that nobody waits for another's work; one core stays free for answers. */
const MOST_THREADS = Math.max(2, availableParallelism() - 1);
/** Milliseconds that a thread waits for more work: it keeps fonts and pictures open. */
const PATIENCE = 60_000;
/** After so long nobody waits any more, whatever has happened to the thread. */
const LONGEST = 20_000;

/** Compiled, it lies beside the server. */
const program = import.meta.url.endsWith('.js') ? './work.js' : './work.source.mjs';

let threads: Tinypool | undefined;

function pool(): Tinypool {
  if (threads) return threads;
  threads = new Tinypool({
    filename: new URL(program, import.meta.url).href,
    minThreads: 0,
    maxThreads: MOST_THREADS,
    idleTimeout: PATIENCE,
    execArgv: [],
  });
  // A thread that breaks must not take the server with it.
  threads.on('error', (failure) => console.error('Work aside failed:', failure));
  return threads;
}

const run = <T>(name: string, task: unknown, transferList?: MessagePort[]): Promise<T> =>
  pool().run(task, { name, transferList, signal: AbortSignal.timeout(LONGEST) });

type Lookup = (code: string) => Promise<readonly PlacedExercise[] | undefined>;

/** Work that keeps a core busy, beside the thread that answers everybody. */
export const aside = {
  print: (file: string) => run<PrintedWorkbook | undefined>('print', file),

  /** For the stand-in camera. */
  photograph: (kind: SampleKind) => run<Uint8Array>('photographSample', kind),

  async judge(photo: string, exercisesOf: Lookup): Promise<JudgedExercise[]> {
    const { port1, port2 } = new MessageChannel();
    port1.on('message', async (code: string) => port1.postMessage(await exercisesOf(code)));
    try {
      return await run('judgePhoto', { photo, asked: port2 }, [port2]);
    } finally {
      port1.close();
    }
  },

  async end() {
    await threads?.destroy();
    threads = undefined;
  },
};
