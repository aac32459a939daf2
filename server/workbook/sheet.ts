import encodeQR from 'qr';
import type { WorkbookRow } from '#curriculum/packaged/workbooks';
import { plan } from '#curriculum/plan/index';
import { type Drawing, disc, moved, QUIET, shape, together, words } from './paper/drawing.ts';
import { HEIGHT, MARGIN, printed, WIDTH } from './paper/sizes.ts';

interface SheetCode {
  text: string;
  /** Something on the page can be judged from a photo. */
  isForPhotos: boolean;
}

const GREEN = '#7fae63';

/** A page as it is printed, between head and foot. One to fill in has a code and marks, for the reader of photographs. */
export function sheetOf(row: WorkbookRow, page: number, content: Drawing, code?: SheetCode): Drawing {
  const toFillIn = code === undefined ? [] : [...fields(row), ...codeWithWords(code), ...corners()];
  return together(WIDTH, HEIGHT, [...head(row), ...toFillIn, content, ...foot(row, page)]);
}

const at = (drawing: Drawing, x: number, y: number) => moved(drawing, x, y);
const centred = (drawing: Drawing, x: number, y: number) => moved(drawing, x - drawing.width / 2, y);

function head({ grade, term, chapterId, chapterName, knowledgeName }: WorkbookRow): Drawing[] {
  const place = `${plan[grade]!.name}${term === 1 ? '上' : '下'}学期 第${chapterId}章 ${chapterName}`;
  return [
    at(words(knowledgeName, 25), MARGIN, 38),
    at(words(place, 10, QUIET), MARGIN + 1, 72),
    at(shape(0, 0, `M0 0H${WIDTH - 2 * MARGIN}`, { stroke: GREEN, thick: 1.4 }), MARGIN, 126),
  ];
}

const FIELDS = [
  ['姓名', 0, 92],
  ['日期', 124, 76],
  ['用时', 232, 62],
  ['得分', 326, 52],
] as const;

/** Preschoolers are neither timed nor given marks. */
const fields = ({ grade }: WorkbookRow) =>
  FIELDS.slice(0, grade === 0 ? 2 : 4).flatMap(([word, left, length]) => [
    at(words(word, 11.5), MARGIN + left, 97),
    at(shape(0, 0, `M0 0H${length - 4}`, { stroke: QUIET, thick: 0.7 }), MARGIN + left + 27, 110),
  ]);

function codeWithWords({ text, isForPhotos }: SheetCode): Drawing[] {
  const { x, y, size } = printed.code;
  return [
    at(shape(size, size, codePath(text, size), { fill: '#000000' }), x, y),
    ...(isForPhotos ? [centred(words('拍照判题', 8, QUIET), x + size / 2, 106)] : []),
  ];
}

function foot({ pageCount }: WorkbookRow, page: number): Drawing[] {
  const number = words(`${page + 1} / ${pageCount}`, 9, QUIET);
  return [
    at(words('图米口算', 9, QUIET), MARGIN, HEIGHT - 40),
    at(number, WIDTH - MARGIN - number.width, HEIGHT - 40),
  ];
}

function corners(): Drawing[] {
  const { radius, ...places } = printed.marks;
  const mark = shape(0, 0, disc(0, 0, radius), { fill: '#000000' });
  return Object.values(places).map(({ x, y }) => at(mark, x, y));
}

/** All dark modules as one shape, so that no printer leaves gaps between them. */
function codePath(text: string, size: number): string {
  // The generator's own margin of one module is cut off: the page's white is margin enough.
  const rows = encodeQR(text, 'raw', { ecc: 'high', border: 1 })
    .slice(1, -1)
    .map((row) => row.slice(1, -1));
  const step = size / rows.length;
  const runs: string[] = [];
  rows.forEach((row, j) => {
    for (let i = 0; i < row.length; i++) {
      if (!row[i]) continue;
      const from = i;
      while (row[i + 1]) i++;
      runs.push(`M${from * step} ${j * step}H${(i + 1) * step}V${(j + 1) * step + 0.02}H${from * step}Z`);
    }
  });
  return runs.join('');
}
