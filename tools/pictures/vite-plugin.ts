import { execFile } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { promisify } from 'node:util';
import type { Plugin, ViteDevServer } from 'vite';
import type { PictureIndex } from './build.ts';

const MODULE = 'virtual:pictures';
const RESOLVED = `\0${MODULE}`;

/** The index as a module: the bundler turns each page's import into its final address. */
function moduleCode(cache: string): string {
  const index = join(cache, 'index.json');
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

/** Draws the pictures before the game is served, built or tested, and again whenever a drawing changes. */
export function pictures(): Plugin {
  let root = '';
  let building: Promise<void> | null = null;

  async function build(): Promise<void> {
    const script = join(root, 'tools/pictures/build.ts');
    const { stderr } = await promisify(execFile)(process.execPath, ['--import', 'tsx', script], {
      cwd: root,
    }).catch((error: { stderr: string }) => error);
    if (stderr) console.error(stderr.trim());
  }

  async function rebuild(server: ViteDevServer): Promise<void> {
    await building;
    building = build();
    await building;
    const module = server.moduleGraph.getModuleById(RESOLVED);
    if (module) server.moduleGraph.invalidateModule(module);
    server.ws.send({ type: 'full-reload' });
  }

  return {
    name: 'pictures',
    configResolved(config) {
      root = config.root;
    },
    resolveId: (id) => (id === MODULE ? RESOLVED : undefined),
    async load(id) {
      if (id !== RESOLVED) return undefined;
      building ??= build();
      await building;
      return moduleCode(join(root, '.cache/pictures'));
    },
    configureServer(server) {
      const drawings = join(root, 'assets/resources/Texture/');
      let timer: NodeJS.Timeout | undefined;
      server.watcher.on('all', (_event, file) => {
        if (!file.startsWith(drawings) || file.endsWith('.d.ts')) return;
        clearTimeout(timer);
        timer = setTimeout(() => rebuild(server), 100);
      });
    },
  };
}
