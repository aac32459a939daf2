import { appendFileSync, readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { join, resolve } from 'node:path';
import type { Plugin } from 'vite';

const require = createRequire(import.meta.url);
const read = (file: string) => readFileSync(require.resolve(file), 'utf8').trim();

const MIT = `Permission is hereby granted, free of charge, to any person obtaining a copy of this software and associated documentation files (the "Software"), to deal in the Software without restriction, including without limitation the rights to use, copy, modify, merge, publish, distribute, sublicense, and/or sell copies of the Software, and to permit persons to whom the Software is furnished to do so, subject to the following conditions:

The above copyright notice and this permission notice shall be included in all copies or substantial portions of the Software.

THE SOFTWARE IS PROVIDED "AS IS", WITHOUT WARRANTY OF ANY KIND, EXPRESS OR IMPLIED, INCLUDING BUT NOT LIMITED TO THE WARRANTIES OF MERCHANTABILITY, FITNESS FOR A PARTICULAR PURPOSE AND NONINFRINGEMENT. IN NO EVENT SHALL THE AUTHORS OR COPYRIGHT HOLDERS BE LIABLE FOR ANY CLAIM, DAMAGES OR OTHER LIABILITY, WHETHER IN AN ACTION OF CONTRACT, TORT OR OTHERWISE, ARISING FROM, OUT OF OR IN CONNECTION WITH THE SOFTWARE OR THE USE OR OTHER DEALINGS IN THE SOFTWARE.`;

/** What others made and players get, but no package of the program: add pictures, fonts and voices here. */
const works: { name: string; licence: string; notice: string }[] = [
  { name: 'Fredoka, a font', licence: 'OFL-1.1', notice: read('@fontsource/fredoka/LICENSE') },
  { name: 'ZCOOL KuaiLe, a font', licence: 'OFL-1.1', notice: read('@fontsource/zcool-kuaile/LICENSE') },
  {
    name: 'Fluent Emoji, pictures',
    licence: 'MIT',
    notice: `Copyright (c) Microsoft Corporation.\n\n${MIT}`,
  },
  {
    name: 'The recorded voice',
    licence: 'CC-BY-3.0',
    notice: `Spoken by 羅竺, recorded by the recording group of 徵音梅林 (ChionMeilin with the vocal source from Chu Lo).
Licence: https://creativecommons.org/licenses/by/3.0/
Changed: the syllables were cut, made equally loud, completed from each other, and are joined into sentences.`,
  },
];

/** Beside the game, for everybody to read. */
const FILE = 'licences.txt';

/** Writes the notices of all that players get: the builder knows the packages, the table above the rest. */
export function licences(): Plugin {
  let folder = '';
  return {
    name: 'licences',
    apply: 'build',
    config: () => ({ build: { license: { fileName: FILE } } }),
    configResolved({ root, build }) {
      folder = resolve(root, build.outDir);
    },
    writeBundle() {
      const notices = works.map(({ name, licence, notice }) => `\n## ${name} (${licence})\n\n${notice}\n`);
      appendFileSync(join(folder, FILE), notices.join(''));
    },
  };
}
