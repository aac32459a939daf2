/*
 * Lays out the answers of a grade's workbooks on as few pages as the running order allows. For
 * each book put() places a heading and then the lines that linesOf breaks for each page of
 * exercises; pages and y are shared by all books, so a book goes on where the last one ended.
 */
import { type Workbook, workbooks } from '#curriculum/packaged/workbooks';
import { pagesOf } from './pages.ts';
import { type Drawing, moved, QUIET, together, words } from './paper/drawing.ts';
import { HEIGHT, MARGIN, WIDTH } from './paper/sizes.ts';
import type { PlacedExercise } from './placed.ts';

const SIZE = 8.5;
const STEP = 15;
const TOP = 142;
const BOTTOM = HEIGHT - 56;

/** The answers of all workbooks of a grade, in the order in which they lie in the browser. */
export function answerPages({ row }: Workbook): Drawing[] {
  const books = workbooks.filter((book) => book.row.grade === row.grade && book.sources.length > 0);
  const pages: Drawing[][] = [[]];
  let y = TOP;
  // Step is how far y moves on, keep how much must still fit on the page. A heading moves 18 but
  // asks for 48, so it isn't left at the bottom without two lines below it.
  const put = (drawing: Drawing, step: number, keep = step) => {
    if (y + keep > BOTTOM) {
      pages.push([]);
      y = TOP;
    }
    pages.at(-1)!.push(moved(drawing, MARGIN, y));
    y += step;
  };
  for (const book of books) {
    const { term, chapterId, knowledgeName } = book.row;
    put(words(`${term === 1 ? '上' : '下'}学期 第${chapterId}章 ${knowledgeName}`, 11.5), 18, 18 + 2 * STEP);
    pagesOf(book).forEach(({ exercises }, page) => {
      for (const line of linesOf(`第${page + 1}页`, exercises)) put(line, STEP);
    });
    y += 6;
  }
  return pages.map((drawings) => together(WIDTH, HEIGHT, drawings));
}

function linesOf(label: string, exercises: readonly PlacedExercise[]): Drawing[] {
  const lines: Drawing[][] = [[words(label, SIZE, QUIET)]];
  // Leaves room for the label; lines that continue start at the same place, under the first
  // answer.
  let x = 40;
  exercises.forEach((exercise, i) => {
    const number = words(`${i + 1}`, SIZE * 0.75, QUIET);
    const answer = words(answerOf(exercise), SIZE * 1.15);
    const width = number.width + 3 + answer.width;
    // The number, a gap of 3 and the answer are measured together, so a break can't part them.
    if (x + width > WIDTH - 2 * MARGIN) {
      lines.push([]);
      x = 40;
    }
    lines.at(-1)!.push(moved(number, x, 2), moved(answer, x + number.width + 3, -1));
    x += width + 11;
  });
  return lines.map((line) => together(0, 0, line));
}

/**
 * Of several right answers for a blank the first is printed; an exercise without blanks shows its
 * solved text.
 */
const answerOf = ({ blanks, solved }: PlacedExercise) =>
  blanks.length > 0 ? blanks.map(({ answers }) => answers[0]).join('，') : solved;
