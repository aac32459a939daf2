import { readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join, relative, resolve } from 'node:path';
import type { Plugin } from 'vite';
import { TWIN } from './compress.ts';

/** In the folder of the game: what belongs to the build that lies there, and to the one before it. */
const RECORD = 'builds.json';

export const filesIn = (folder: string) =>
  readdirSync(folder, { recursive: true, withFileTypes: true })
    .filter((entry) => entry.isFile())
    .map((entry) => relative(folder, join(entry.parentPath, entry.name)));

/** Clears away what belongs neither to the new build nor to the last that differed from it. */
export function keepLastBuild(folder: string, built: string[]): void {
  const [newest, older] = readRecord(folder) ?? [filesIn(folder), []];
  const isSame = newest.length === built.length && built.every((file) => newest.includes(file));
  const before = isSame ? older : newest;
  const kept = new Set([RECORD, ...built, ...before]);
  for (const file of filesIn(folder)) if (!kept.has(file.replace(TWIN, ''))) rmSync(join(folder, file));
  writeFileSync(join(folder, RECORD), JSON.stringify([built, before]));
}

function readRecord(folder: string): [newest: string[], older: string[]] | undefined {
  try {
    return JSON.parse(readFileSync(join(folder, RECORD), 'utf8'));
  } catch {
    return undefined;
  }
}

/** Pages that are open while the game is upgraded still find their files. */
export function lastBuild(): Plugin {
  let folder = '';
  let unbuilt: string[] = [];
  return {
    name: 'last-build',
    apply: 'build',
    configResolved({ root, build, publicDir }) {
      folder = resolve(root, build.outDir);
      unbuilt = filesIn(publicDir);
    },
    writeBundle: (_, bundle) => keepLastBuild(folder, [...Object.keys(bundle), ...unbuilt]),
  };
}
