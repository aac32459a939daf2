import { existsSync, mkdirSync } from 'node:fs';
import { resolve } from 'node:path';
import { serveStatic } from '@hono/node-server/serve-static';
import { type Context, Hono } from 'hono';
import { photoPath } from '../photos.ts';
import type { Settings } from '../settings.ts';

const HASHED_NAME = /-[\w-]{8}\.\w+$/;

/** The built game, its patches and the uploaded photos. A file's ".br" or ".gz" twin is sent to who can read it. */
export function createFiles(settings: Settings) {
  const files = new Hono();
  for (const root of [settings.patchFolder, settings.uploadFolder]) mkdirSync(root, { recursive: true });
  const folder = (root: string, prefix = '') =>
    serveStatic({
      root: resolve(root),
      precompressed: true,
      rewriteRequestPath: (path) => path.slice(prefix.length),
      onFound: remember,
    });
  files.onError((failure, context) => {
    if (!(failure instanceof RangeError)) throw failure;
    return context.body(null, 416);
  });
  files.get('/patches/*', folder(settings.patchFolder, '/patches'), (context) => context.notFound());
  files.get(
    '/uploads/*',
    (context, next) => (photoPath.test(context.req.path) ? next() : Promise.resolve(context.notFound())),
    folder(settings.uploadFolder, '/uploads'),
    (context) => context.notFound(),
  );
  // In development the game comes from elsewhere.
  if (existsSync(settings.publicFolder)) files.get('*', folder(settings.publicFolder));
  return files;
}

/** A name that carries its content's hash never changes; everything else is asked for anew. */
function remember(path: string, context: Context) {
  context.header(
    'cache-control',
    HASHED_NAME.test(path) ? 'public, max-age=31536000, immutable' : 'no-cache',
  );
  context.header('x-content-type-options', 'nosniff');
}
