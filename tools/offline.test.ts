import { readFileSync, renameSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Page } from 'playwright-core';
import { afterAll, beforeAll, expect, onTestFinished, test } from 'vitest';
import { travels } from '#curriculum/travels';
import type { PVEGameController } from '../assets/Script/level/play/PVEGameController.ts';
import { BuiltGame, beginAtTerm, leaveLevel, openLevel, seen, tap } from './BuiltGame.ts';
import { findBrowser } from './browser.ts';
import { Front } from './Front.ts';
import { openOldestBrowser } from './oldest/openOldestBrowser.ts';
import { addFile } from './packaged.ts';

/** In the page. */
declare global {
  var pveGameController: PVEGameController | undefined;
}

/** A scene of the grade that the child chooses; nothing of it is shown before. */
const unseen = travels.find(({ type, row }) => type === 107 && row.gradeId === 3)!.row;

let game: BuiltGame | undefined;
let line: Front;

const hasBrowser = findBrowser() !== null;

beforeAll(async () => {
  if (!hasBrowser) return;
  game = await BuiltGame.start();
  line = await Front.of(game.port);
});
afterAll(async () => {
  line?.close();
  await game?.stop();
});

test.runIf(hasBrowser)('a device opens the game without a network, and gets each newer version', async () => {
  const oldest = await openOldestBrowser();
  onTestFinished(() => oldest?.close());
  const browsers = oldest ? [undefined, oldest] : [undefined];
  const phones = await Promise.all(browsers.map((browser) => game!.openPhone({ browser })));
  const onEach = <T>(act: (page: Page) => Promise<T>) => Promise.all(phones.map(act));
  const openAnew = () =>
    onEach(async (page) => {
      const next = await page.context().newPage();
      await page.close();
      phones[phones.indexOf(page)] = next;
      await next.goto(line.url);
    });
  const startAnew = async () => {
    await openAnew();
    await onEach((page) => seen(page, 'PageHomeNewMenu'));
    return onEach((page) => page.evaluate(versionOf));
  };
  await onEach(async (page) => {
    await page.context().addInitScript(() => performance.setResourceTimingBufferSize(2000));
    await page.goto(line.url);
    await beginAtTerm(page);
    await keepsAll(page);
  });
  const last = await phones[0]!.evaluate(versionOf);

  await game!.unplug();
  await startAnew();
  await onEach(async (page) => {
    await tap(page, 'PVPPage');
    // What needs the backend says so.
    await tap(page, 'Backup');
    await tap(page, 'HomePage');
  });

  await game!.plugIn();
  const assets = join(game!.publicFolder, 'assets');
  renameSync(assets, `${assets}-away`);
  await onEach(async (page) => {
    await openLevel(page, unseen.travelId);
    await page.waitForFunction(() => globalThis.pveGameController?.currentTopic);
    await leaveLevel(page);
  });
  renameSync(`${assets}-away`, assets);

  // Longer than any device waits, however busy the machine is.
  line.lateness = 8000;
  addFile(game!.publicFolder, 'assets/new-12345678.json', '{}');
  for (const version of await startAnew()) expect(version).toBe(last);
  line.lateness = 3000;
  const lost = await onEach((page) => page.evaluate(loseSound));
  await onEach(async (page) => {
    await openLevel(page, unseen.travelId);
    await keepsAll(page, last);
  });
  for (const version of await startAnew()) expect(version).not.toBe(last);
  for (const page of phones)
    expect(await page.evaluate(async (file) => !!(await caches.match(file)), lost[0]!)).toBe(true);

  // A release of which half is missing.
  line.lateness = 0;
  const page = join(game!.publicFolder, 'index.html');
  const whole = readFileSync(page, 'utf8');
  writeFileSync(page, whole.replace(/(packaged|index)-[\w-]{8}\./g, '$1-missing1.'));
  await openAnew();
  await onEach((page) => page.waitForFunction(tapAgain));
  await onEach((page) => seen(page, 'PageHomeNewMenu'));
  writeFileSync(page, whole);

  line.movedTo = game!.url;
  await openAnew();
  expect(phones.every((page) => page.url().startsWith(game!.url))).toBe(true);
  line.movedTo = '';

  // Taken back, it leaves nothing behind.
  await game!.upgrade({ VITE_OFFLINE: 'off' });
  await openAnew();
  await onEach((page) =>
    page.evaluate(async () => {
      const countFiles = async () => {
        const stores = await Promise.all((await caches.keys()).map((name) => caches.open(name)));
        return (await Promise.all(stores.map((store) => store.keys()))).flat().length;
      };
      while ((await navigator.serviceWorker.getRegistration()) || (await countFiles()))
        await new Promise((resolve) => setTimeout(resolve, 200));
    }),
  );
});

/** In the page. */
const versionOf = () => document.querySelector<HTMLElement>('[data-packaged]')!.dataset.packaged;

/** In the page: false as long as there is neither a game nor the button. */
function tapAgain(): boolean {
  // Where the server was late, the device's own version has opened already.
  if (!document.querySelector('#loading')) return true;
  const button = document.querySelector<HTMLElement>('#loading button:not([hidden])');
  // The page goes with it, and must have answered before.
  if (button) setTimeout(() => button.click());
  return !!button;
}

/** In the page: as browsers do with what is damaged. */
async function loseSound(): Promise<string> {
  const store = await caches.open('game-files');
  const { url } = (await store.keys()).find(({ url }) => url.endsWith('.mp3'))!;
  await store.delete(url);
  return url;
}

/** Waits until the device has every file of a version, for which it begins with the first question. */
const keepsAll = (page: Page, older = '') =>
  page.evaluate(async (older) => {
    const pause = { over: () => new Promise((resolve) => setTimeout(resolve, 200)) };
    const asked = () =>
      performance.getEntriesByType('resource').some(({ name }) => name === document.baseURI);
    while (!asked()) await pause.over();
    // The oldest browser draws slowly, and would do little else.
    window.requestAnimationFrame = () => 0;
    const store = await caches.open('game-files');
    const read = async () =>
      /data-packaged="(.+?)"/.exec((await (await store.match('./'))?.text()) ?? '')?.[1];
    for (let kept = await read(); !kept || kept === older; kept = await read()) await pause.over();
  }, older);
