import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { emojiDrawings } from './emoji.ts';
import type { PictureSource, Report } from './picture.ts';
import { svgSource } from './svg-source.ts';

/** The pictures of one file: a drawing, a family of drawings made by code, or a list of emoji. */
async function readSources(root: string, file: string): Promise<PictureSource[]> {
  const full = join(root, file);
  const [, path = '', kind] = /^(.*?)(\.svg|\.svg\.ts|\.emoji\.json)$/.exec(file) ?? [];
  switch (kind) {
    case '.svg':
      return [svgSource(path, readFileSync(full, 'utf8'))];
    case '.svg.ts': {
      const family: Record<string, string> = (await import(pathToFileURL(full).href)).default;
      return Object.entries(family).map(([name, svg]) => svgSource(`${dirname(path)}/${name}`, svg));
    }
    case '.emoji.json':
      return emojiDrawings(JSON.parse(readFileSync(full, 'utf8'))).map(([name, svg]) =>
        svgSource(`${path}/${name}`, svg),
      );
    default:
      return [];
  }
}

/** All pictures in order of path. A faulty file is reported and left out, so that the others still show. */
export async function findSources(root: string, report: Report): Promise<PictureSource[]> {
  const found = new Map<string, PictureSource>();
  for (const file of readdirSync(root, { recursive: true, encoding: 'utf8' }).sort()) {
    try {
      for (const source of await readSources(root, file.replaceAll('\\', '/'))) {
        if (found.has(source.path)) report(`${source.path} is drawn twice`);
        found.set(source.path, source);
      }
    } catch (error) {
      report(`${file}: ${error instanceof Error ? error.message : error}`);
    }
  }
  return [...found.values()].sort((a, b) => (a.path < b.path ? -1 : 1));
}
