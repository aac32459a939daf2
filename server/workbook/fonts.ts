/*
 * Provides the two fonts cut down to the characters in use. fontsFor gathers the text of the marks
 * by font, and fontWith answers from the cut map or makes a larger cut. The map lives as long as
 * the module, so later calls gain from earlier ones.
 */
import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import subsetFont from 'subset-font';
import type { Mark, Words } from './paper/drawing.ts';

const require = createRequire(import.meta.url);

type Font = Words['font'];

const files: Record<Font, string> = {
  words: '@fontsource/zcool-kuaile/files/zcool-kuaile-chinese-simplified-400-normal.woff2',
  digits: '@fontsource/fredoka/files/fredoka-latin-500-normal.woff2',
};

/**
 * Holds the promise and not its result, so a call that comes while a font is still being cut
 * shares that work.
 */
const cut = new Map<Font, { characters: Set<string>; file: Promise<Buffer> }>();

/** A font with at least these characters. The whole ones take long to open. */
function fontWith(font: Font, text: string): Promise<Buffer> {
  const known = cut.get(font);
  if (known && [...text].every((character) => known.characters.has(character))) return known.file;
  // Old characters stay in, so a cut only grows: after "ab", a text "bc" gives "abc". Otherwise
  // two texts in turn would cut the font each time.
  const characters = new Set([...(known?.characters ?? []), ...text]);
  const whole = readFileSync(require.resolve(files[font]));
  const file = subsetFont(whole, [...characters].join(''), { targetFormat: 'truetype' });
  cut.set(font, { characters, file });
  return file;
}

/** Both fonts, with all that is written. */
export async function fontsFor(marks: readonly Mark[]): Promise<Record<Font, Buffer>> {
  const textIn = (font: Font) =>
    marks.map((mark) => ('text' in mark && mark.font === font ? mark.text : '')).join('');
  return {
    words: await fontWith('words', textIn('words')),
    digits: await fontWith('digits', textIn('digits')),
  };
}
