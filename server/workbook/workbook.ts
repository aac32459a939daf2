import { createHash } from 'node:crypto';
import { workbooks } from '#curriculum/packaged/workbooks';
import { answerPages } from './answers.ts';
import { type PlacedExercise, pagesOf } from './pages.ts';
import { writePdf } from './pdf.ts';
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

/** A workbook by the name of its file; nothing when there is none. */
export async function printWorkbook(file: string): Promise<PrintedWorkbook | undefined> {
  const book = workbooks.find(({ row }) => row.pdfUrl.endsWith(`/${file}`));
  if (!book) return undefined;
  const { row } = book;
  const pages = book.sources.length > 0 ? pagesOf(book) : [];
  const sheets = pages.map(({ exercises }, page) => ({
    code: codeOf(`book_g${row.grade}_${row.id}_${page + 1}`, exercises),
    exercises,
  }));
  const drawings =
    pages.length > 0
      ? pages.map(({ drawing }, page) => sheetOf(row, page, drawing, sheets[page]!.code))
      : answerPages(book).map((answers, page) => sheetOf(row, page, answers));
  return { pdf: await writePdf(`${row.chapterName} ${row.knowledgeName}`, drawings), sheets };
}

/** Ends in a print of the exercises: when lessons or layout change, the sheets that are on paper keep their codes. */
function codeOf(page: string, exercises: readonly PlacedExercise[]): string {
  const print = createHash('sha256').update(JSON.stringify(exercises)).digest();
  return `${page}_${(print.readUInt32BE() % 36 ** 4).toString(36).padStart(4, '0')}`;
}
