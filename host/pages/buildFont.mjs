/** Cuts the font of the host's pages down to the characters they use: `node host/pages/buildFont.mjs`. */
import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import subsetFont from 'subset-font';

const here = new URL('.', import.meta.url);
const font = '@fontsource/zcool-kuaile/files/zcool-kuaile-chinese-simplified-400-normal.woff2';
const texts = readdirSync(here)
  .filter((name) => name.endsWith('.ts'))
  .map((name) => readFileSync(new URL(name, here), 'utf8'));
const characters = [...new Set(texts.join(''))].filter((character) => character > '\u2010').join('');
const whole = readFileSync(createRequire(import.meta.url).resolve(font));
writeFileSync(new URL('text.woff2', here), await subsetFont(whole, characters, { targetFormat: 'woff2' }));
