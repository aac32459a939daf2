import { once } from 'node:events';
import { createReadStream, existsSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { join } from 'node:path';
import { createGzip } from 'node:zlib';
import type { Browser } from 'playwright-core';
import { build } from 'vite';
import { openBrowser } from '../browser.ts';
import { median, tell } from './tell.ts';

// How soon the launch scene is on screen, against an empty PixiJS page: both from one production build.

const FOLDER = '.cache/bench';
const ROUNDS = 9;
const TYPES: Record<string, string> = {
  html: 'text/html',
  js: 'text/javascript',
  css: 'text/css',
  webp: 'image/webp',
  woff2: 'font/woff2',
};

function serve() {
  return createServer((request, response) => {
    const path = join(FOLDER, decodeURIComponent(new URL(request.url!, 'http://a').pathname));
    const type = TYPES[path.split('.').pop()!];
    if (!type || !existsSync(path)) {
      response.writeHead(404).end();
      return;
    }
    const isText = type.startsWith('text/');
    response.writeHead(200, { 'content-type': type, ...(isText && { 'content-encoding': 'gzip' }) });
    const file = createReadStream(path);
    (isText ? file.pipe(createGzip({ level: 6 })) : file).pipe(response);
  });
}

/** Milliseconds from the request of the page to the first frame that it draws, and the bytes that came until then. */
async function firstFrame(browser: Browser, address: string, call: 'clear' | 'drawElements') {
  const page = await browser.newPage({ viewport: { width: 384, height: 832 } });
  await page.addInitScript((call) => {
    const { prototype } = WebGL2RenderingContext;
    const original = prototype[call] as (...given: unknown[]) => void;
    (prototype as unknown as Record<string, unknown>)[call] = function (...given: unknown[]) {
      original.apply(this, given);
      if (Reflect.has(window, 'drawnAt')) return;
      const files = performance.getEntriesByType('resource') as PerformanceResourceTiming[];
      Object.assign(window, {
        drawnAt: performance.now(),
        files: files.map((file) => [file.name.split('/').pop(), file.encodedBodySize]),
      });
    };
  }, call);
  await page.goto(address);
  await page.waitForFunction(() => Reflect.has(window, 'drawnAt'));
  const result = await page.evaluate(() => {
    const { drawnAt, files } = window as unknown as { drawnAt: number; files: [string, number][] };
    return { drawnAt, files };
  });
  await page.close();
  return result;
}

await build({
  logLevel: 'error',
  build: {
    outDir: FOLDER,
    emptyOutDir: true,
    rolldownOptions: { input: ['index.html', 'tools/bench/empty.html'], output: { keepNames: true } },
  },
});
const server = serve().listen(0, '127.0.0.1');
await once(server, 'listening');
const address = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
const browser = await openBrowser();
const times = { game: [] as number[], empty: [] as number[] };
let files: [string, number][] = [];
for (let i = 0; i <= ROUNDS; i++) {
  const empty = await firstFrame(browser, `${address}/tools/bench/empty.html`, 'clear');
  const game = await firstFrame(browser, `${address}/index.html`, 'drawElements');
  files = game.files;
  // The first round warms the machine up.
  if (i === 0) continue;
  times.empty.push(empty.drawnAt);
  times.game.push(game.drawnAt);
}
const [game, empty] = [median(times.game), median(times.empty)];
const ratio = game / empty;
tell(
  'launch scene on screen',
  `${game.toFixed(0)} ms against ${empty.toFixed(0)} ms, ${ratio.toFixed(2)} times`,
  'at most 2 times an empty PixiJS page',
  ratio <= 2,
);
const total = files.reduce((sum, [, size]) => sum + size, 0);
tell('compressed bytes until then', `${(total / 1000).toFixed(0)} KB`, 'at most 500 KB', total <= 500_000);
for (const [name, size] of files.sort((a, b) => b[1] - a[1]).slice(0, 5))
  console.log(`  ${(size / 1000).toFixed(1).padStart(7)}  ${name}`);
await browser.close();
server.close();
