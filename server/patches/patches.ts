import { readdir } from 'node:fs/promises';

/** The highest version that lies in the patch folder, or nothing. */
export async function newestPatch(folder: string): Promise<number | undefined> {
  const entries = await readdir(folder, { withFileTypes: true }).catch(() => []);
  const versions = entries
    .filter((entry) => entry.isDirectory() && /^\d+$/.test(entry.name))
    .map(({ name }) => Number(name));
  return versions.length > 0 ? Math.max(...versions) : undefined;
}
