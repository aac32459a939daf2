/*
 * Passes a photo through login check, hourly count and storage, in that order, and answers with
 * the address under which it can be fetched. A step that throws ends the request there.
 */
import { Hono } from 'hono';
import { countAttempt } from '../account/attempts.ts';
import { childOfToken } from '../account/sessions.ts';
import { HOUR } from '../clock.ts';
import { malformed, succeed } from '../envelope.ts';
import { keepPhoto } from '../photos.ts';
import type { Settings } from '../settings.ts';
import type { Store } from '../store/store.ts';
import { callerOf, type Http, readPieces, send } from './api.ts';

const LARGEST_PHOTO = 10 * 1024 * 1024;
const PHOTOS_AN_HOUR = 100;

/** Takes a photo of a workbook page as the request's body. */
export function createUploads(store: Store, settings: Settings) {
  const uploads = new Hono<Http>();
  uploads.post('/api/user-center/upload', async (context) => {
    const caller = callerOf(context, settings);
    const now = Date.now();
    const childId = await childOfToken(store.read, caller.token, now);
    // Counted before the body is read, so a body that turns out to be no picture uses up one of
    // the hundred too.
    await store.write((database) => countAttempt(database, `photo of ${childId}`, PHOTOS_AN_HOUR, HOUR, now));
    const path = await keepPhoto(settings, childId, readPieces(context.env.incoming, LARGEST_PHOTO));
    if (!path) throw malformed('不是图片');
    return send(context, succeed({ url: caller.origin + path }));
  });
  return uploads;
}
