/*
 * Maps addresses to folders on the disk and leaves the sending to sendFile, whose undefined
 * becomes a 404. Both writable folders are made while the server starts, so an unusable one stops
 * the start instead of the first upload.
 */
import { existsSync, mkdirSync } from 'node:fs';
import { resolve } from 'node:path';
import { type Context, Hono } from 'hono';
import { photoPath } from '../photos.ts';
import { CannotStart, type Settings } from '../settings.ts';
import { sendFile } from './sendFile.ts';

/** The built game, its patches and the uploaded photos. */
export function createFiles(settings: Settings) {
  const files = new Hono();
  prepare('PATCH_FOLDER', settings.patchFolder);
  // Photographs are nobody else's business, even on this machine.
  prepare('UPLOAD_FOLDER', settings.uploadFolder, 0o700);
  // The prefix is cut off before the lookup: /patches/1600/x is sought as /1600/x below the patch
  // folder.
  const folder =
    (root: string, prefix = '') =>
    async (context: Context) =>
      (await sendFile(context, resolve(root), context.req.path.slice(prefix.length))) ?? context.notFound();
  files.get('/patches/*', folder(settings.patchFolder, '/patches'));
  files.get('/uploads/*', (context) =>
    photoPath.test(context.req.path)
      ? folder(settings.uploadFolder, '/uploads')(context)
      : Promise.resolve(context.notFound()),
  );
  // In development the game comes from elsewhere.
  if (existsSync(settings.publicFolder)) files.get('*', folder(settings.publicFolder));
  return files;
}

/**
 * Accepts a folder that is already there; the error names the setting to change.
 */
function prepare(setting: string, folder: string, mode?: number) {
  try {
    mkdirSync(folder, { recursive: true, mode });
  } catch (failure) {
    throw new CannotStart(`${setting}=${folder} can't be used: ${(failure as Error).message}`, {
      cause: failure,
    });
  }
}
