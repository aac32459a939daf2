import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { Node } from '#engine';
import { judge } from '../../server/workbook/judge/judge.ts';
import { photograph } from '../../server/workbook/samples/photograph.ts';
import { printWorkbook } from '../../server/workbook/workbook.ts';
import { BuiltGame, beginAtTerm, leaveLevel, tap } from '../BuiltGame.ts';
import { Trace } from './Trace.ts';
import { median, tell } from './tell.ts';

// How long a parent waits: for the page, for a workbook to print, and for a photographed sheet.

const ROUNDS = 5;
/** Twenty pages, the most that a workbook has. */
const BOOK = 'G3-2-4-10.pdf';

/** Milliseconds of one core. */
async function cost(work: () => Promise<unknown>): Promise<number> {
  const before = process.cpuUsage();
  await work();
  const { user, system } = process.cpuUsage(before);
  return (user + system) / 1000;
}

/** The first time pays for fonts and programs that stay open. */
async function usual(work: () => Promise<unknown>): Promise<number> {
  const times: number[] = [];
  for (let i = 0; i <= ROUNDS; i++) times.push(await cost(work));
  return median(times.slice(1));
}

let size = 0;
const print = await usual(async () => {
  size = (await printWorkbook(BOOK))!.pdf.length;
});
tell('a workbook of 20 pages', `${print.toFixed(0)} ms`, 'at most 300 ms', print <= 300);
tell('its size', `${Math.round(size / 1024)} KB`, 'at most 1024 KB', size <= 1024 ** 2);

const folder = mkdtempSync(join(tmpdir(), 'photo-'));
const photo = join(folder, 'sheet.jpg');
writeFileSync(photo, await photograph('wrong'));
const { sheets } = (await printWorkbook('G2-1-1-5.pdf'))!;
const exercisesOf = async (code: string) => sheets.find((sheet) => sheet.code === code)?.exercises;
const judged = await usual(() => judge(photo, exercisesOf));
rmSync(folder, { recursive: true });
tell('a photographed sheet', `${judged.toFixed(0)} ms`, 'at most 1500 ms', judged <= 1500);

const game = await BuiltGame.start();
const page = await game.openPhone();
await page.goto('/');
await beginAtTerm(page);
await leaveLevel(page);
await page.waitForTimeout(1500);
const trace = await Trace.of(page, async () => {
  await page.evaluate(() => {
    addEventListener('pointerdown', () => performance.mark('tapped'), { capture: true, once: true });
    void (async () => {
      const world = (window as unknown as { tumi: { node: Node } }).tumi.node.parent!;
      while (![...world.walk()].some((node) => node.name === 'PageParentsCenter' && node.activeInHierarchy))
        await new Promise(requestAnimationFrame);
      performance.mark('seen');
    })();
  });
  await tap(page, 'ParentsCenterPage');
  await page.waitForFunction(() => performance.getEntriesByName('seen').length > 0);
});
const opened = trace.time('tapped', 'seen');
tell("parents' page after the tap", `${opened.toFixed(0)} ms`, 'at most 300 ms', opened <= 300);
await game.stop();
