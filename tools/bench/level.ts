import { openBrowser } from '../browser.ts';
import { serveSources } from '../sources.ts';
import { tell } from './tell.ts';

// What a child feels while it plays: how soon the screen answers, how much work a frame is, and whether it gets slower.

interface Bench {
  ready: Promise<void>;
  types: number[];
  frames(type: number): Promise<{ mean: number; worst: number }>;
  strikes(): Promise<{ mean: number; worst: number }>;
  answerDelay(): Promise<{ digit: number; verdict: number }>;
  playMany(count: number): Promise<{ textures: number; nodes: number }>;
}
declare const window: unknown;

const LEVELS = 200;

const sources = await serveSources();
const browser = await openBrowser();
const page = await browser.newPage();
page.on('pageerror', (error) => console.log(error.stack));
page.on('console', (message) => message.type() === 'error' && console.log(message.text()));
await page.goto(`${sources.address}tools/bench/level-page.html`);
await page.evaluate(() => (window as Bench).ready);

const { digit, verdict } = await page.evaluate(() => (window as Bench).answerDelay());
tell('key to its digit', `${digit} frame`, 'the next frame', digit <= 1);
tell('last digit to the verdict', `${verdict} frame`, 'the next frame', verdict <= 1);

const costs: { type: number; mean: number; worst: number }[] = [];
const types = await page.evaluate(() => (window as Bench).types);
for (const type of types)
  costs.push({ type, ...(await page.evaluate((type) => (window as Bench).frames(type), type)) });
const slowest = costs.sort((a, b) => b.mean - a.mean)[0]!;
const longest = costs.sort((a, b) => b.worst - a.worst)[0]!;
const count = `${costs.length} question types`;
tell(
  `a frame while answering, ${count}`,
  `${slowest.mean.toFixed(2)} ms for type ${slowest.type}`,
  'at most 2 ms',
  slowest.mean <= 2,
);
tell(
  `the longest frame, ${count}`,
  `${longest.worst.toFixed(1)} ms for type ${longest.type}`,
  'at most 8 ms',
  longest.worst <= 8,
);

const { mean, worst } = await page.evaluate(() => (window as Bench).strikes());
tell(
  'a frame of a strike in a battle, and the longest',
  `${mean.toFixed(2)} ms, ${worst.toFixed(1)} ms`,
  'at most 2 ms and 8 ms',
  mean <= 2 && worst <= 8,
);

const devtools = await page.context().newCDPSession(page);
const play = async (count: number) => {
  const left = await page.evaluate((count) => (window as Bench).playMany(count), count);
  await page.waitForTimeout(300);
  await devtools.send('HeapProfiler.collectGarbage');
  return { ...left, heap: (await devtools.send('Runtime.getHeapUsage')).usedSize / 1024 };
};
// Each type once: what it brings with it stays.
const before = await play(types.length);
const after = await play(LEVELS);
const [heap, textures, nodes] = (['heap', 'textures', 'nodes'] as const).map(
  (what) => after[what] - before[what],
);
tell(
  `${LEVELS} levels one after another`,
  `heap ${heap!.toFixed(0)} KB, ${textures} textures, ${nodes} nodes more than after the first ${types.length}`,
  'no lasting growth',
  // Most of it is the browser's: compiled code, and what it tells its inspector.
  heap! < 1500 && textures! <= 2 && nodes! <= 0,
);
await browser.close();
await sources.close();
