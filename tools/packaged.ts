import { createHash } from 'node:crypto';
import { readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Plugin } from 'vite';
import { filesIn } from './lastBuild.ts';

/** In the order in which a device gets them: the program first, and the covers of films before the voice for those that have none. */
const KINDS = ['js', 'css', 'json', 'svg', 'webp', 'woff2', 'png', 'vtt', 'mp3', 'mp4'];
/** Before this name the page's own script gets the list's. */
const MARK = 'data-stand-ins=';

/** Takes the place of the worker that opens the game from the device, clears all away and goes. */
const FAREWELL = `self.addEventListener('install', () => self.skipWaiting());
self.addEventListener('activate', (event) => event.waitUntil(leave()));
async function leave() {
  for (const name of await caches.keys()) await caches.delete(name);
  await self.registration.unregister();
}
`;

const kindOf = (path: string) => KINDS.indexOf(path.slice(path.lastIndexOf('.') + 1));

/** Tells the page where the list of all that the game is made of lies: from it, devices know when they have everything. */
export function packagedFiles(): Plugin {
  let publicFolder = '';
  let isTakenBack = false;
  return {
    name: 'packaged-files',
    apply: 'build',
    enforce: 'post',
    configResolved({ publicDir, env }) {
      publicFolder = publicDir;
      isTakenBack = env.VITE_OFFLINE === 'off';
    },
    generateBundle: {
      order: 'post',
      handler(_, bundle) {
        const contents: Contents = new Map();
        for (const name of filesIn(publicFolder))
          if (!name.endsWith('Worker.js')) contents.set(name, readFileSync(join(publicFolder, name)));
        for (const file of Object.values(bundle))
          contents.set(file.fileName, file.type === 'chunk' ? file.code : file.source);
        const { fileName, source } = listOf(contents);
        this.emitFile({ type: 'asset', fileName, source });
        if (isTakenBack) {
          this.emitFile({ type: 'asset', fileName: 'patchWorker.js', source: FAREWELL });
          return;
        }
        for (const page of Object.values(bundle))
          if (page.type === 'asset' && page.fileName.endsWith('.html'))
            page.source = String(page.source).replace(MARK, `data-packaged="./${fileName}" ${MARK}`);
      },
    },
  };
}

type Contents = Map<string, string | Uint8Array>;

const hashOf = (content: string | Uint8Array) =>
  createHash('sha256').update(content).digest('hex').slice(0, 16);

type PackagedFile = readonly [path: string, size: number, hash: string];

/** The list of a game with these files, under a name that goes with it. */
export function listOf(contents: Contents): { fileName: string; source: string } {
  const files = [...contents]
    .filter(([path]) => kindOf(path) >= 0)
    .map(([path, content]) => [path, Buffer.byteLength(content), hashOf(content)] as const)
    .sort(([a, size], [b, other]) => kindOf(a) - kindOf(b) || size - other);
  return nameList(files);
}

function nameList(files: readonly PackagedFile[]): { fileName: string; source: string } {
  const source = JSON.stringify(files);
  return { fileName: `assets/packaged-${hashOf(source).slice(0, 8)}.json`, source };
}

/** Makes another version of a built game, which differs by one file. */
export function addFile(publicFolder: string, path: string, content: string): void {
  const page = join(publicFolder, 'index.html');
  const html = readFileSync(page, 'utf8');
  const [, last] = /data-packaged="(.+?)"/.exec(html)!;
  const files: PackagedFile[] = JSON.parse(readFileSync(join(publicFolder, last!), 'utf8'));
  const { fileName, source } = nameList([...files, [path, Buffer.byteLength(content), hashOf(content)]]);
  writeFileSync(join(publicFolder, path), content);
  writeFileSync(join(publicFolder, fileName), source);
  writeFileSync(page, html.replace(last!, `./${fileName}`));
}
