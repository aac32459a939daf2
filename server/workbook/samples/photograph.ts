import { create } from 'fontkit';
import sharp from 'sharp';
import { workbookNamed } from '#curriculum/packaged/workbooks';
import { Random } from '#curriculum/random';
import { fontsFor } from '../fonts.ts';
import { allOf, type Blank, type Drawing } from '../paper/drawing.ts';
import { HEIGHT, WIDTH } from '../paper/sizes.ts';
import { drawSheets } from '../workbook.ts';
import { SAMPLE_FILE, type SampleKind } from './kinds.ts';
import { crossedOut, written } from './strokes.ts';

/** Lines as SVG, drawn by a pen. */
export const inPen = (path: string) =>
  `<path d="${path}" fill="none" stroke="#2b3a67" stroke-width="1.5" stroke-linecap="round" stroke-linejoin="round"/>`;
const PIXELS = 2.7;
const PHOTO = { width: 1500, height: 2000 };

type Corner = readonly [x: number, y: number];
/** Where the paper's corners lie on the photo, clockwise from the top left one. */
const straight: readonly Corner[] = [
  [70, 60],
  [1440, 74],
  [1432, 1962],
  [58, 1950],
];
const crooked: readonly Corner[] = [
  [150, 110],
  [1395, 50],
  [1462, 1850],
  [30, 1965],
];

/** On the paper's lower right corner. */
const thumb = `<svg xmlns="http://www.w3.org/2000/svg" width="${PHOTO.width}" height="${PHOTO.height}"><g transform="rotate(-38 1420 1900)"><rect x="1330" y="1790" width="180" height="500" rx="90" fill="#d9a58c"/><path d="M1368 1850a52 60 0 0 1 104 0v50h-104z" fill="#f0cbbb" stroke="#b57f68" stroke-width="5"/></g></svg>`;

/** What a child writes into a frame: mostly right, in one of the right ways, but for some of the "wrong" sheet. */
function answerIn({ answers }: Blank, way: number, kind: SampleKind, random: Random): string {
  const right = answers[way] ?? answers[0]!;
  if (kind === 'empty') return '';
  if (kind !== 'wrong' || random.next() > 0.25) return right;
  if (/[<=>]/.test(right)) return right === '<' ? '>' : '<';
  return `${Number(right) + random.pick([1, 10, 2])}`;
}

/** A photograph of a workbook's page, filled in by hand. */
export async function photograph(kind: SampleKind, file = SAMPLE_FILE, page = 0): Promise<Buffer> {
  const { drawings, sheets } = drawSheets(workbookNamed(file)!);
  const sheet = drawings[page]!;
  const random = new Random(`${kind} ${file} ${page}`);
  const chance = () => random.next();
  const write = (blank: Blank, way: number) => {
    const text = answerIn(blank, way, kind, random);
    const [x, middle, high] = [blank.x + 8 + 4 * chance(), blank.y + blank.height / 2, 14 + 2 * chance()];
    if (kind !== 'crossed' || random.next() > 0.2 || text.length > 2)
      return written(text, x, middle, high, chance);
    const first = written('7', x - 4, middle, high, chance) + crossedOut(x - 4, middle, 9);
    return first + written(text, x + 12, middle, high, chance);
  };
  const ink = sheets[page]!.exercises.flatMap(({ blanks }) => {
    const way = random.int(0, Math.max(1, ...blanks.map(({ answers }) => answers.length)) - 1);
    return blanks.map((blank) => write(blank, way));
  });
  return photoOf(sheet, inPen(ink.join('')), kind);
}

/** A photograph of a printed page with what was written on it, as SVG in its points. */
export async function photoOf(sheet: Drawing, ink: string, kind: SampleKind): Promise<Buffer> {
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${WIDTH * PIXELS}" height="${HEIGHT * PIXELS}" viewBox="0 0 ${WIDTH} ${HEIGHT}"><rect width="100%" height="100%" fill="#fbf9f4"/>${await svgOf(sheet)}${ink}</svg>`;
  const paper = await sharp(Buffer.from(svg)).removeAlpha().raw().toBuffer({ resolveWithObject: true });
  const photo = lay(paper.data, paper.info, kind === 'crooked' ? crooked : straight);
  if (kind === 'covered') photo.composite([{ input: Buffer.from(thumb) }]);
  return photo.jpeg({ quality: 82 }).toBuffer();
}

