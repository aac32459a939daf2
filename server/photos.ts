import { randomUUID } from 'node:crypto';
import { mkdir, open, readdir, rename, rm, rmdir, stat, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { DAY } from './clock.ts';
import { seal } from './seal.ts';
import type { Settings } from './settings.ts';

/** The end of a photo's address, which only the server makes up. */
export const photoPath = /\/uploads\/[\w-]{43}\/[\da-f-]{36}\.(?:jpg|png|webp)$/;

export const fileOfPhoto = ({ uploadFolder }: Settings, path: string) =>
  join(uploadFolder, path.slice('/uploads'.length));

/** Of one child; each is judged as soon as it has come. */
const MOST_PHOTOS = 20;

/** Ends the names of those that are still coming. */
const UNFINISHED = '.part';

/** A child's photos lie together, under a name that tells nobody whose they are. */
const nameOf = (settings: Settings, childId: string) => seal(settings, `photos of ${childId}`);

/** Keeps a picture as it comes, in place of the child's oldest; gives its path, or nothing when it is no picture. */
export async function keepPhoto(settings: Settings, childId: string, pieces: AsyncIterable<Buffer>) {
  const name = nameOf(settings, childId);
  const folder = join(settings.uploadFolder, name);
  const id = randomUUID();
  const unfinished = join(folder, id + UNFINISHED);
  await mkdir(folder, { recursive: true });
  try {
    await writeFile(unfinished, pieces);
    const ending = await endingOf(unfinished);
    if (!ending) return undefined;
    await rename(unfinished, join(folder, `${id}.${ending}`));
    const photos = (await entriesOf(folder)).filter(({ path }) => !path.endsWith(UNFINISHED));
    for (const { path } of photos.slice(MOST_PHOTOS)) await rm(path, { force: true });
    return `/uploads/${name}/${id}.${ending}`;
  } finally {
    await rm(unfinished, { force: true });
  }
}

/** Whole, so that nothing else passes for one: whoever opens a photo goes by its content, and knows many more kinds. */
const beginnings = {
  jpg: /^ffd8ff/,
  png: /^89504e470d0a1a0a/,
  webp: /^52494646.{8}57454250/,
};

async function endingOf(file: string) {
  const handle = await open(file);
  const { buffer } = await handle.read(Buffer.alloc(12), 0, 12).finally(() => handle.close());
  const start = buffer.toString('hex');
  return Object.entries(beginnings).find(([, beginning]) => beginning.test(start))?.[0];
}

export const removePhotos = (settings: Settings, childId: string) =>
  rm(join(settings.uploadFolder, nameOf(settings, childId)), { recursive: true, force: true });

/** Photos are kept for a day, long enough to be judged. */
export async function removeOldPhotos({ uploadFolder }: Settings, now: number) {
  for (const entry of await entriesOf(uploadFolder)) {
    const photos = entry.isFolder ? await entriesOf(entry.path) : [entry];
    for (const { path, changed } of photos) if (changed < now - DAY) await rm(path, { force: true });
    // Stays as long as something lies in it.
    if (entry.isFolder && entry.changed < now - DAY) await rmdir(entry.path).catch(() => {});
  }
}

/** What lies in the folder, the latest first. */
async function entriesOf(folder: string) {
  const names = await readdir(folder).catch(() => []);
  const entries = await Promise.all(
    names.map(async (name) => {
      const path = join(folder, name);
      const info = await stat(path).catch(() => undefined);
      return info ? [{ path, changed: info.mtimeMs, isFolder: info.isDirectory() }] : [];
    }),
  );
  return entries.flat().sort((a, b) => b.changed - a.changed);
}
