import { createHash } from 'node:crypto';
import { readdir, readFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { Settings } from '../settings.ts';

export type Folders = Pick<Settings, 'patchFolder' | 'publicFolder'>;

/** Names the game that is served; empty where it comes from elsewhere. */
export async function servedGame({ publicFolder }: Pick<Settings, 'publicFolder'>): Promise<string> {
  const page = await readFile(join(publicFolder, 'index.html')).catch(() => undefined);
  return page ? createHash('sha256').update(page).digest('hex') : '';
}

/** The highest version that was put up for the game that is served, or nothing. */
export async function newestPatch(folders: Folders): Promise<number | undefined> {
  const entries = await readdir(folders.patchFolder, { withFileTypes: true }).catch(() => []);
  const versions = entries
    .filter((entry) => entry.isDirectory() && /^\d+$/.test(entry.name))
    .map(({ name }) => Number(name))
    .sort((a, b) => b - a);
  if (!versions.length) return undefined;
  const served = await servedGame(folders);
  for (const version of versions)
    if ((await gameOf(join(folders.patchFolder, String(version)))) === served) return version;
  return undefined;
}

/** The game that a patch is for. */
async function gameOf(patch: string): Promise<string | undefined> {
  try {
    return JSON.parse(await readFile(join(patch, 'android/version.manifest'), 'utf8')).game;
  } catch {
    return undefined;
  }
}
