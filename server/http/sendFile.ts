import { createReadStream } from 'node:fs';
import { stat } from 'node:fs/promises';
import { join, normalize, sep } from 'node:path';
import { Readable } from 'node:stream';
import type { Context } from 'hono';
import { getMimeType } from 'hono/utils/mime';

const INDEX = 'index.html';
/** Compressed forms that may lie beside a file. */
const TWINS = [
  ['br', '.br'],
  ['gzip', '.gz'],
] as const;

/** A name that carries its content's hash never changes; everything else is asked for anew. */
const HASHED_NAME = /-[\w-]{8}\.\w+$/;

/** Sends the file at a path below the folder, or as little as a browser needs that knows it; nothing if there is none. */
export async function sendFile(
  context: Context,
  folder: string,
  path: string,
): Promise<Response | undefined> {
  const file = fileAt(folder, path);
  const found = file && (await find(file));
  if (!found) return undefined;
  const { name } = found;
  const { encoding, ...sent } = await twinOf(found, context.req.header('accept-encoding') ?? '');
  const version = `"${sent.size.toString(36)}-${sent.changed.toString(36)}"`;
  context.header('content-type', getMimeType(name) ?? 'application/octet-stream');
  context.header('x-content-type-options', 'nosniff');
  context.header(
    'cache-control',
    HASHED_NAME.test(name) ? 'public, max-age=31536000, immutable' : 'no-cache',
  );
  context.header('etag', version);
  context.header('accept-ranges', 'bytes');
  context.header('vary', 'accept-encoding', { append: true });
  if (encoding) context.header('content-encoding', encoding);
  if (knows(context.req.header('if-none-match'), version)) return context.body(null, 304);

  const asked = context.req.header('range');
  const belongs = (context.req.header('if-range') ?? version) === version;
  const range = asked && belongs ? rangeOf(asked, sent.size) : undefined;
  if (range && !(range.start <= range.end)) {
    context.header('content-range', `bytes */${sent.size}`);
    return context.body(null, 416);
  }
  const { start, end } = range ?? { start: 0, end: sent.size - 1 };
  if (range) context.header('content-range', `bytes ${start}-${end}/${sent.size}`);
  context.header('content-length', String(end + 1 - start));
  const isEmpty = context.req.method === 'HEAD' || sent.size === 0;
  if (isEmpty) return context.body(null);
  const content = Readable.toWeb(createReadStream(sent.name, { start, end }));
  return context.body(content as ReadableStream, range ? 206 : 200);
}

/** Nothing for a path that leads out of the folder. */
function fileAt(folder: string, path: string) {
  try {
    const file = normalize(join(folder, decodeURIComponent(path)));
    return file.startsWith(folder + sep) ? file : undefined;
  } catch {
    return undefined;
  }
}

async function find(name: string): Promise<{ name: string; size: number; changed: number } | undefined> {
  const info = await stat(name).catch(() => undefined);
  if (info?.isDirectory()) return find(join(name, INDEX));
  return info?.isFile() ? { name, size: info.size, changed: Math.floor(info.mtimeMs) } : undefined;
}

async function twinOf(file: { name: string; size: number; changed: number }, readable: string) {
  for (const [encoding, ending] of TWINS) {
    const twin = readable.includes(encoding) && (await find(file.name + ending));
    if (twin) return { ...twin, encoding };
  }
  return { ...file, encoding: undefined };
}

/** Proxies that compress mark a version as weak. */
const knows = (known: string | undefined, version: string) =>
  known?.split(',').some((one) => one.trim().replace(/^W\//, '') === version);

/** "bytes=0-99", "bytes=100-" or "bytes=-100" (the last ones); several at once may be answered with everything. */
function rangeOf(text: string, size: number) {
  const [, from, to] = /^bytes=(\d*)-(\d*)$/.exec(text) ?? [];
  if (!from && !to) return undefined;
  if (!from) return { start: Math.max(0, size - Number(to)), end: size - 1 };
  return { start: Number(from), end: Math.min(to ? Number(to) : size - 1, size - 1) };
}
