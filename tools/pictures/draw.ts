import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { deflateSync, inflateSync } from 'node:zlib';
import { renderAsync } from '@resvg/resvg-js';
import { hash, writeWhole } from '../cache.ts';
import type { Drawing, PictureSource } from './picture.ts';

/** Raise it when the way of drawing changes, so that nothing old is taken from the cache. */
const DRAWING_VERSION = 3;

interface Pixels {
  left: number;
  top: number;
  width: number;
  height: number;
  rgba: Buffer;
}

/** Names the cached pixels of a picture; changes with everything that they depend on. */
export function drawingFile(source: PictureSource): string {
  const { path, key, width, height, slice, bleed, scale } = source;
  return `${hash(DRAWING_VERSION, path, key, width, height, slice, bleed, scale)}.raw`;
}

/** The smallest box around everything visible; one pixel where nothing is. */
function visibleBox(rgba: Buffer, width: number, height: number): Omit<Pixels, 'rgba'> {
  let [left, top, right, bottom] = [width, height, -1, -1];
  for (let y = 0; y < height; y++) {
    for (let x = 0; x < width; x++) {
      if (rgba[(y * width + x) * 4 + 3]! <= 2) continue;
      if (x < left) left = x;
      if (x > right) right = x;
      if (y < top) top = y;
      bottom = y;
    }
  }
  return right < 0
    ? { left: 0, top: 0, width: 1, height: 1 }
    : { left, top, width: right - left + 1, height: bottom - top + 1 };
}

function cut(rgba: Buffer, rowWidth: number, box: Omit<Pixels, 'rgba'>): Buffer {
  const rows = Array.from({ length: box.height }, (_, row) => {
    const start = ((box.top + row) * rowWidth + box.left) * 4;
    return rgba.subarray(start, start + box.width * 4);
  });
  return Buffer.concat(rows);
}

/** The renderer gives premultiplied colours; picture files hold straight ones. */
function straighten(rgba: Buffer): void {
  for (let i = 0; i < rgba.length; i += 4) {
    const alpha = rgba[i + 3]!;
    if (alpha === 0 || alpha === 255) continue;
    for (let c = i; c < i + 3; c++) rgba[c] = Math.min(255, Math.round((rgba[c]! * 255) / alpha));
  }
}

async function render(source: PictureSource): Promise<Pixels> {
  const image = await renderAsync(source.svg(), {
    fitTo: { mode: 'zoom', value: source.scale },
    font: { loadSystemFonts: false },
  });
  const { width, height } = image;
  const rgba = Buffer.from(image.pixels);
  straighten(rgba);
  // Stretched edges are measured from the picture's own edge, so those pictures stay whole.
  const box = source.slice ? { left: 0, top: 0, width, height } : visibleBox(rgba, width, height);
  return { ...box, rgba: cut(rgba, width, box) };
}

/** Draws a picture, or takes it from the cache when its source is unchanged. */
export async function draw(source: PictureSource, cache: string): Promise<Drawing> {
  const file = join(cache, drawingFile(source));
  let pixels: Pixels;
  if (existsSync(file)) {
    const data = inflateSync(readFileSync(file));
    const [left, top, width, height] = [0, 4, 8, 12].map((at) => data.readUInt32LE(at)) as [
      number,
      number,
      number,
      number,
    ];
    pixels = { left, top, width, height, rgba: data.subarray(16) };
  } else {
    pixels = await render(source);
    const head = Buffer.from(Uint32Array.of(pixels.left, pixels.top, pixels.width, pixels.height).buffer);
    writeWhole(file, deflateSync(Buffer.concat([head, pixels.rgba]), { level: 1 }));
  }
  const { scale, bleed } = source;
  const trim = {
    x: pixels.left / scale - (bleed?.left ?? 0),
    y: pixels.top / scale - (bleed?.top ?? 0),
    width: pixels.width / scale,
    height: pixels.height / scale,
  };
  return { source, rgba: pixels.rgba, width: pixels.width, height: pixels.height, trim };
}
