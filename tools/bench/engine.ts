import { openBrowser } from '../browser.ts';
import { serveSources } from '../sources.ts';
import { tell } from './tell.ts';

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
const WARM_UP = 100;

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
  const open = (from: number, to: number) =>
    page.evaluate(([from, to]) => (window as unknown as Bench).popups(from!, to!), [from, to]);
  const texturesBefore = await open(0, WARM_UP);
  const heapBefore = await heap();
  const textures = (await open(WARM_UP, POPUPS)) - texturesBefore;
  const growth = (await heap()) - heapBefore;
  tell(
    `${POPUPS} popups opened and closed`,
    `heap ${growth.toFixed(0)} KB, ${textures} textures more than after ${WARM_UP}`,
    'no lasting growth',
    growth < 300 && textures <= 2,
  );
  await page.close();
}

await measureEngine();
await browser.close();
await sources.close();
