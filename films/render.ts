import { mkdirSync, readdirSync, writeFileSync } from 'node:fs';
import sharp from 'sharp';
import { openBrowser } from '../tools/browser.ts';
import { serveSources } from '../tools/sources.ts';
import type { Studio } from './stage/page.ts';
import type { Cue } from './stage/Stage.tsx';

/** In the page. */
declare const studio: Studio;

const FOLDER = '.cache/films';
/** In the list it is 304 wide, and like all pictures it has one and a half pixels for each. */
const COVER_WIDTH = 456;
const HELP = `npm run films [-- NAME …] [--strip] [--cover]
  Renders the films of these names, or all, into ${FOLDER}: the film, what the bean says, and its picture
  for the list.
  --strip shows them as stills on a sheet instead, and --cover draws only the pictures: both within seconds`;

async function main(): Promise<void> {
  const words = process.argv.slice(2);
  const all = readdirSync(import.meta.dirname).flatMap((file) => file.match(/^(.*)\.tsx$/)?.[1] ?? []);
  const named = words.filter((word) => !word.startsWith('--'));
  if (words.includes('--help') || named.some((name) => !all.includes(name))) {
    console.log(`${HELP}\n  ${all.join(', ')}`);
    return;
  }
  mkdirSync(FOLDER, { recursive: true });
  const sources = await serveSources();
  const browser = await openBrowser();
  const page = await browser.newPage({ viewport: { width: 768, height: 1024 } });
  page.setDefaultTimeout(0);
  page.on('console', (message) => {
    if (message.type() === 'error') console.log(message.text());
  });
  page.on('pageerror', (error) => console.log(error.stack));
  await page.goto(`${sources.address}films/stage/index.html`);
  for (const name of named.length ? named : all) {
    const file = `${FOLDER}/${name}`;
    if (words.includes('--strip')) {
      const strip = await page.evaluate((name) => studio.strip(name, 24, 8, 250), name);
      writeFileSync(`${file}-strip.png`, await smallPicture(strip));
      console.log(`${file}-strip.png`);
      continue;
    }
    const cover = await page.evaluate((name) => studio.cover(name), name);
    writeFileSync(`${file}.png`, await smallPicture(cover, COVER_WIDTH));
    if (words.includes('--cover')) continue;
    const { video, cues, seconds } = await page.evaluate((name) => studio.shoot(name), name);
    writeFileSync(`${file}.mp4`, Uint8Array.from(video));
    writeFileSync(`${file}.vtt`, captions(cues));
    console.log(`${file}.mp4  ${seconds.toFixed(1)} s  ${Math.round(video.length / 1000)} kB`);
  }
  await browser.close();
  await sources.close();
}

function smallPicture(address: string, width?: number): Promise<Buffer> {
  const picture = sharp(Buffer.from(address.slice(address.indexOf(',') + 1), 'base64'));
  return picture.resize({ width }).png({ palette: true }).toBuffer();
}

function captions(cues: readonly Cue[]): string {
  const clock = (seconds: number) => new Date(seconds * 1000).toISOString().slice(11, 23);
  const parts = cues.map(({ from, to, words }) => `${clock(from)} --> ${clock(to)}\n${words}\n`);
  return `WEBVTT\n\n${parts.join('\n')}`;
}

await main();
