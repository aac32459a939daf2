import { availableParallelism } from 'node:os';
import { MessageChannel } from 'node:worker_threads';
import { Crew } from './crew.ts';
import type { Judgement } from './judge/result.ts';
import type { PlacedExercise } from './pages.ts';
import type { SampleKind } from './samples/kinds.ts';
import type { PrintedWorkbook } from './workbook.ts';

// Each has threads of its own: nobody who has taken a photo waits for what others print.
const printers = new Crew(Math.max(1, Math.floor(availableParallelism() / 2)));
// However many cores there are: the largest photo takes 230 MB to open.
const judges = new Crew(3);

type Lookup = (code: string) => Promise<readonly PlacedExercise[] | undefined>;

/** Work that keeps a core busy, beside the thread that answers everybody. */
export const aside = {
  print: (file: string) => printers.run<PrintedWorkbook>('print', file),

  /** For the stand-in camera. */
  photograph: (kind: SampleKind) => printers.run<Uint8Array>('photographSample', kind),

  async judge(photo: string, exercisesOf: Lookup): Promise<Judgement> {
    const { port1, port2 } = new MessageChannel();
    port1.on('message', async (code: string) => port1.postMessage(await exercisesOf(code)));
    try {
      return await judges.run('judgePhoto', { photo, asked: port2 }, [port2]);
    } finally {
      port1.close();
    }
  },

  async end() {
    await Promise.all([printers.end(), judges.end()]);
  },
};
