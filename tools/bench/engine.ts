import { openBrowser } from '../browser.ts';
import { serveSources } from '../sources.ts';
import { median, tell } from './tell.ts';

interface Pair {
  engine: number;
  bare: number;
  ratio: number;
}

interface Bench {
  result: Promise<Record<'moving' | 'building', Pair>>;
  popups(from: number, to: number): Promise<number>;
}

const POPUPS = 1000;
/** Of so many popups each: what the browser compiles and keeps grows in the first ones, a leak in all. */
const ROUNDS = 8;
const FIRST = 3;

const sources = await serveSources();
const browser = await openBrowser();

async function measureEngine(): Promise<void> {
  const page = await browser.newPage();
  page.on('pageerror', (error) => console.log(error.stack));
  page.on('console', (message) => message.type() === 'error' && console.log(message.text()));
  await page.goto(`${sources.address}tools/bench/engine-page.html`);
  const { moving, building } = await page.evaluate(() => (window as unknown as Bench).result);
  const pair = ({ engine, bare, ratio }: Pair) =>
    `${engine.toFixed(2)} ms against ${bare.toFixed(2)} ms, ${ratio.toFixed(2)} times`;
  tell('500 moving nodes, 60 frames', pair(moving), 'at most 1.25 times bare PixiJS', moving.ratio <= 1.25);
  tell(
    '60-node prefab, built and destroyed 20 times',
    pair(building),
    'at most 1.5 times',
    building.ratio <= 1.5,
  );

  const devtools = await page.context().newCDPSession(page);
  const heap = async () => {
    // What the browser still compiles or tidies up would count as the game's.
    await page.waitForTimeout(300);
    await devtools.send('HeapProfiler.collectGarbage');
    return (await devtools.send('Runtime.getHeapUsage')).usedSize / 1024;
  };
  const open = (round: number) =>
    page.evaluate(
      ([from, to]) => (window as unknown as Bench).popups(from!, to!),
      [round * POPUPS, (round + 1) * POPUPS],
    );
  const textures: number[] = [];
  const heaps: number[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    textures.push(await open(round));
    heaps.push(await heap());
  }
  const growth = median(heaps.slice(FIRST).map((size, i) => size - heaps[FIRST + i - 1]!));
  const left = textures.at(-1)! - textures[0]!;
  tell(
    `${POPUPS} more popups opened and closed`,
    `heap ${growth.toFixed(0)} KB, ${left} textures in ${ROUNDS} times`,
    'at most 100 KB, and 2 textures',
    growth <= 100 && left <= 2,
  );
  await page.close();
}

await measureEngine();
await browser.close();
await sources.close();
