/** Cuts the fonts down to the characters in use: `tsx tools/fonts/build.ts`. */
import { existsSync, readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { join } from 'node:path';
import subsetFont from 'subset-font';
import type { FontFile } from '../../engine/assets/fonts.ts';
import { hash, tidy, writeWhole } from '../cache.ts';
import { findCharacters } from './characters.ts';
import { readAdvances } from './truetype.ts';

const ROOT = join(import.meta.dirname, '../..');
const CACHE = join(ROOT, '.cache/fonts');
const BUILD_VERSION = 2;
/** Of nearly every Chinese character. */
const FULL_WIDTH = 920;
/** Letter pairs are set without kerning, so that a text's width is the sum of its characters' widths. */
const DROPPED_TABLES = ['GPOS', 'GSUB', 'kern'];
/** Where the characters are cut that only operators and players write: into files of like size. */
const REST = [0x4e00, 0x5d00, 0x6c00, 0x7d00, 0x8c00, 0xa000];
const LATIN = Array.from({ length: 0x7f - 0x20 }, (_, i) => String.fromCharCode(0x20 + i)).join('');

export interface FontIndex {
  key: string;
  /** Everything found in the sources. */
  characters: string;
  faces: FontFile[];
  /** In thousandths of the font size; what isn't listed has the full width. */
  fullWidth: number;
  widths: Record<string, number>;
  /** Characters that neither font has: the system's own font shows them. */
  missing: string;
}

const require = createRequire(import.meta.url);
const rounded = readFileSync(require.resolve('@fontsource/fredoka/files/fredoka-latin-600-normal.woff2'));
const chinese = readFileSync(
  require.resolve('@fontsource/zcool-kuaile/files/zcool-kuaile-chinese-simplified-400-normal.woff2'),
);

async function advancesOf(font: Buffer, characters: string): Promise<Record<string, number>> {
  const widths = readAdvances(await subsetFont(font, characters, { targetFormat: 'truetype' }));
  const known = [...characters].flatMap((one) => {
    const width = widths.get(one.codePointAt(0)!);
    return width === undefined ? [] : [[one, width] as const];
  });
  return Object.fromEntries(known);
}

/** What the sources don't write but others may: the browser fetches a file when a text needs it. */
async function findRest(known: string) {
  const written = new Set(known);
  return Promise.all(
    REST.slice(1).map(async (end, part) => {
      const start = REST[part]!;
      const all = Array.from({ length: end - start }, (_, i) => String.fromCharCode(start + i));
      const unknown = all.filter((one) => !written.has(one)).join('');
      const shown = Object.keys(await advancesOf(chinese, unknown)).join('');
      const range = `U+${start.toString(16)}-${(end - 1).toString(16)}`;
      return { family: 'ZCOOL KuaiLe Rest', font: chinese, shown, first: false, range };
    }),
  );
}

/** Latin letters, digits and signs are set in the rounded font, all else in the Chinese one where it can. */
async function build(): Promise<FontIndex> {
  const { first, more } = findCharacters(ROOT);
  const characters = first + more;
  const key = hash(BUILD_VERSION, first, more);
  const record = join(CACHE, 'index.json');
  const known: FontIndex | null = existsSync(record) ? JSON.parse(readFileSync(record, 'utf8')) : null;
  if (known?.key === key && known.faces.every(({ url }) => existsSync(join(CACHE, url)))) return known;

  const chineseWidths = await advancesOf(chinese, characters);
  const signs = [...characters].filter((one) => one < '\u0100' || !chineseWidths[one]).join('');
  const latinWidths = await advancesOf(rounded, LATIN + signs);
  const inChinese = (text: string) =>
    [...text].filter((one) => !latinWidths[one] && chineseWidths[one]).join('');
  const missing = [...characters].filter((one) => !latinWidths[one] && !chineseWidths[one]).join('');

  const faces: (Omit<FontFile, 'url'> & { font: Buffer; shown: string })[] = [
    { family: 'Fredoka', font: rounded, shown: Object.keys(latinWidths).join(''), first: true },
    { family: 'ZCOOL KuaiLe', font: chinese, shown: inChinese(first), first: true },
    { family: 'ZCOOL KuaiLe More', font: chinese, shown: inChinese(more), first: false },
    ...(await findRest(characters)),
  ];
  const files = faces.map(async ({ family, font, shown, first, range }) => {
    const part = range ? `-${range.slice(2)}` : '';
    const url = `${family.replaceAll(' ', '-')}${part}-${key}.woff2`;
    const data = await subsetFont(font, shown, { targetFormat: 'woff2', dropTables: DROPPED_TABLES });
    writeWhole(join(CACHE, url), data);
    return { family, url, first, range };
  });
  const widths = { ...chineseWidths, ...latinWidths };
  const uneven = Object.entries(widths).filter(([, width]) => width !== FULL_WIDTH);
  const index = {
    key,
    characters,
    faces: await Promise.all(files),
    fullWidth: FULL_WIDTH,
    widths: Object.fromEntries(uneven),
    missing,
  };
  writeWhole(record, JSON.stringify(index));
  tidy(CACHE, ['index.json', ...index.faces.map(({ url }) => url)]);
  return index;
}

await build();
