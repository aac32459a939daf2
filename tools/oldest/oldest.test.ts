/*
 * Checks the built game against the oldest browsers in two ways. One test reads the built scripts
 * and compares what they ask for with a fixed list; the other plays through the game twice, once
 * in an old Chromium and once in the browser of today. Both share one started game, which is set
 * up before them and stopped after them. The play-through is a single chain: each step starts from
 * the screen that the step before it left open, so its order matters.
 */
import { join } from 'node:path';
import type { Browser, Page } from 'playwright-core';
import { afterAll, beforeAll, expect, test } from 'vitest';
import type { Component } from '#engine';
import type { PVPEnterPage } from '../../assets/Script/battle/season/PVPEnterPage.ts';
import { BuiltGame, beginAtTerm, leaveLevel, seen, tap } from '../BuiltGame.ts';
import { findBrowser } from '../browser.ts';
import { lacking } from './lacking.ts';
import { openOldestBrowser } from './openOldestBrowser.ts';

/** In the page. */
declare const tumi: Component;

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

/**
 * Both stay undefined where no browser is found, which is why the cleanup asks with `?.`.
 */
let game: BuiltGame | undefined;
let oldest: Browser | undefined;

/**
 * Worked out while the file loads, because `runIf` needs the answer before `beforeAll` has run.
 */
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
  // The match is exact both ways: a newly lacking name fails, and so does a listed name that the
  // build no longer asks for. `lacking` sorts its result, so the list has to stay in that order,
  // with dots before capitals.
  expect(lacking(join(game!.publicFolder, 'assets'))).toEqual(CAREFUL);
});

test.runIf(hasBrowser).for(['oldest', 'today'])(
  'a child plays its first minute, a battle, a film and a sheet in a browser: %s',
  async (age, { skip }) => {
    // Only known once `beforeAll` has run, so the skip happens here and not in `runIf`.
    if (age === 'oldest' && !oldest) skip('no old browser');
    const page = await game!.openPhone({ browser: age === 'oldest' ? oldest : undefined });
    const failures: string[] = [];
    // Errors in the page don't stop the steps; they are gathered here and compared at the very
    // end.
    page.on('pageerror', (error) => failures.push(String(error.stack)));
    await page.goto('/');
    await beginAtTerm(page);
    await leaveLevel(page);

    // What was lost with the network comes when that is back, though older browsers remember each failed import.
    const lost = page.waitForEvent('requestfailed');
    // The wait for a failed request is set up before this, so that one failing at once isn't
    // missed.
    await page.context().setOffline(true);
    await tap(page, 'PVPPage');
    await lost;
    await page.context().setOffline(false);
    // Taps again on each poll, so that a failed import gets another try, then looks through the
    // whole tree for a page whose data has come.
    const openBattles = async () => {
      await tap(page, 'PVPPage');
      return page.evaluate(() =>
        [...tumi.node.parent!.walk()].some(
          (node) => node.getComponent<PVPEnterPage>('PVPEnterPage')?.dataPrepared,
        ),
      );
    };
    await expect.poll(openBattles).toBe(true);
    await tap(page, 'StartPlay');
    await seen(page, 'card_0');
    await tap(page, 'BackBtn');
    await tap(page, 'btn_negative');
    await tap(page, 'HomePage');

    await tap(page, 'BookPrint');
    // Both runs use the same started game, so each logs in with a number of its own.
    await logIn(page, age === 'oldest' ? '13800000001' : '13800000002');
    // The first tap led to the login form, so the book has to be asked for again.
    await tap(page, 'BookPrint');
    await tap(page, 'Preview');
    await page.waitForFunction(() => document.querySelector('.host-page [href^="blob:"]'));
    await page.evaluate(() => document.querySelector<HTMLElement>('.host-back')!.click());
    await tap(page, 'BackBtn');

    await tap(page, 'KonwledgeVideo');
    await tap(page, 'play');
    await plays(page);
    // Once it has come whole, the device keeps it.
    await page.waitForFunction(() => {
      const { buffered, duration } = document.querySelector('video')!;
      // `end(0)` throws while nothing is buffered, but the film has already played for a second by
      // now. A film of 60 seconds counts as whole once more than 59.9 are there.
      return buffered.end(0) > duration - 0.1;
    });
    await page.evaluate(() => document.querySelector<HTMLElement>('.host-back')!.click());
    await page.evaluate(async () => {
      const store = await caches.open('game-files');
      while (!(await store.keys()).some(({ url }) => url.endsWith('.mp4')))
        await new Promise((resolve) => setTimeout(resolve, 100));
    });
    // With no network, the second showing has to come from what the device kept.
    await page.context().setOffline(true);
    await tap(page, 'play');
    await plays(page);
    expect(failures).toEqual([]);
  },
);

/** By the page's own means: the usual ones need a younger browser. */
async function logIn(page: Page, phone: string): Promise<void> {
  // The fields are told apart by their order alone: number, code, agreement.
  await page.waitForFunction(() => document.querySelectorAll('.host-page input').length === 3);
  await page.evaluate((phone) => {
    const [mobile, code, agreed] = document.querySelectorAll<HTMLInputElement>('.host-page input');
    mobile!.value = phone;
    code!.value = '135790';
    agreed!.checked = true;
    document.querySelector<HTMLElement>('.host-page .host-go')!.click();
  }, phone);
  // Waits until the form is gone, else the next tap could come while it still covers the game.
  await page.waitForFunction(() => !document.querySelector('.host-page'));
}

/**
 * A missing film counts as 0, so this waits both for the film to appear and for it to get past its
 * first second.
 */
const plays = (page: Page) =>
  page.waitForFunction(() => (document.querySelector('video')?.currentTime ?? 0) > 1);
