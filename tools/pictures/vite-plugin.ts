import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Plugin } from 'vite';
import { generatedModule } from '../generated-module.ts';
import type { PictureIndex } from './build.ts';

/** The index as a module: the bundler turns each page's import into its final address. */
function moduleCode(root: string): string {
  const index = join(root, '.cache/pictures/index.json');
  // The build has said what went wrong; the game then runs without pictures.
  const { pages, pictures }: PictureIndex = existsSync(index)
    ? JSON.parse(readFileSync(index, 'utf8'))
    : { pages: [], pictures: {} };
  const imports = pages.map(
    ({ file }, i) => `import page${i} from '/.cache/pictures/pages/${file}?url&no-inline';`,
  );
  const list = pages.map(({ width, height }, i) => `{ url: page${i}, width: ${width}, height: ${height} }`);
  return `${imports.join('\n')}
export const pages = [${list.join(', ')}];
export const pictures = JSON.parse(${JSON.stringify(JSON.stringify(pictures))});`;
}

/** Packs the drawings into atlases. */
export function pictures(): Plugin {
  return generatedModule({
    name: 'pictures',
    script: 'tools/pictures/build.ts',
    code: moduleCode,
    concerns: (file, root) =>
      file.startsWith(join(root, 'assets/resources/')) && /\.(svg|svg\.ts|emoji\.json)$/.test(file),
  });
}
