import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Plugin } from 'vite';
import { generatedModule } from '../generated-module.ts';
import type { FontIndex } from './build.ts';
import { charactersOf } from './characters.ts';

const indexOf = (root: string) => join(root, '.cache/fonts/index.json');

function readIndex(root: string): FontIndex {
  return JSON.parse(readFileSync(indexOf(root), 'utf8'));
}

function moduleCode(root: string): string {
  const { faces, fullWidth, widths } = readIndex(root);
  const imports = faces.map(({ url }, i) => `import face${i} from '/.cache/fonts/${url}?url&no-inline';`);
  const list = faces.map(
    ({ family, first, range = '' }, i) =>
      `{ family: '${family}', first: ${first}, range: '${range}', url: face${i} }`,
  );
  return `${imports.join('\n')}
export const faces = [${list.join(', ')}];
export const fullWidth = ${fullWidth};
export const widths = ${JSON.stringify(widths)};`;
}

function hasNewCharacters(file: string, root: string): boolean {
  if (!existsSync(file)) return false;
  if (!existsSync(indexOf(root))) return true;
  const { characters } = readIndex(root);
  return charactersOf(file).some((one) => !characters.includes(one));
}

/** Cuts the fonts down to the characters that the sources use. */
export function fonts(): Plugin {
  return generatedModule({
    name: 'fonts',
    script: 'tools/fonts/build.ts',
    code: moduleCode,
    concerns: hasNewCharacters,
  });
}
