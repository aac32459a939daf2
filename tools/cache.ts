import { createHash } from 'node:crypto';
import { mkdirSync, readdirSync, renameSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';

/** Writes a file so that another process sees it whole or not at all. */
export function writeWhole(file: string, data: string | Uint8Array): void {
  mkdirSync(dirname(file), { recursive: true });
  const draft = `${file}.${process.pid}`;
  writeFileSync(draft, data);
  renameSync(draft, file);
}

/** A short name for everything that a cached file depends on. */
export function hash(...parts: unknown[]): string {
  return createHash('sha256').update(JSON.stringify(parts)).digest('hex').slice(0, 16);
}

/** Forgets what nothing needs any more, but nothing so new that another process may be using it. */
export function tidy(folder: string, needed: string[]): void {
  const keep = new Set(needed);
  for (const file of readdirSync(folder)) {
    const full = join(folder, file);
    const written = statSync(full, { throwIfNoEntry: false })?.mtimeMs;
    if (!keep.has(file) && written && Date.now() - written > 3_600_000) rmSync(full, { force: true });
  }
}
