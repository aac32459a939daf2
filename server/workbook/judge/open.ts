import sharp from 'sharp';
import type { Photo } from './page.ts';

/** Only for a process that can be ended: no look at a file tells what it takes to open. */
export async function openPhoto(file: string) {
  // A phone turns its photos only by a note in the file.
  const original = sharp(file).autoOrient();
  const { width } = (await original.metadata()).autoOrient;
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
