import type { Page } from 'playwright-core';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { travels } from '#curriculum/travels';
import { TravelState } from '../assets/Script/data/levels.ts';
import type { PageHomeNew } from '../assets/Script/home/map/PageHomeNew.ts';
import type { PVEGameController } from '../assets/Script/level/play/PVEGameController.ts';
import type { UserModel } from '../assets/Script/user/UserModel.ts';
import { BuiltGame, seen, tap } from './BuiltGame.ts';
import { findBrowser } from './browser.ts';

// The main road in a real browser.

/** In the page. */
declare const pageHomeNew: PageHomeNew;
declare const pveGameController: PVEGameController;
declare const userModel: UserModel;
declare const PopupManager: typeof import('../assets/Script/app/popups/PopupManager.ts').PopupManager;

/** The first of its knowledge point, where numbers are typed. */
const level = travels.find(({ type }) => type === 11)!.row;

let game: BuiltGame | undefined;

const hasBrowser = findBrowser() !== null;
if (!hasBrowser) console.warn('No browser: the journey through the game is not tested.');

beforeAll(async () => {
  if (hasBrowser) game = await BuiltGame.start();
}, 120_000);

afterAll(() => game?.stop());

test.runIf(hasBrowser)(
  'a child starts the game, enters as a guest, plays a level of the map and comes back',
  async () => {
    const page = await game!.openPhone();
    const failures: string[] = [];
    page.on('pageerror', (error) => failures.push(String(error.stack)));
    await page.goto('/');
    await seen(page, 'PageHomeNewMenu');
    await page.reload();
    await seen(page, 'PageHomeNewMenu');
    await showLevel(page);
    await tap(page, 'Map');
    await tap(page, 'btn_positive');
    await answerAll(page);
    await tap(page, 'BackBtn');
    await seen(page, 'PageHomeNewMenu');
    expect(await page.evaluate(stateOfLevel, level.travelId)).toBe(TravelState.Stage1);
    expect(failures).toEqual([]);
  },
  240_000,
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
    await seen(page, 'NewMainScene');
    expect(await page.locator('#loading').count()).toBe(0);
  },
  60_000,
);

/** Brings it to the middle of the map. */
async function showLevel(page: Page): Promise<void> {
  await page.evaluate((id) => {
    const layer = [...pageHomeNew.layerDataMap].find(([, { data }]) => data.travelId === id)![0];
    pageHomeNew.forceFocusToLayer(layer, 0);
  }, level.travelId);
  await page.waitForFunction(() => !pageHomeNew.isForceScrolling);
}

/** Types the right answer to each question until the level's result is there. */
async function answerAll(page: Page): Promise<void> {
  await seen(page, 'KeyboardView');
  for (;;) {
    const next = await page.waitForFunction(() => {
      if (PopupManager.Instance.isPopupHas('PVEResultView')) return { answer: '', index: -1 };
      const { clickLock, pauseTime, currentTopic, currentTopicIndex: index } = pveGameController;
      return !clickLock && !pauseTime && currentTopic && { answer: currentTopic.answer, index };
    });
    const { answer, index } = (await next.jsonValue()) as { answer: string; index: number };
    if (!answer) return;
    for (const digit of answer) {
      await tap(page, `Number_${digit}`);
      await page.waitForTimeout(300);
    }
    // A busy machine takes its time to judge.
    await page.waitForFunction((asked) => {
      const { clickLock, currentTopicIndex } = pveGameController;
      return clickLock || currentTopicIndex !== asked || PopupManager.Instance.isPopupHas('PVEResultView');
    }, index);
  }
}

function stateOfLevel(travelId: number): number {
  const { pveModel } = userModel;
  const { data } = [...pageHomeNew.layerDataMap.values()].find((layer) => layer.data.travelId === travelId)!;
  return pveModel!.getTravelState(data);
}
