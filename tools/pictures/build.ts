/** Draws all pictures and packs them into atlases: `tsx tools/pictures/build.ts`. Unchanged ones cost nothing. */
import { readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import type { PackedPicture } from '../../engine/assets/pictures.ts';
import { tidy, writeWhole } from '../cache.ts';
import { drawingFile } from './draw.ts';
import { type PackedGroup, packGroup } from './pack.ts';
import type { PictureSource } from './picture.ts';
import { findSources } from './sources.ts';

/**
 * All groups in one: the first entry of each picture is the number of its page in `pages`.
 */
export interface PictureIndex {
  pages: PackedGroup['pages'];
  pictures: Record<string, PackedPicture>;
}

const ROOT = join(import.meta.dirname, '../..');
const CACHE = join(ROOT, '.cache/pictures');
const TYPES = join(ROOT, 'assets/resources/pictures.d.ts');

/**
 * Sets the exit code without stopping, so one run reports all problems and still ends as failed.
 */
function report(problem: string): void {
  console.error(`picture ${problem}`);
  process.exitCode = 1;
}

/** Pictures of one folder are shown together, so they share their atlas pages. */
function byFolder(sources: PictureSource[]): Map<string, PictureSource[]> {
  const folders = new Map<string, PictureSource[]>();
  for (const source of sources) {
    const folder = dirname(source.path);
    // Keeps the order in which the sources were found, both of the folders and within each.
    folders.set(folder, [...(folders.get(folder) ?? []), source]);
  }
  return folders;
}

/**
 * Each group counts its pages from 0, so they are moved on by the pages already joined. If the
 * first group has 2 pages, page 0 of the second becomes 2 and its page 1 becomes 3.
 */
function joinGroups(groups: PackedGroup[]): PictureIndex {
  const index: PictureIndex = { pages: [], pictures: {} };
  for (const { pages, pictures } of groups) {
    // Has to be read before the push, which changes the length.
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
  // Stays empty when the file can't be read, which differs from any text made here, so the file is
  // then written.
  let old = '';
  try {
    old = readFileSync(TYPES, 'utf8');
  } catch {}
  // An unchanged file is left alone, so tools that watch it see no change.
  if (old !== text) writeWhole(TYPES, text);
}

const sources = await findSources(join(ROOT, 'assets/resources'), report);
/**
 * The folder becomes a flat name for its group: `Texture/book` turns into `Texture-book`. All
 * groups are started at once.
 */
const groups = [...byFolder(sources)].map(([folder, members]) =>
  packGroup(folder.replaceAll('/', '-'), members, CACHE, report),
);
/**
 * `Promise.all` keeps the order of the groups, whichever is done first, so page numbers don't
 * depend on timing.
 */
const index = joinGroups(await Promise.all(groups));
writeWhole(join(CACHE, 'index.json'), JSON.stringify(index));
writeNames(sources.map((source) => source.path));
// The names are worked out anew from the current sources. A changed source gives another name, so
// its former drawing is not among them.
tidy(join(CACHE, 'drawings'), sources.map(drawingFile));
tidy(
  join(CACHE, 'pages'),
  index.pages.map((page) => page.file),
);
