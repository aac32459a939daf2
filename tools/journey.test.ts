import type { Page } from 'playwright-core';
import sharp from 'sharp';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { titleRows } from '#curriculum/titles';
import { travels } from '#curriculum/travels';
import type { Component } from '#engine';
import type { PageHomeNewLevelButton } from '../assets/Script/home/map/pieces/PageHomeNewLevelButton.ts';
import type { PVEGameController } from '../assets/Script/level/play/PVEGameController.ts';
import { BuiltGame, beginAtTerm, leaveLevel, openLevel, seen, tap } from './BuiltGame.ts';
import { findBrowser } from './browser.ts';
import { Listener } from './voice/Listener.ts';

// The main road in a real browser.

/** In the page. */
declare const tumi: Component;
declare const pveGameController: PVEGameController;
declare global {
  /** What the game has asked of the app around it. */
  var appCalls: string[];
}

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
  'a child starts the game as a guest, says where to begin, answers a question and finds the login page without a network',
  async () => {
    const page = await game!.openPhone();
    const failures: string[] = [];
    page.on('pageerror', (error) => failures.push(String(error.stack)));
    await page.goto('/');
    await beginAtTerm(page);
    await leaveLevel(page);
    await page.reload();
    await seen(page, 'PageHomeNewMenu');
    await openLevel(page, level.travelId);
    await answerFirst(page);
    await leaveLevel(page);
    await meetLoginPage(page);
    expect(failures).toEqual([]);
  },
);

test.runIf(hasBrowser)(
  'a page whose program doesn’t come shows the bean and can be started again',
  async () => {
    const page = await game!.openPhone();
    await page.route('**/index-*.js', (request) => request.abort());
    await page.goto('/');
    const again = page.getByRole('button', { name: '再试一次' });
    await again.waitFor();
    expect(await page.locator('#loading svg').isVisible()).toBe(true);
    await page.unroute('**/index-*.js');
    await again.click();
    await seen(page, 'PageRatingNew');
    expect(await page.locator('#loading').count()).toBe(0);
  },
);

/** How much the picture's colours and those beside it differ at most on the way down, of 255. */
async function seam(page: Page): Promise<number> {
  const { x, height } = (await page.locator('#game').boundingBox())!;
  const strip = { x: x - 4, y: 0, width: 8, height };
  const { data } = await sharp(await page.screenshot({ clip: strip }))
    .removeAlpha()
    .resize(2, 24, { fit: 'fill' })
    .raw()
    .toBuffer({ resolveWithObject: true });
  const rows = Array.from({ length: 24 }, (_, row) => [...data.subarray(6 * row, 6 * row + 6)]);
  return Math.max(...rows.flatMap((row) => [0, 1, 2].map((part) => Math.abs(row[part]! - row[part + 3]!))));
}

test.runIf(hasBrowser)(
  'in a wide window the picture goes on to both sides, also after a turn of the device',
  async () => {
    const page = await game!.openPhone();
    await page.setViewportSize({ width: 900, height: 700 });
    await page.goto('/');
    await seen(page, 'ButtonStart');
    await expect.poll(() => seam(page)).toBeLessThan(30);
    await page.setViewportSize({ width: 384, height: 832 });
    await expect.poll(() => page.locator('canvas:visible').count()).toBe(1);
    await page.setViewportSize({ width: 900, height: 700 });
    await expect.poll(() => seam(page)).toBeLessThan(30);
  },
);

test.runIf(hasBrowser)('the program is fetched while the page’s own script is still on its way', async () => {
  const page = await game!.openPhone();
  const asked = page.waitForRequest('**/index-*.js');
  await page.route('**/page-*.js', async (request) => {
    await asked;
    await request.continue();
  });
  await page.goto('/');
  await seen(page, 'PageRatingNew');
});

test.runIf(hasBrowser)('the second visit fetches no script once more', async () => {
  const page = await game!.openPhone();
  await page.goto('/');
  await seen(page, 'PageRatingNew');
  const known = new Set((await scriptsOf(page)).map(([name]) => name));
  await page.goto('about:blank');
  await page.goto('/');
  await seen(page, 'PageRatingNew');
  const scripts = (await scriptsOf(page)).filter(([name]) => known.has(name));
  expect(scripts.length).toBeGreaterThan(10);
  expect(scripts.filter(([, size]) => size !== 0)).toEqual([]);
});

/** Those that have come by now, and what travelled for each. */
const scriptsOf = (page: Page) =>
  page.evaluate(() => {
    const files = performance.getEntriesByType('resource') as PerformanceResourceTiming[];
    return files
      .filter(({ name }) => name.endsWith('.js'))
      .map(({ name, transferSize }) => [name, transferSize] as const);
  });

test.runIf(hasBrowser)('a page whose files went with an upgrade asks to be opened anew', async () => {
  const page = await game!.openPhone();
  await page.goto('/');
  await seen(page, 'PageRatingNew');
  const missFile = async () => {
    let isAsked = false;
    const asked = page.waitForResponse('/').then(() => {
      isAsked = true;
    });
    // As long as the answer before is being read, nobody asks again.
    while (!isAsked) {
      await page.evaluate(() => dispatchEvent(new Event('file-missing')));
      await Promise.race([asked, page.waitForTimeout(200)]);
    }
  };
  const answer = (body: string) =>
    page.route('/', (request) => request.fulfill({ body, contentType: 'text/html' }));
  const newer = '<script type="module" src="./assets/newer.js"></script>';
  // A file may be missing while the game is still the same, or behind the page on which a hotel asks for a login.
  await missFile();
  await answer(newer);
  await missFile();
  await answer(`<canvas id="game"></canvas>${newer}`);
  await page.route('**/assets/**', (request) => request.fulfill({ status: 404 }));
  for (const name of ['ButtonStart', 'RatingGradeItemNew', 'ButtonOK']) await tap(page, name);
  await seen(page, 'btn_positive');
  await page.unrouteAll();
  await Promise.all([page.waitForEvent('load'), tap(page, 'btn_positive')]);
  await seen(page, 'PageRatingNew');
});

