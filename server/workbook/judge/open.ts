import { readFile } from 'node:fs/promises';
import sharp from 'sharp';
import type { Photo } from './page.ts';

// Else each size of each photo stays open, for later use that never comes.
sharp.cache(false);

/** Of an open photo: 25 million pixels in three colours. Phones that take more only do so when asked to. */
const MOST_BYTES = 75_000_000;
/** In pixels. Lines are opened many at a time, however long they are. */
const LONGEST_SIDE = 12_000;

/** Some photos are made to fill the memory of whoever opens them: nothing comes back for one that could. */
export async function openPhoto(file: string) {
  // A phone turns its photos only by a note in the file.
  const original = sharp(withoutTexts(await readFile(file)), { limitInputPixels: false }).autoOrient();
  const { autoOrient, channels, depth } = await original.metadata();
  const { width, height } = autoOrient;
  const bytes = width * height * channels * (depth === 'uchar' ? 1 : 2);
  if (bytes > MOST_BYTES || Math.max(width, height) > LONGEST_SIDE) return undefined;
  return {
    width,
    /** With its longer side in pixels. */
    async sized(side: number): Promise<Photo> {
      const { data, info } = await original
        .clone()
        .resize(side, side, { fit: 'inside' })
        .toColourspace('srgb')
        .ensureAlpha()
        .raw()
        .toBuffer({ resolveWithObject: true });
      return { data: new Uint8ClampedArray(data), width: info.width, height: info.height };
    },
  };
}

const PNG_START = 0x89504e47;

/** What a PNG carries beside its picture is packed: a few kilobytes open to gigabytes. Only the note on turning stays. */
export function withoutTexts(photo: Buffer): Buffer {
  if (photo.length < 8 || photo.readUInt32BE() !== PNG_START) return photo;
  const kept = [photo.subarray(0, 8)];
  for (let at = 8; at + 12 <= photo.length; ) {
    const end = at + 12 + photo.readUInt32BE(at);
    const name = photo.toString('latin1', at + 4, at + 8);
    if (/^[A-Z]/.test(name) || name === 'eXIf') kept.push(photo.subarray(at, end));
    at = end;
  }
  return Buffer.concat(kept);
}
