import { mkdirSync } from 'node:fs';
import type { Browser, Page } from 'playwright-core';
import sharp from 'sharp';
import { openBrowser, PATIENCE } from '../browser.ts';
import { serveSources } from '../sources.ts';
import type { LookPage } from './page.ts';

/** In the page. */
declare const stage: LookPage;

const SIZES = {
  phone: [768, 1663],
  short: [768, 1365],
  tablet: [768, 1024],
  long: [768, 1707],
  notch: [768, 1664],
} as const;
/** Page pixels that an island, and the line along the lower edge, take of the window. */
const NOTCH = { top: 58, topMax: 58, bottom: 33, bottomMax: 33 };
const FOLDER = '.cache/look';
const AT_ONCE = 3;
const HELP = `npm run look -- NAME [--tap NODE] [--drag NODE=NODE] [--wait SECONDS] [--text NODE=TEXT]
  [--size phone|short|tablet|long|notch]
  NAME: a prefab's path ("Prefabs/Popup/Dialog"), a scene ("NewMainScene"), the number of a question type,
  or a subject in tools/look/subjects
  taps, drags, waits and texts happen in their order; every size is shown unless --size names one
  A question type asks a question of the curriculum: [--level CHAPTER] [--nth 1 to 10], or [--topic TEXT --answer TEXT];
  --guide yes shows how a child is guided at the first time, --opening first (or again) how a scene begins,
  --book ANSWER the card in the wrong-question book
  Several looks take little longer than one and come on one sheet as well: npm run look -- 29 + 30 --nth 10 + 41`;
const QUESTION = ['level', 'nth', 'topic', 'answer', 'guide', 'opening', 'book'];

interface Act {
  kind: 'tap' | 'drag' | 'wait' | 'text';
  value: string;
}

interface Look {
  name: string;
  address: URLSearchParams;
  acts: Act[];
  sizes: (keyof typeof SIZES)[];
}

function readArguments(words: string[]): Look {
  const address = new URLSearchParams();
  const acts: Act[] = [];
  let name = '';
  let sizes: (keyof typeof SIZES)[] = ['phone', 'tablet'];
  for (let i = 0; i < words.length; i++) {
    const word = words[i]!;
    if (!word.startsWith('--')) name = word;
    else if (word === '--size') sizes = [words[++i] as keyof typeof SIZES];
    else if (QUESTION.includes(word.slice(2))) address.set(word.slice(2), words[++i] ?? '');
    else acts.push({ kind: word.slice(2) as Act['kind'], value: words[++i] ?? '' });
  }
  address.set('show', name);
  return { name, address, acts, sizes };
}

async function main(): Promise<void> {
  const words = process.argv.slice(2);
  const looks = words
    .join('\n')
    .split('\n+\n')
    .map((part) => readArguments(part.split('\n')));
  if (!looks[0]?.name) {
    console.log(HELP);
    return;
  }
  const sources = await serveSources();
  const browser = await openBrowser();
  mkdirSync(FOLDER, { recursive: true });
  const pictures = looks.flatMap((look, index) => {
    const nth = looks.length > 1 ? `-${index + 1}` : '';
    return look.sizes.map((size) => {
      const file = `${FOLDER}/${look.name.replaceAll('/', '-')}${nth}-${size}.png`;
      return { look, size, file };
    });
  });
  const files = pictures.map(({ file }) => file);
  const left = pictures.values();
  const takeSome = async () => {
    for (const { look, size, file } of left) {
      await takePicture(browser, sources.address, look, size, file);
      console.log(file);
    }
  };
  await Promise.all(Array.from({ length: AT_ONCE }, takeSome));
  await browser.close();
  await sources.close();
  if (looks.length > 1) console.log(await onOneSheet(files));
}

async function takePicture(
  browser: Browser,
  server: string,
  { address, acts }: Look,
  size: keyof typeof SIZES,
  file: string,
): Promise<void> {
  const [width, height] = SIZES[size];
  const page = await browser.newPage({
    viewport: { width: width / 2, height: Math.round(height / 2) },
    deviceScaleFactor: 2,
  });
  page.setDefaultTimeout(PATIENCE);
  page.on('console', (message) => {
    if (message.type() === 'error' || message.type() === 'warning') console.log(`${size}: ${message.text()}`);
  });
  page.on('pageerror', (error) => console.log(`${size}: ${error.stack}`));
  if (size === 'notch') {
    const device = await page.context().newCDPSession(page);
    await device.send('Emulation.setSafeAreaInsetsOverride', { insets: NOTCH });
  }
  await page.goto(`${server}tools/look/index.html?${address}`);
  await page.evaluate(() => stage.look);
  await page.evaluate(() => stage.settle());
  for (const act of acts) await carryOut(page, act);
  await page.screenshot({ path: file });
  await page.close();
}

/** All pictures side by side, half as large. */
async function onOneSheet(files: string[]): Promise<string> {
  const column = SIZES.phone[0] / 2 + 12;
  const pictures = await Promise.all(
    files.map(async (input, index) => ({
      input: await sharp(input)
        .resize({ width: column - 12 })
        .toBuffer(),
      left: (index % 6) * column,
      top: Math.floor(index / 6) * (SIZES.long[1] / 2 + 12),
    })),
  );
  const file = `${FOLDER}/sheet.png`;
  const background = '#7a7a7a';
  const width = Math.min(files.length, 6) * column;
  const height = Math.ceil(files.length / 6) * Math.ceil(SIZES.long[1] / 2 + 12);
  const sheet = sharp({ create: { width, height, channels: 3, background } });
  await sheet
    .composite(pictures.map((picture) => ({ ...picture, top: Math.round(picture.top) })))
    .png()
    .toFile(file);
  return file;
}

async function carryOut(page: Page, act: Act): Promise<void> {
  const [first = '', second = ''] = act.value.split('=');
  if (act.kind === 'wait') await page.evaluate((seconds) => stage.wait(seconds), Number(act.value));
  else if (act.kind === 'tap') {
    const { x, y } = await placeOf(page, act.value);
    await page.mouse.click(x, y);
  } else if (act.kind === 'drag') {
    const [from, to] = [await placeOf(page, first), await placeOf(page, second)];
    await page.mouse.move(from.x, from.y);
    await page.mouse.down();
    await page.mouse.move(to.x, to.y, { steps: 12 });
    await page.mouse.up();
  } else await page.evaluate(([path, text]) => stage.write(path!, text!), [first, second]);
  await page.waitForTimeout(100);
}

/** The middle of a node, in pixels of the page, which has half the game's units. */
async function placeOf(page: Page, path: string): Promise<{ x: number; y: number }> {
  const { x, y } = await page.evaluate((path) => stage.placeOf(path), path);
  return { x: x / 2, y: y / 2 };
}

await main();
