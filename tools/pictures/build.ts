/** Draws all pictures and packs them into atlases: `tsx tools/pictures/build.ts`. Unchanged ones cost nothing. */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { PackedPicture } from '../../engine/assets/pictures.ts';
import { tidy, writeWhole } from '../cache.ts';
import { drawingFile } from './draw.ts';
import { type PackedGroup, packGroup } from './pack.ts';
import type { PictureSource } from './picture.ts';
import { findSources } from './sources.ts';

export interface PictureIndex {
  pages: PackedGroup['pages'];
  pictures: Record<string, PackedPicture>;
}

const ROOT = join(import.meta.dirname, '../..');
const CACHE = join(ROOT, '.cache/pictures');
const TYPES = join(ROOT, 'assets/resources/Texture/names.d.ts');

function report(problem: string): void {
  console.error(`picture ${problem}`);
  process.exitCode = 1;
}

function byGroup(sources: PictureSource[]): Map<string, PictureSource[]> {
  const groups = new Map<string, PictureSource[]>();
  for (const source of sources) groups.set(source.group, [...(groups.get(source.group) ?? []), source]);
  return groups;
}

function joinGroups(groups: PackedGroup[]): PictureIndex {
  const index: PictureIndex = { pages: [], pictures: {} };
  for (const { pages, pictures } of groups) {
    const first = index.pages.length;
    index.pages.push(...pages);
    for (const [path, [page, ...rest]] of Object.entries(pictures))
      index.pictures[path] = [first + page, ...rest];
  }
  return index;
}

/** The names as a type, so that a wrong path in a prefab is a compile error. */
function writeNames(paths: string[]): void {
  const lines = paths.map((path) => `  '${path}': true;\n`).join('');
  const text = `// Written by tools/pictures/build.ts.\ninterface PictureNames {\n${lines}}\n`;
  let old = '';
  try {
    old = readFileSync(TYPES, 'utf8');
  } catch {}
  if (old !== text) writeWhole(TYPES, text);
}

const sources = await findSources(join(ROOT, 'assets/resources/Texture'), report);
const groups = [...byGroup(sources)].map(([name, members]) => packGroup(name, members, CACHE));
const index = joinGroups(await Promise.all(groups));
writeWhole(join(CACHE, 'index.json'), JSON.stringify(index));
writeNames(sources.map((source) => source.path));
tidy(join(CACHE, 'drawings'), sources.map(drawingFile));
tidy(
  join(CACHE, 'pages'),
  index.pages.map((page) => page.file),
);
