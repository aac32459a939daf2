import type { MessagePort } from 'node:worker_threads';
import { judge } from './judge/judge.ts';
import type { PlacedExercise } from './pages.ts';
import { photograph } from './samples/photograph.ts';
import { printWorkbook } from './workbook.ts';

/** Runs in a thread of its own: what `aside.ts` sends here keeps a core busy. */
const work = {
  print: printWorkbook,
  /** `asked` carries the sheet's code out and its exercises in. */
  judgePhoto: ({ photo, asked }: { photo: string; asked: MessagePort }) =>
    judge(photo, (code) => {
      const answer = new Promise<readonly PlacedExercise[] | undefined>((resolve) =>
        asked.once('message', resolve),
      );
      asked.postMessage(code);
      return answer;
    }).finally(() => asked.close()),
  photographSample: photograph,
};

export const { print, judgePhoto, photographSample } = work;
