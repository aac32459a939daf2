import { randomUUID } from 'node:crypto';
import { readdir, rm, stat, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { Hono } from 'hono';
import { childOfToken } from '../account/sessions.ts';
import { DAY } from '../clock.ts';
import { malformed, Refusal, refuse, succeed } from '../envelope.ts';
import type { Settings } from '../settings.ts';
import type { Store } from '../store/store.ts';
import { callerOf, type Http, readBody, send } from './api.ts';

const LARGEST_PHOTO = 10 * 1024 * 1024;

/** Takes a photo of a workbook page as the request's body, and keeps it for a day, long enough to be judged. */
export function createUploads(store: Store, settings: Settings) {
  const uploads = new Hono<Http>();
  uploads.post('/api/user-center/upload', async (context) => {
    try {
      const caller = callerOf(context, settings);
      await childOfToken(store.read, caller.token, Date.now());
      const photo = await readBody(context.env.incoming, LARGEST_PHOTO);
      const ending = endingOf(photo);
      if (!ending) throw malformed('不是图片');
      const name = `${randomUUID()}.${ending}`;
      await writeFile(join(settings.uploadFolder, name), photo);
      void removeOld(settings.uploadFolder);
      return send(context, succeed({ url: `${caller.origin}/uploads/${name}` }));
    } catch (failure) {
      if (failure instanceof Refusal) return send(context, refuse(failure));
      throw failure;
    }
  });
  return uploads;
}

function endingOf(photo: Buffer) {
  if (photo.subarray(0, 3).equals(Buffer.from([0xff, 0xd8, 0xff]))) return 'jpg';
  if (photo.subarray(1, 4).toString('latin1') === 'PNG') return 'png';
  if (photo.subarray(8, 12).toString('latin1') === 'WEBP') return 'webp';
  return undefined;
}

async function removeOld(folder: string) {
  for (const name of await readdir(folder).catch(() => [])) {
    const file = join(folder, name);
    const { mtimeMs } = await stat(file).catch(() => ({ mtimeMs: Number.POSITIVE_INFINITY }));
    if (mtimeMs < Date.now() - DAY) await rm(file, { force: true });
  }
}
