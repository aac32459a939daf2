import { mkdirSync } from 'node:fs';
import type { Page } from 'playwright-core';
import { openBrowser } from '../browser.ts';
import { serveSources } from '../sources.ts';

const SIZES = { phone: [768, 1663], short: [768, 1365], tablet: [768, 1024] } as const;
const FOLDER = '.cache/look';
const HELP = `npm run look -- NAME [--tap NODE] [--wait SECONDS] [--text NODE=TEXT] [--size phone|short|tablet]
  NAME: a prefab's path ("Prefabs/Popup/Dialog"), a scene ("NewMainScene"), the number of a question type,
  or a subject in tools/look/subjects
  taps, waits and texts happen in their order; every size is shown unless --size names one`;

interface Act {
  kind: 'tap' | 'wait' | 'text';
  value: string;
}

function readArguments(words: string[]): { name: string; acts: Act[]; sizes: (keyof typeof SIZES)[] } {
  const acts: Act[] = [];
  let name = '';
  let sizes: (keyof typeof SIZES)[] = ['phone', 'tablet'];
  for (let i = 0; i < words.length; i++) {
    const word = words[i]!;
    if (!word.startsWith('--')) name = word;
    else if (word === '--size') sizes = [words[++i] as keyof typeof SIZES];
    else acts.push({ kind: word.slice(2) as Act['kind'], value: words[++i] ?? '' });
  }
  return { name, acts, sizes };
}

async function main(): Promise<void> {
  const { name, acts, sizes } = readArguments(process.argv.slice(2));
  if (!name) {
    console.log(HELP);
    return;
  }
  const sources = await serveSources();
  const browser = await openBrowser();
  mkdirSync(FOLDER, { recursive: true });
  for (const size of sizes) {
    const [width, height] = SIZES[size];
    const page = await browser.newPage({
      viewport: { width: width / 2, height: Math.round(height / 2) },
      deviceScaleFactor: 2,
    });
    page.on('console', (message) => {
      if (message.type() === 'error' || message.type() === 'warning')
        console.log(`${size}: ${message.text()}`);
    });
    page.on('pageerror', (error) => console.log(`${size}: ${error.stack}`));
    await page.goto(`${sources.address}tools/look/index.html?show=${encodeURIComponent(name)}`);
    await page.evaluate(() => (window as unknown as { look: Promise<void> }).look);
    await page.waitForTimeout(700);
    for (const act of acts) await carryOut(page, act);
    const file = `${FOLDER}/${name.replaceAll('/', '-')}-${size}.png`;
    await page.screenshot({ path: file });
    console.log(file);
  }
  await browser.close();
  await sources.close();
}

async function carryOut(page: Page, act: Act): Promise<void> {
  if (act.kind === 'wait') {
    await page.waitForTimeout(Number(act.value) * 1000);
    return;
  }
  const [path = '', text = ''] = act.value.split('=');
  const place = await page.evaluate(
    ([path, text, kind]) => {
      const { stage } = window as unknown as { stage: typeof import('#engine').director };
      for (const node of stage.world.walk()) {
        const found = node.name === path ? node : node.getChildByName(path!);
        if (!found) continue;
        if (kind === 'text') Object.assign(found.getComponent('Label')!, { text });
        const box = found.boxInWorld;
        return { x: box.x + box.width / 2, y: stage.height - box.y - box.height / 2 };
      }
      throw new Error(`nothing named "${path}"`);
    },
    [path, text, act.kind],
  );
  if (act.kind === 'tap') await page.mouse.click(place.x / 2, place.y / 2);
  await page.waitForTimeout(100);
}

await main();
