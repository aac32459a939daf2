import { availableParallelism } from 'node:os';
import Tinypool from 'tinypool';
import { judgeApart } from './judge/apart.ts';
import type { Lookup } from './judge/judge.ts';
import type { SampleKind } from './samples/kinds.ts';
import { Turns } from './turns.ts';
import type { PrintedWorkbook } from './workbook.ts';

/** Milliseconds that a thread waits for more work: it keeps fonts and pictures open. */
const PATIENCE = 60_000;

/** Compiled, it lies beside the server. */
const program = import.meta.url.endsWith('.js') ? './work.js' : './work.source.mjs';

let printers: Tinypool | undefined;

async function print<T>(name: string, task: unknown): Promise<T> {
  if (!printers) {
    printers = new Tinypool({
      filename: new URL(program, import.meta.url).href,
      minThreads: 0,
      maxThreads: Math.max(1, Math.floor(availableParallelism() / 2)),
      idleTimeout: PATIENCE,
      execArgv: [],
      // Without them each thread keeps its waste until there is a hundred megabytes of it.
      resourceLimits: { maxOldGenerationSizeMb: 192, maxYoungGenerationSizeMb: 16 },
    });
    // A thread that breaks must not take the server with it.
    printers.on('error', (failure) => console.error('Work aside failed:', failure));
  }
  return printers.run(task, { name });
}

/** However many cores there are: each photo may take 400 MB. */
const judging = new Turns(3);

/** Work that keeps a core busy, beside the thread that answers everybody. */
export const aside = {
  print: (file: string) => print<PrintedWorkbook>('print', file),

  /** For the stand-in camera. */
  photograph: (kind: SampleKind) => print<Uint8Array>('photographSample', kind),

  /** Of each child one photo at a time. */
  judge: (childId: string, photo: string, exercisesOf: Lookup) =>
    judging.take(childId, () => judgeApart(photo, exercisesOf)),

  async end() {
    await printers?.destroy();
    printers = undefined;
  },
};
