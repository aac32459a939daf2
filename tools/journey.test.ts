import type { Page } from 'playwright-core';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { travels } from '#curriculum/travels';
import type { Component } from '#engine';
import type { PageHomeNew } from '../assets/Script/home/map/PageHomeNew.ts';
import type { PVEGameController } from '../assets/Script/level/play/PVEGameController.ts';
import { BuiltGame, beginAtTerm, leaveLevel, seen, tap } from './BuiltGame.ts';
import { findBrowser } from './browser.ts';

// The main road in a real browser.

/** In the page. */
declare const tumi: Component;
declare const pageHomeNew: PageHomeNew;
declare const pveGameController: PVEGameController;

/** Of the grade that the child chooses: the first of its knowledge point, where numbers are typed. */
const level = travels.find(({ type }) => type === 50)!.row;

let game: BuiltGame | undefined;

const hasBrowser = findBrowser() !== null;
if (!hasBrowser) console.warn('No browser: the journey through the game is not tested.');

beforeAll(async () => {
  if (hasBrowser) game = await BuiltGame.start();
});

afterAll(() => game?.stop());

test.runIf(hasBrowser)(
  'a child starts the game as a guest, says where to begin, answers a question of a level and comes back',
  async () => {
    const page = await game!.openPhone();
    const failures: string[] = [];
    page.on('pageerror', (error) => failures.push(String(error.stack)));
    await page.goto('/');
    await beginAtTerm(page);
    await leaveLevel(page);
    await page.reload();
    await seen(page, 'PageHomeNewMenu');
    await showLevel(page);
    await tap(page, 'Map');
    await tap(page, 'btn_positive');
    await answerFirst(page);
    await leaveLevel(page);
    expect(failures).toEqual([]);
  },
);

test.runIf(hasBrowser)(
  'a page whose program doesn’t come shows the bean and can be started again',
  async () => {
    const page = await game!.openPhone();
    await page.route('**/engine-*.js', (request) => request.abort());
    await page.goto('/');
    const again = page.getByRole('button', { name: '再试一次' });
    await again.waitFor();
    expect(await page.locator('#loading svg').isVisible()).toBe(true);
    await page.unroute('**/engine-*.js');
    await again.click();
    await seen(page, 'PageRatingNew');
    expect(await page.locator('#loading').count()).toBe(0);
  },
);

test.runIf(hasBrowser)('the second visit fetches no script', async () => {
  const page = await game!.openPhone();
  await page.goto('/');
  await seen(page, 'PageRatingNew');
  await page.goto('about:blank');
  await page.goto('/');
  await seen(page, 'PageRatingNew');
  const scripts = await page.evaluate(() => {
    const files = performance.getEntriesByType('resource') as PerformanceResourceTiming[];
    return files
      .filter(({ name }) => name.endsWith('.js'))
      .map(({ name, transferSize }) => [name, transferSize]);
  });
  expect(scripts.length).toBeGreaterThan(50);
  expect(scripts.filter(([, size]) => size !== 0)).toEqual([]);
});

test.runIf(hasBrowser)('a page whose files went with an upgrade asks to be opened anew', async () => {
  const page = await game!.openPhone();
  await page.goto('/');
  await seen(page, 'PageRatingNew');
  await page.route('**/assets/**', (request) => request.fulfill({ status: 404 }));
  await page.route('/', (request) => request.fulfill({ body: '<script src="./assets/newer.js"></script>' }));
  for (const name of ['ButtonStart', 'RatingGradeItemNew', 'ButtonOK']) await tap(page, name);
  await seen(page, 'btn_positive');
  await page.unrouteAll();
  await Promise.all([page.waitForEvent('load'), tap(page, 'btn_positive')]);
  await seen(page, 'PageRatingNew');
});

/** Brings it to the middle of the map. */
async function showLevel(page: Page): Promise<void> {
  await page.evaluate((id) => {
    const layer = [...pageHomeNew.layerDataMap].find(([, { data }]) => data.travelId === id)![0];
    pageHomeNew.forceFocusToLayer(layer, 0);
  }, level.travelId);
  await page.waitForFunction(() => !pageHomeNew.isForceScrolling);
}

/** Types the right answer and waits for the next question. */
async function answerFirst(page: Page): Promise<void> {
  const isAsked = (index: number) => {
    const { clickLock, pauseTime, currentTopic, currentTopicIndex } = pveGameController;
    return !clickLock && !pauseTime && currentTopicIndex === index && currentTopic?.answer;
  };
  await seen(page, 'KeyboardView');
  const answer = await (await page.waitForFunction(isAsked, 0)).jsonValue();
  for (const digit of String(answer).replace(/\D/g, '')) {
    await tap(page, `Number_${digit}`);
    // The same key counts again only after a moment.
    await page.evaluate(() => tumi.wait(0.25));
  }
  await page.waitForFunction(isAsked, 1);
}
