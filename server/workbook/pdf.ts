import PDFDocument from 'pdfkit';
import { fontsFor } from './fonts.ts';
import { allOf, type Drawing, type Mark } from './paper/drawing.ts';
import { HEIGHT, WIDTH } from './paper/sizes.ts';

/** Always the same bytes for the same pages. */
export async function writePdf(title: string, pages: readonly Drawing[]): Promise<Buffer> {
  const printed = pages.map((page) => allOf('marks', page));
  const fonts = await fontsFor(printed.flat());
  const pdf = new PDFDocument({
    size: [WIDTH, HEIGHT],
    margin: 0,
    font: null as unknown as string,
    autoFirstPage: false,
    info: { Title: title, CreationDate: new Date(0) },
  });
  const pieces: Buffer[] = [];
  pdf.on('data', (piece: Buffer) => pieces.push(piece));
  const end = new Promise((resolve) => pdf.on('end', resolve));
  for (const [name, file] of Object.entries(fonts)) pdf.registerFont(name, file);
  for (const marks of printed) {
    pdf.addPage();
    for (const mark of marks) print(pdf, mark);
  }
  pdf.end();
  await end;
  return Buffer.concat(pieces);
}

function print(pdf: PDFKit.PDFDocument, mark: Mark) {
  if ('text' in mark) {
    const { text, x, y, size, font, colour, anchor } = mark;
    pdf.font(font).fontSize(size).fillColor(colour);
    const before = anchor === 'start' ? 0 : pdf.widthOfString(text) / (anchor === 'middle' ? 2 : 1);
    pdf.text(text, x - before, y, { lineBreak: false, baseline: 'alphabetic' });
    return;
  }
  const { path, x, y, scale, fill, stroke, thick = 1, dash } = mark;
  pdf.save().translate(x, y);
  if (scale !== 1) pdf.scale(scale);
  pdf.path(path).lineWidth(thick).lineJoin('round').lineCap('round');
  if (dash) pdf.dash(dash, { space: dash });
  if (fill && stroke) pdf.fillAndStroke(fill, stroke);
  else if (fill) pdf.fill(fill);
  else pdf.stroke(stroke);
  pdf.restore();
}
