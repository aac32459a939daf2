import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { type EmojiList, emojiSources } from './emoji-source.ts';
import type { PictureSource } from './picture.ts';
import { svgSource } from './svg-source.ts';

/** The sources of one file: a drawing, a family of drawings made by code, or a list of emoji for a group. */
async function readSources(folder: string, file: string): Promise<PictureSource[]> {
  const full = join(folder, file);
  const group = file.split(/[./]/)[0]!;
  if (file.endsWith('.svg')) {
    return [svgSource(`Texture/${file.slice(0, -'.svg'.length)}`, group, readFileSync(full, 'utf8'))];
  }
  if (file.endsWith('.svg.ts')) {
    const family: Record<string, string> = (await import(pathToFileURL(full).href)).default;
    return Object.entries(family).map(([name, svg]) => svgSource(`Texture/${group}/${name}`, group, svg));
  }
  if (/^[^/]+\.json$/.test(file)) {
    return emojiSources(group, JSON.parse(readFileSync(full, 'utf8')) as EmojiList);
  }
  return [];
}

/** All pictures in order of path. A faulty file is reported and left out, so that the others still show. */
export async function findSources(
  folder: string,
  report: (problem: string) => void,
): Promise<PictureSource[]> {
  const found = new Map<string, PictureSource>();
  for (const file of readdirSync(folder, { recursive: true, encoding: 'utf8' }).sort()) {
    try {
      for (const source of await readSources(folder, file.replaceAll('\\', '/'))) {
        if (found.has(source.path)) report(`${source.path} is drawn twice`);
        found.set(source.path, source);
      }
    } catch (error) {
      report(`${file}: ${error instanceof Error ? error.message : error}`);
    }
  }
  return [...found.values()].sort((a, b) => (a.path < b.path ? -1 : 1));
}
