import { availableParallelism } from 'node:os';
import { MessageChannel } from 'node:worker_threads';
import Tinypool from 'tinypool';
import type { JudgedExercise } from './judge/judge.ts';
import type { PlacedExercise } from './pages.ts';
import type { PrintedWorkbook } from './workbook.ts';

/** Two at least, so that nobody waits for another's work; one core stays free for answers. */
const MOST_THREADS = Math.max(2, availableParallelism() - 1);
/** Milliseconds that a thread waits for more work: it keeps fonts and pictures open. */
const PATIENCE = 60_000;

/** Compiled, it lies beside the server. */
const program = import.meta.url.endsWith('.js') ? './work.js' : './work.source.mjs';

let threads: Tinypool | undefined;

const open = () =>
  new Tinypool({
    filename: new URL(program, import.meta.url).href,
    minThreads: 0,
    maxThreads: MOST_THREADS,
    idleTimeout: PATIENCE,
    execArgv: [],
  });

/** Work that keeps a core busy, beside the thread that answers everybody. */
export const aside = {
  print(file: string): Promise<PrintedWorkbook | undefined> {
    threads ??= open();
    return threads.run(file, { name: 'print' });
  },

  async judge(
    photo: string,
    exercisesOf: (code: string) => Promise<readonly PlacedExercise[] | undefined>,
  ): Promise<JudgedExercise[]> {
    threads ??= open();
    const { port1, port2 } = new MessageChannel();
    port1.on('message', async (code: string) => port1.postMessage(await exercisesOf(code)));
    try {
      return await threads.run({ photo, asked: port2 }, { name: 'judgePhoto', transferList: [port2] });
    } finally {
      port1.close();
    }
  },

  async end() {
    await threads?.destroy();
    threads = undefined;
  },
};