async function svgOf(sheet: Drawing): Promise<string> {
  const marks = allOf('marks', sheet);
  const files = await fontsFor(marks);
  const fonts = { words: create(files.words), digits: create(files.digits) };
  return marks
    .map((mark) => {
      if (!('text' in mark)) {
        const { path, x, y, scale, fill = 'none', stroke = 'none', thick = 1, dash } = mark;
        return `<path d="${path}" transform="translate(${x} ${y}) scale(${scale})" fill="${fill}" stroke="${stroke}" stroke-width="${thick}" ${dash ? `stroke-dasharray="${dash}"` : ''}/>`;
      }
      const font = fonts[mark.font];
      if (!('layout' in font)) return '';
      const run = font.layout(mark.text);
      const scale = mark.size / font.unitsPerEm;
      let x =
        mark.x -
        (mark.anchor === 'start' ? 0 : (run.advanceWidth * scale) / (mark.anchor === 'middle' ? 2 : 1));
      return run.glyphs
        .map((glyph) => {
          const at = x;
          x += glyph.advanceWidth * scale;
          return `<path d="${glyph.path.toSVG()}" transform="translate(${at} ${mark.y}) scale(${scale} ${-scale})" fill="${mark.colour}"/>`;
        })
        .join('');
    })
    .join('');
}

/** The paper on a table, seen from above or from the side. */
function lay(paper: Buffer, size: { width: number; height: number }, corners: readonly Corner[]) {
  const { width, height } = PHOTO;
  const pixels = Buffer.alloc(width * height * 3);
  const placeOn = viewBack(corners);
  for (let y = 0; y < height; y++) {
    for (let x = 0; x < width; x++) {
      const [u, v] = placeOn(x, y);
      const at = (y * width + x) * 3;
      const light = 0.94 - 0.16 * (x / width) * (y / height);
      const isPaper = u >= 0 && v >= 0 && u < 1 && v < 1;
      const from = (Math.floor(v * size.height) * size.width + Math.floor(u * size.width)) * 3;
      for (let i = 0; i < 3; i++)
        pixels[at + i] = light * (isPaper ? paper[from + i]! : [176, 132, 92][i]! - (y % 190 < 3 ? 24 : 0));
    }
  }
  return sharp(pixels, { raw: { width, height, channels: 3 } }).blur(0.6);
}

/** From a point of the photo to its place on the paper, both sides counted from 0 to 1. */
function viewBack([a, b, c, d]: readonly Corner[]) {
  const [[x0, y0], [x1, y1], [x2, y2], [x3, y3]] = [a!, b!, c!, d!];
  const [dx1, dx2, dx3] = [x1 - x2, x3 - x2, x0 - x1 + x2 - x3];
  const [dy1, dy2, dy3] = [y1 - y2, y3 - y2, y0 - y1 + y2 - y3];
  const area = dx1 * dy2 - dx2 * dy1;
  const [g, h] = [(dx3 * dy2 - dx2 * dy3) / area, (dx1 * dy3 - dx3 * dy1) / area];
  const [m, n, p, q] = [x1 - x0 + g * x1, x3 - x0 + h * x3, y1 - y0 + g * y1, y3 - y0 + h * y3];
  // The inverse of the matrix [m n x0; p q y0; g h 1].
  return (x: number, y: number) => {
    const u = (q - y0 * h) * x + (x0 * h - n) * y + (n * y0 - x0 * q);
    const v = (y0 * g - p) * x + (m - x0 * g) * y + (x0 * p - m * y0);
    const w = (p * h - q * g) * x + (n * g - m * h) * y + (m * q - n * p);
    return [u / w, v / w] as const;
  };
}
