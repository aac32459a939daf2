import { photograph } from './samples/photograph.ts';
import { printWorkbook } from './workbook.ts';

/** Runs in a thread of its own: what `aside.ts` sends here keeps a core busy. */
const work = { print: printWorkbook, photographSample: photograph };

export const { print, photographSample } = work;
