import { createHash } from 'node:crypto';
import { type Workbook, workbookNamed } from '#curriculum/packaged/workbooks';
import { answerPages } from './answers.ts';
import { pagesOf } from './pages.ts';
import type { Drawing } from './paper/drawing.ts';
import { writePdf } from './pdf.ts';
import { isReadable, type PlacedExercise } from './placed.ts';
import { sheetOf } from './sheet.ts';

/** What lies on a printed page, under its code. */
export interface PrintedSheet {
  code: string;
  exercises: readonly PlacedExercise[];
}

export interface PrintedWorkbook {
  pdf: Uint8Array;
  sheets: readonly PrintedSheet[];
}

/** A workbook by the name of its file. */
export async function printWorkbook(file: string): Promise<PrintedWorkbook> {
  const book = workbookNamed(file)!;
  const { drawings, sheets } = drawSheets(book);
  return { pdf: await writePdf(`${book.row.chapterName} ${book.row.knowledgeName}`, drawings), sheets };
}

export function drawSheets(book: Workbook): { drawings: Drawing[]; sheets: PrintedSheet[] } {
  const { row } = book;
  if (book.sources.length === 0) {
    const answers = answerPages(book);
    return { drawings: answers.map((page, i) => sheetOf(row, i, page)), sheets: [] };
  }
  const pages = pagesOf(book);
  const sheets = pages.map(({ exercises }, i) => ({
    code: codeOf(`book_g${row.grade}_${row.id}_${i + 1}`, exercises),
    exercises,
  }));
  const drawings = pages.map(({ drawing, exercises }, i) =>
    sheetOf(row, i, drawing, { text: sheets[i]!.code, isForPhotos: exercises.some(isReadable) }),
  );
  return { drawings, sheets };
}

/** Ends in a print of the exercises: when lessons or layout change, the sheets that are on paper keep their codes. */
function codeOf(page: string, exercises: readonly PlacedExercise[]): string {
  const print = createHash('sha256').update(JSON.stringify(exercises)).digest();
  return `${page}_${(print.readUInt32BE() % 36 ** 4).toString(36).padStart(4, '0')}`;
}
