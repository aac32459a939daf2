import { afterAll, beforeAll, expect, test } from 'vitest';
import { BuiltGame, seen, tap } from './BuiltGame.ts';
import { findBrowser } from './browser.ts';

// The main road in a real browser.

let game: BuiltGame | undefined;

const hasBrowser = findBrowser() !== null;
if (!hasBrowser) console.warn('No browser: the journey through the game is not tested.');

beforeAll(async () => {
  if (hasBrowser) game = await BuiltGame.start();
}, 120_000);

afterAll(() => game?.stop());

test.runIf(hasBrowser)(
  'a child starts the game, enters as a guest, begins its first level and comes back to the map',
  async () => {
    const page = await game!.openPhone();
    const failures: string[] = [];
    page.on('pageerror', (error) => failures.push(String(error.stack)));
    await page.goto('/');
    await seen(page, 'NewMainScene');
    await tap(page, 'PageHomeNewLevelButton');
    await seen(page, 'PVEScene');
    await page.reload();
    await seen(page, 'PageHomeNewLevelButton');
    expect(failures).toEqual([]);
  },
  60_000,
);
