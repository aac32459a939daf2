import { existsSync, readdirSync, statSync } from 'node:fs';
import { readFile, writeFile } from 'node:fs/promises';
import { join, resolve } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, gzip } from 'node:zlib';
import type { Plugin } from 'vite';

/** Pictures, fonts and sounds are compressed already. */
const TEXTS = /\.(html|js|css|json|svg)$/;

/** Ends the name of a compressed twin. */
export const TWIN = /\.(br|gz)$/;

/** The last build's files have theirs. */
const hasTwins = (file: string) =>
  ['.br', '.gz'].every(
    (end) => existsSync(file + end) && statSync(file + end).mtimeMs >= statSync(file).mtimeMs,
  );

async function compress(file: string): Promise<void> {
  const text = await readFile(file);
  await Promise.all([
    promisify(brotliCompress)(text).then((twin) => writeFile(`${file}.br`, twin)),
    promisify(gzip)(text, { level: 9 }).then((twin) => writeFile(`${file}.gz`, twin)),
  ]);
}

/** Puts the compressed twins, which the server sends instead, beside the texts of the built game. */
export function compressedTwins(): Plugin {
  let folder = '';
  return {
    name: 'compressed-twins',
    apply: 'build',
    configResolved(config) {
      folder = resolve(config.root, config.build.outDir);
    },
    async closeBundle() {
      const files = readdirSync(folder, { recursive: true, encoding: 'utf8' });
      const texts = files.filter((file) => TEXTS.test(file)).map((file) => join(folder, file));
      await Promise.all(texts.filter((file) => !hasTwins(file)).map(compress));
    },
  };
}
