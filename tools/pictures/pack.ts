import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { MaxRectsPacker } from 'maxrects-packer/dist/maxrects-packer.mjs';
import sharp from 'sharp';
import type { PackedPicture } from '../../engine/assets/pictures.ts';
import { hash, writeWhole } from '../cache.ts';
import { draw, drawingFile } from './draw.ts';
import type { Drawing, PictureSource, Report } from './picture.ts';
import { spreadColours } from './spread-colours.ts';

const PACKING_VERSION = 5;
const PAGE = 2048;
const GAP = 2;
const WEBP = { quality: 80, alphaQuality: 75, effort: 5, smartSubsample: true, exact: true } as const;
/** For groups with coarse pictures: what they are magnified by, their faults would be too. */
const FAULTLESS_WEBP = { lossless: true, effort: 6, exact: true } as const;

export interface PackedGroup {
  key: string;
  pages: { file: string; width: number; height: number }[];
  /** `page` counts within the group. */
  pictures: Record<string, PackedPicture>;
}

/** How often the edge pixels are repeated around a picture, so that stretched and smoothed edges don't fade. */
function edgeOf({ source }: Drawing): number {
  return Math.max(1, Math.ceil(1.5 / source.scale));
}

interface PlacedDrawing {
  drawing: Drawing;
  x: number;
  y: number;
}

const round = (value: number) => Math.round(value * 100) / 100;

function place(drawing: Drawing, page: number, x: number, y: number): PackedPicture {
  const { source, width, height, trim } = drawing;
  const sides = (insets: PictureSource['slice']) =>
    insets ? [insets.left, insets.top, insets.right, insets.bottom] : 0;
  const packed: PackedPicture = [
    page,
    [x, y, width, height],
    [source.width, source.height],
    [trim.x, trim.y, trim.width, trim.height].map(round),
  ];
  if (source.slice || source.bleed) packed.push(sides(source.slice), sides(source.bleed));
  return packed;
}

/** Copies the pixels as they are: blending would spoil the colours of what is nearly transparent. */
function paint(page: Buffer, pageWidth: number, { drawing, x, y }: PlacedDrawing): void {
  const { rgba, width, height } = drawing;
  const edge = edgeOf(drawing);
  const inside = (at: number, size: number) => Math.min(Math.max(at, 0), size - 1);
  for (let row = -edge; row < height + edge; row++) {
    const from = inside(row, height) * width;
    for (let column = -edge; column < width + edge; column++) {
      const pixel = (from + inside(column, width)) * 4;
      rgba.copy(page, ((y + row) * pageWidth + x + column) * 4, pixel, pixel + 4);
    }
  }
}

function encodePage(placed: PlacedDrawing[], width: number, height: number): Promise<Buffer> {
  const page = Buffer.alloc(width * height * 4);
  for (const one of placed) paint(page, width, one);
  spreadColours(page, width, height);
  const isCoarse = placed.some(({ drawing }) => drawing.source.scale < 0.5);
  return sharp(page, { raw: { width, height, channels: 4 } })
    .webp(isCoarse ? FAULTLESS_WEBP : WEBP)
    .toBuffer();
}

/** Draws what can be drawn; the rest is reported and left out, so that the others still show. */
async function drawAll(sources: PictureSource[], cache: string, report: Report): Promise<Drawing[]> {
  const drawings = sources.map((source) =>
    draw(source, cache).catch((error) => {
      report(`${source.path}: ${error instanceof Error ? error.message : error}`);
      return null;
    }),
  );
  return (await Promise.all(drawings)).filter((drawing) => drawing !== null);
}

/** Draws and packs the pictures of one group; unchanged groups come from the cache. */
export async function packGroup(
  name: string,
  sources: PictureSource[],
  cache: string,
  report: Report,
): Promise<PackedGroup> {
  const key = hash(PACKING_VERSION, sources.map(drawingFile));
  const record = join(cache, 'groups', `${name}.json`);
  const known = existsSync(record) ? (JSON.parse(readFileSync(record, 'utf8')) as PackedGroup) : null;
  if (known?.key === key && known.pages.every(({ file }) => existsSync(join(cache, 'pages', file))))
    return known;

  const drawings = await drawAll(sources, join(cache, 'drawings'), report);
  const packer = new MaxRectsPacker<{
    width: number;
    height: number;
    x: number;
    y: number;
    drawing: Drawing;
  }>(PAGE, PAGE, GAP, { pot: false, square: false, smart: true, border: 0 });
  // Tallest first packs best, and the order must not depend on anything but the pictures.
  const order = [...drawings].sort(
    (a, b) => b.height - a.height || b.width - a.width || (a.source.path < b.source.path ? -1 : 1),
  );
  for (const drawing of order) {
    const [width, height] = [drawing.width, drawing.height].map((size) => size + 2 * edgeOf(drawing)) as [
      number,
      number,
    ];
    packer.add({ width, height, x: 0, y: 0, drawing });
  }

  const group: PackedGroup = { key, pages: [], pictures: {} };
  for (const [page, bin] of packer.bins.entries()) {
    const placed = bin.rects.map(({ drawing, x, y }) => ({
      drawing,
      x: x + edgeOf(drawing),
      y: y + edgeOf(drawing),
    }));
    const image = await encodePage(placed, bin.width, bin.height);
    const file = `${name}-${page}-${key}.webp`;
    writeWhole(join(cache, 'pages', file), image);
    group.pages.push({ file, width: bin.width, height: bin.height });
    for (const { drawing, x, y } of placed) group.pictures[drawing.source.path] = place(drawing, page, x, y);
  }
  // With something left out it isn't done: the next build says so again.
  if (drawings.length === sources.length) writeWhole(record, JSON.stringify(group));
  return group;
}
