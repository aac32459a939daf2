/*
 * Reads the TypeScript sources beside it whole, comments and itself included, and looks up their
 * characters above U+2010, except symbols, in the font.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { create, type Font } from 'fontkit';
import { expect, test } from 'vitest';

const folder = new URL('.', import.meta.url);

test('the font has every letter of the pages; else "node host/pages/buildFont.mjs" cuts it anew', () => {
  const font = create(readFileSync(new URL('text.woff2', folder))) as Font;
  const texts = readdirSync(folder)
    .filter((name) => name.endsWith('.ts'))
    .map((name) => readFileSync(new URL(name, folder), 'utf8'));
  // Pictures among the letters come from the device.
  const letters = [...new Set(texts.join(''))].filter(
    (letter) => letter > '\u2010' && !/\p{So}/u.test(letter),
  );
  // Comparing the missing letters with an empty list makes a failure name them.
  expect(letters.filter((letter) => !font.hasGlyphForCodePoint(letter.codePointAt(0)!))).toEqual([]);
});
