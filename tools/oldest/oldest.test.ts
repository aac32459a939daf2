import { renameSync } from 'node:fs';
import { join } from 'node:path';
import type { Browser, Page } from 'playwright-core';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { travels } from '#curriculum/travels';
import type { Component } from '#engine';
import type { PVPEnterPage } from '../../assets/Script/battle/season/PVPEnterPage.ts';
import type { PVEGameController } from '../../assets/Script/level/play/PVEGameController.ts';
import { BuiltGame, beginAtTerm, leaveLevel, openLevel, seen, tap } from '../BuiltGame.ts';
import { findBrowser } from '../browser.ts';
import { lacking } from './lacking.ts';
import { openOldestBrowser } from './openOldestBrowser.ts';

/** In the page. */
declare const tumi: Component;
declare global {
  var pveGameController: PVEGameController | undefined;
}

/** A scene of the grade that the child chooses; nothing of it is shown before. */
const unseen = travels.find(({ type, row }) => type === 107 && row.gradeId === 3)!.row;

/** Each is asked for only where there is one, mostly by packages. */
const CAREFUL = [
  '.OffscreenCanvas',
  '.VideoFrame',
  '.cancelVideoFrameCallback',
  '.convertToBlob',
  '.displayHeight',
  '.displayWidth',
  '.estimate',
  '.fallback',
  '.pdfViewerEnabled',
  '.permissions',
  '.query',
  '.requestVideoFrameCallback',
  '.toBase64',
  'Intl.Segmenter',
  'OffscreenCanvas',
  'Uint8Array.fromHex',
  'VideoFrame',
];

let game: BuiltGame | undefined;
let oldest: Browser | undefined;

const hasBrowser = findBrowser() !== null;

beforeAll(async () => {
  if (!hasBrowser) return;
  game = await BuiltGame.start();
  oldest = await openOldestBrowser();
});

afterAll(async () => {
  await oldest?.close();
  await game?.stop();
});

test.runIf(hasBrowser)('the built game asks no browser for what the oldest lacks', () => {
  expect(lacking(join(game!.publicFolder, 'assets'))).toEqual(CAREFUL);
});

test.runIf(hasBrowser).for(['oldest', 'today'])(
  'a child plays its first minute, a battle, a film and a sheet in a browser: %s',
  async (age, { skip }) => {
    if (age === 'oldest' && !oldest) skip('no old browser');
    const page = await game!.openPhone({ browser: age === 'oldest' ? oldest : undefined });
    const failures: string[] = [];
    page.on('pageerror', (error) => failures.push(String(error.stack)));
    await page.goto('/');
    await beginAtTerm(page);
    await leaveLevel(page);

    // What was lost with the network comes when that is back, though older browsers remember each failed import.
    const lost = page.waitForEvent('requestfailed');
    await page.context().setOffline(true);
    await tap(page, 'PVPPage');
    await lost;
    await page.context().setOffline(false);
    await tap(page, 'HomePage');
    await tap(page, 'PVPPage');
    await page.waitForFunction(() => {
      const nodes = [...tumi.node.parent!.walk()];
      return nodes.some((node) => node.getComponent<PVPEnterPage>('PVPEnterPage')?.dataPrepared);
    });
    await tap(page, 'StartPlay');
    await seen(page, 'card_0');
    await tap(page, 'BackBtn');
    await tap(page, 'btn_negative');
    await tap(page, 'HomePage');

    await tap(page, 'BookPrint');
    await logIn(page);
    await tap(page, 'BookPrint');
    await tap(page, 'Preview');
    await page.waitForFunction(() => document.querySelector('.host-page [href^="blob:"]'));
    await page.evaluate(() => document.querySelector<HTMLElement>('.host-back')!.click());
    await tap(page, 'BackBtn');

    await tap(page, 'KonwledgeVideo');
    await tap(page, 'play');
    await page.waitForFunction(() => (document.querySelector('video')?.currentTime ?? 0) > 1);
    expect(failures).toEqual([]);
  },
);

// On a busy machine it may take minutes: OFFLINE=1 npx vitest run tools/oldest
test.runIf(hasBrowser && process.env.OFFLINE)(
  'after its first question a device opens the game without a network, and each newer version once it is whole',
  async () => {
    const browsers = oldest ? [undefined, oldest] : [undefined];
    let phones = await Promise.all(browsers.map((browser) => game!.openPhone({ browser })));
    const onEach = (act: (page: Page) => Promise<unknown>) => Promise.all(phones.map(act));
    const startAnew = async () => {
      phones = await Promise.all(
        phones.map(async (page) => {
          const next = await page.context().newPage();
          await page.close();
          await next.goto('/');
          return next;
        }),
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
    await startAnew();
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
    await startAnew();
    await onEach((page) =>
      page.evaluate(async () => {
        while ((await caches.keys()).length || (await navigator.serviceWorker.getRegistration()))
          await new Promise((resolve) => setTimeout(resolve, 200));
      }),
    );
  },
);

/** By the page's own means: the usual ones need a younger browser. */
async function logIn(page: Page): Promise<void> {
  await page.waitForFunction(() => document.querySelectorAll('.host-page input').length === 3);
  await page.evaluate(() => {
    const [mobile, code, agreed] = document.querySelectorAll<HTMLInputElement>('.host-page input');
    mobile!.value = '13800000000';
    code!.value = '135790';
    agreed!.checked = true;
    document.querySelector<HTMLElement>('.host-page .host-go')!.click();
  });
  await page.waitForFunction(() => !document.querySelector('.host-page'));
}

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
