import { randomUUID } from 'node:crypto';
import { writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { Hono } from 'hono';
import { countAttempt } from '../account/attempts.ts';
import { childOfToken } from '../account/sessions.ts';
import { HOUR } from '../clock.ts';
import { malformed, Refusal, refuse, succeed } from '../envelope.ts';
import type { Settings } from '../settings.ts';
import type { Store } from '../store/store.ts';
import { callerOf, type Http, readBody, send } from './api.ts';

const LARGEST_PHOTO = 10 * 1024 * 1024;
const PHOTOS_AN_HOUR = 100;

/** Takes a photo of a workbook page as the request's body. */
export function createUploads(store: Store, settings: Settings) {
  const uploads = new Hono<Http>();
  uploads.post('/api/user-center/upload', async (context) => {
    try {
      const caller = callerOf(context, settings);
      const now = Date.now();
      const childId = await childOfToken(store.read, caller.token, now);
      await store.write((database) =>
        countAttempt(database, `photo of ${childId}`, PHOTOS_AN_HOUR, HOUR, now),
      );
      const photo = await readBody(context.env.incoming, LARGEST_PHOTO);
      const ending = endingOf(photo);
      if (!ending) throw malformed('不是图片');
      const name = `${randomUUID()}.${ending}`;
      await writeFile(join(settings.uploadFolder, name), photo);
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
