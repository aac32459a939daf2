import { join } from 'node:path';
import type { Browser, Page } from 'playwright-core';
import { build } from 'vite';
import { LAUNCH_BYTES } from '../../assets/Script/app/launchedPart.ts';
import { startServer } from '../../server/main.ts';
import { openBrowser } from '../browser.ts';
import { median, tell } from './tell.ts';

// How soon the launch scene is on screen, against an empty PixiJS page: both from one production build.

const FOLDER = '.cache/bench';
const ROUNDS = 9;
/** A weak mobile network, in bytes a second, with the milliseconds that each request waits. */
const WEAK = { downloadThroughput: 400_000 / 8, uploadThroughput: 400_000 / 8, latency: 150 };

/** Asked for as soon as the picture is there; quick machines have it before they draw. */
const NEXT_PART = /^game-/;

interface Travelled {
  name: string;
  size: number;
  start: number;
}

/** Milliseconds from the request of the page to the first frame that it draws, and what came until then. */
async function firstFrame(
  browser: Browser,
  address: string,
  call: 'clear' | 'drawElements',
  prepare?: (page: Page) => Promise<unknown>,
) {
  const page = await browser.newPage({ viewport: { width: 384, height: 832 } });
  await prepare?.(page);
  await page.addInitScript((call) => {
    const { prototype } = WebGL2RenderingContext;
    const original = prototype[call] as (...given: unknown[]) => void;
    (prototype as unknown as Record<string, unknown>)[call] = function (...given: unknown[]) {
      original.apply(this, given);
      if (Reflect.has(window, 'drawnAt')) return;
      const files = ['navigation', 'resource'].flatMap(
        (kind) => performance.getEntriesByType(kind) as PerformanceResourceTiming[],
      );
      Object.assign(window, {
        drawnAt: performance.now(),
        files: files.map((file) => ({
          name: file.name.split('/').pop(),
          size: file.transferSize,
          start: file.startTime,
        })),
      });
    };
  }, call);
  await page.goto(address);
  await page.waitForFunction(() => Reflect.has(window, 'drawnAt'));
  const result = await page.evaluate(() => {
    const { drawnAt, files } = window as unknown as { drawnAt: number; files: Travelled[] };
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
// The build has made this a production process.
process.env.SERVER_SECRET ??= 'bench';
const server = await startServer({
  port: 0,
  host: '127.0.0.1',
  database: join(FOLDER, 'children.db'),
  publicFolder: FOLDER,
});
const browser = await openBrowser();
const times = { game: [] as number[], empty: [] as number[] };
let files: Travelled[] = [];
for (let i = 0; i <= ROUNDS; i++) {
  const empty = await firstFrame(browser, `${server.url}/tools/bench/empty.html`, 'clear');
  const game = await firstFrame(browser, `${server.url}/index.html`, 'drawElements');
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
const next = files.find(({ name }) => NEXT_PART.test(name))?.start ?? Number.POSITIVE_INFINITY;
const needed = files.filter(({ start }) => start < next);
const total = needed.reduce((sum, { size }) => sum + size, 0);
tell('bytes that it needs', `${(total / 1000).toFixed(0)} KB`, 'at most 300 KB', total <= 300_000);
for (const { name, size } of needed.sort((a, b) => b.size - a.size).slice(0, 5))
  console.log(`  ${(size / 1000).toFixed(1).padStart(7)}  ${name}`);

const { drawnAt } = await firstFrame(browser, `${server.url}/index.html`, 'drawElements', async (page) => {
  const network = await page.context().newCDPSession(page);
  await network.send('Network.emulateNetworkConditions', { offline: false, ...WEAK });
});
const seconds = drawnAt / 1000;
tell('the same at 400 kbit/s', `${seconds.toFixed(1)} s`, 'at most 8 s', seconds <= 8);

const page = await browser.newPage();
await page.goto(server.url);
const launched = await page.waitForFunction(`
  globalThis.tumi?.node.parent.children.some(({ name }) => name === 'LoginScene') &&
  performance
    .getEntriesByType('resource')
    .filter(({ name, initiatorType }) => /assets/.test(name) && !/mp3$/.test(name) && initiatorType === 'fetch')
    .reduce((sum, file) => sum + file.decodedBodySize, 0)`);
const share = Number(await launched.jsonValue()) / LAUNCH_BYTES;
tell(
  'bytes until the login scene',
  `${(share * 100).toFixed(0)} % of what the loading bar expects`,
  'between 80 and 120 %',
  Math.abs(share - 1) <= 0.2,
);
await browser.close();
await server.close();
