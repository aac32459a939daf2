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
const BUILD_VERSION = 1;
/** Of nearly every Chinese character. */
const FULL_WIDTH = 920;
/** Letter pairs are set without kerning, so that a text's width is the sum of its characters' widths. */
const DROPPED_TABLES = ['GPOS', 'GSUB', 'kern'];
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

  const faces = [
    { family: 'Fredoka', font: rounded, shown: Object.keys(latinWidths).join(''), first: true },
    { family: 'ZCOOL KuaiLe', font: chinese, shown: inChinese(first), first: true },
    { family: 'ZCOOL KuaiLe More', font: chinese, shown: inChinese(more), first: false },
  ];
  const files = faces.map(async ({ family, font, shown, first }) => {
    const url = `${family.replaceAll(' ', '-')}-${key}.woff2`;
    const data = await subsetFont(font, shown, { targetFormat: 'woff2', dropTables: DROPPED_TABLES });
    writeWhole(join(CACHE, url), data);
    return { family, url, first };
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
