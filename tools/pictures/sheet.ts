/**
 * Shows packed pictures with their names and sizes on one sheet:
 * `tsx tools/pictures/sheet.ts [part of the paths] [file.png] [background]`.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import sharp from 'sharp';
import type { PictureIndex } from './build.ts';

const CACHE = join(import.meta.dirname, '../../.cache/pictures');
const WIDTH = 1500;
const GAP = 12;
const CAPTION = 30;
const LETTER = 6.6;

const [wanted = '', file = 'pictures.png', background = '#BFE6F5'] = process.argv.slice(2);
const index: PictureIndex = JSON.parse(readFileSync(join(CACHE, 'index.json'), 'utf8'));
const layers: { input: Buffer; left: number; top: number }[] = [];
const captions: string[] = [];
let [x, y, rowHeight] = [GAP, GAP, 0];

for (const [path, [page, pixels, size, trim]] of Object.entries(index.pictures).sort()) {
  if (!path.includes(wanted)) continue;
  const [left, top, pixelWidth, pixelHeight] = pixels as [number, number, number, number];
  const [width, height] = trim
    .slice(2)
    .map((side) => Math.min(WIDTH - 2 * GAP, Math.max(1, Math.round(side)))) as [number, number];
  const name = path.slice(path.lastIndexOf('/') + 1);
  const cell = Math.max(width, name.length * LETTER) + GAP;
  if (x + cell > WIDTH) [x, y, rowHeight] = [GAP, y + rowHeight + CAPTION + GAP, 0];
  const input = await sharp(join(CACHE, 'pages', index.pages[page]!.file))
    .extract({ left, top, width: pixelWidth, height: pixelHeight })
    .resize(width, height, { fit: 'fill' })
    .png()
    .toBuffer();
  layers.push({ input, left: Math.round(x), top: y });
  const caption = `font-size="11" font-family="sans-serif" fill="#234"`;
  captions.push(`<text x="${x}" y="${y + height + 12}" ${caption}>${name}</text>`);
  captions.push(`<text x="${x}" y="${y + height + 24}" ${caption} opacity=".6">${size.join(' × ')}</text>`);
  x += cell;
  rowHeight = Math.max(rowHeight, height);
}

const height = y + rowHeight + CAPTION + GAP;
const text = `<svg xmlns="http://www.w3.org/2000/svg" width="${WIDTH}" height="${height}">${captions.join('')}</svg>`;
await sharp({ create: { width: WIDTH, height, channels: 4, background } })
  .composite([...layers, { input: Buffer.from(text), left: 0, top: 0 }])
  .png()
  .toFile(file);
console.log(`${layers.length} pictures on ${file}`);