test.runIf(hasBrowser)(
  'the web build talks to the app around it, waits in vain for no answer, and knows the story that the app remembers',
  async () => {
    const page = await game!.openPhone({
      userAgent: 'Mozilla/5.0 (iPhone) TuMiVersion/4.18.0 TuMiWebViewSymbol/4.18.0',
    });
    const failures: string[] = [];
    page.on('pageerror', (error) => failures.push(String(error.stack)));
    await page.addInitScript(injectWhenAsked);
    await page.goto('/?export=level');
    const first = (name: string) => seen(page, name).then(() => name);
    expect(await Promise.race([first('ButtonStart'), first('RatingGradeItemNew')])).toBe(
      'RatingGradeItemNew',
    );
    expect(await page.evaluate(() => appCalls)).toEqual(
      expect.arrayContaining(['getDeviceInfo', 'operationNativeValue ABTag', 'nativeLogin']),
    );
    expect(failures).toEqual([]);
  },
);

// The browser has no voice of its own.
test.runIf(hasBrowser)(
  'a new child hears the bean from the first greeting through the placement test into its first level',
  async () => {
    const page = await game!.openPhone();
    const ear = await Listener.on(page);
    await page.goto('/');
    await ear.hears('嗨，我是绿豆！见到你很开心！');
    await ear.hears('请做个自我介绍吧！');
    await ear.hears('你现在上几年级呢？');
    // A preschooler, who can't read: the first of the grades.
    await page.evaluate(() => {
      const nodes = [...tumi.node.parent!.walk()];
      nodes.find(({ name }) => name === 'RatingGradeItemNew')!.name = 'Preschool';
    });
    await tap(page, 'Preschool');
    await tap(page, 'ButtonOK');
    await ear.hears('嗯嗯，我记住啦！');
    await ear.hears('我们从哪里开始练习呢？');
    await tap(page, 'ButtonRatingTest');
    await ear.hears('做几个测试题，跳过简单的部分。');
    await tap(page, 'ButtonOK');
    // A task that goes on is told once.
    for (let index = 0, told = ''; index < 10; index++) {
      const { name: task } = await taskOf(page, index);
      if (task !== told) await ear.hears(task);
      told = task;
      await tap(page, 'SkipBtn');
    }
    await seen(page, 'TestReportNewPopup');
    await tap(page, 'ButtonOK');
    await seen(page, 'PageHomeNewMenu');
    await page.evaluate(() => {
      const nodes = [...tumi.node.parent!.walk()];
      nodes.find(
        (node) => node.getComponent<PageHomeNewLevelButton>('PageHomeNewLevelButton')?._isFocused,
      )!.name = 'Own';
    });
    await tap(page, 'Own');
    // A scene says what is to be done there.
    const { name, target } = await taskOf(page, 0);
    await ear.hears(target || name);
  },
  600_000,
);

/** The task of the question that is open, in the placement test or in a level. */
async function taskOf(page: Page, index: number) {
  const isAsked = (index: number) => {
    // Each is there only after its screen was loaded.
    const level = typeof pveGameController === 'undefined' ? null : pveGameController;
    const test = globalThis.ratingTestGameController;
    const play = test ?? level;
    if (!play || play.clickLock || play.currentTopicIndex !== index) return 0;
    return test ? test.currentTopic?.titleId : level?.curTravelInfo?.titleId;
  };
  const titleId = await (await page.waitForFunction(isAsked, index)).jsonValue();
  return titleRows().find((title) => title.titleId === titleId)!;
}

type Answer = (reply: object) => void;
type Call = { data: { method: string; parameters: { key?: string } } };

/** In the page: an app that brings its bridge once the page has asked for it, as on iPhones. */
function injectWhenAsked(): void {
  const app = window as unknown as { TuMiWebViewBridgeCallbacks?: ((bridge: object) => void)[] };
  const told: Record<string, object> = {
    GuideStep: { data: { value: '{"POLT_GAME_START":true}' } },
    getDeviceInfo: { data: { osVersion: 28 } },
    nativeLogin: { data: { authToken: 7 } },
  };
  globalThis.appCalls = [];
  const bridge = {
    registerHandler() {},
    callHandler(_name: string, { data: { method, parameters } }: Call, answer: Answer) {
      appCalls.push(`${method} ${parameters.key ?? ''}`.trim());
      const reply = told[parameters.key ?? method];
      if (reply) setTimeout(() => answer(reply));
    },
  };
  new MutationObserver(() => {
    if (!document.querySelector('iframe[src^="tumibridge:"]')) return;
    for (const ready of app.TuMiWebViewBridgeCallbacks?.splice(0) ?? []) ready(bridge);
  }).observe(document, { childList: true, subtree: true });
}

/** It needs nothing from afar, and writes to no number that nobody has chosen. */
async function meetLoginPage(page: Page): Promise<void> {
  await page.evaluate(() => localStorage.setItem('host.mobiles', '["13812345678"]'));
  await page.context().setOffline(true);
  await tap(page, 'KonwledgeVideo');
  const askForCode = () => page.getByRole('button', { name: '获取验证码' }).click();
  const codes: (string | null)[] = [];
  page.on('request', (request) => request.url().includes('sendVerifyCode') && codes.push(request.postData()));
  await askForCode();
  await page.getByRole('button', { name: '138****5678' }).click();
  await askForCode();
  await expect.poll(() => codes).toEqual(['{"mobile":"13812345678"}']);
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
