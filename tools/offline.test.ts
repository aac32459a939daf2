import { readFileSync, renameSync } from 'node:fs';
import { join } from 'node:path';
import type { Page } from 'playwright-core';
import { afterAll, beforeAll, expect, onTestFinished, test } from 'vitest';
import { travels } from '#curriculum/travels';
import type { PVEGameController } from '../assets/Script/level/play/PVEGameController.ts';
import { BuiltGame, beginAtTerm, leaveLevel, openLevel, seen, tap } from './BuiltGame.ts';
import { findBrowser } from './browser.ts';
import { openOldestBrowser } from './oldest/openOldestBrowser.ts';

/** In the page. */
declare global {
  var pveGameController: PVEGameController | undefined;
}

/** A scene of the grade that the child chooses; nothing of it is shown before. */
const unseen = travels.find(({ type, row }) => type === 107 && row.gradeId === 3)!.row;

let game: BuiltGame | undefined;

const hasBrowser = findBrowser() !== null;

beforeAll(async () => {
  if (hasBrowser) game = await BuiltGame.start();
});
afterAll(() => game?.stop());

test.runIf(hasBrowser)(
  'after its first question a device opens the game without a network, and each newer version once it is whole',
  async () => {
    const oldest = await openOldestBrowser();
    onTestFinished(() => oldest?.close());
    const browsers = oldest ? [undefined, oldest] : [undefined];
    const phones = await Promise.all(browsers.map((browser) => game!.openPhone({ browser })));
    const onEach = (act: (page: Page) => Promise<unknown>) => Promise.all(phones.map(act));
    const startAnew = () =>
      onEach(async (page) => {
        const next = await page.context().newPage();
        await page.close();
        phones[phones.indexOf(page)] = next;
        await next.goto('/');
      });
    // On a busy machine the newest page may come too late at first.
    const startNewest = async () => {
      const newest = readFileSync(join(game!.publicFolder, 'index.html'), 'utf8');
      do await startAnew();
      while (
        !(await Promise.all(phones.map((page) => page.evaluate(versionOf)))).every((version) =>
          newest.includes(version!),
        )
      );
    };
    await onEach(async (page) => {
      await page.context().addInitScript(() => performance.setResourceTimingBufferSize(2000));
      await page.goto('/');
      await beginAtTerm(page);
      await keepsAll(page);
    });

    await game!.unplug();
    await startAnew();
    await onEach(async (page) => {
      await seen(page, 'PageHomeNewMenu');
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

    await game!.upgrade({ VITE_ICP_RECORD_NUMBER: '1' });
    await startNewest();
    await onEach(async (page) => {
      await seen(page, 'PageHomeNewMenu');
      await openLevel(page, unseen.travelId);
      await keepsAll(page);
    });
    const newest = await phones[0]!.evaluate(versionOf);
    await game!.unplug();
    await startAnew();
    await onEach(async (page) => {
      await seen(page, 'PageHomeNewMenu');
      expect(await page.evaluate(versionOf)).toBe(newest);
    });

    // Taken back, it leaves nothing behind.
    await game!.plugIn();
    await game!.upgrade({ VITE_OFFLINE: 'off' });
    await startNewest();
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
  },
);

/** In the page. */
const versionOf = () => document.querySelector<HTMLElement>('[data-packaged]')!.dataset.packaged;

/** Waits until the device has every file of the version that it shows, for which it begins with the first question. */
const keepsAll = (page: Page) =>
  page.evaluate(async () => {
    const pause = { over: () => new Promise((resolve) => setTimeout(resolve, 200)) };
    const { packaged } = document.querySelector<HTMLElement>('[data-packaged]')!.dataset;
    while (!performance.getEntriesByName(new URL(packaged!, document.baseURI).href).length)
      await pause.over();
    // The oldest browser draws slowly, and would do little else.
    window.requestAnimationFrame = () => 0;
    const store = await caches.open('game-files');
    while (!(await (await store.match('./'))?.text())?.includes(packaged!)) await pause.over();
  });
