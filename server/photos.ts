import { readdir, rm, stat } from 'node:fs/promises';
import { join } from 'node:path';
import { DAY } from './clock.ts';

/** The end of a photo's address, which only the server makes up. */
export const photoPath = /\/uploads\/[\da-f-]{36}\.(?:jpg|png|webp)$/;

/** Photos are kept for a day, long enough to be judged. */
export async function removeOldPhotos(folder: string) {
  for (const name of await readdir(folder).catch(() => [])) {
    const file = join(folder, name);
    const { mtimeMs } = await stat(file).catch(() => ({ mtimeMs: Number.POSITIVE_INFINITY }));
    if (mtimeMs < Date.now() - DAY) await rm(file, { force: true });
  }
}
