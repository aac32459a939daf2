import type { Page } from 'playwright-core';
import type { Node } from '#engine';
import type { PageHomeNew } from '#script/home/map/PageHomeNew';
import type { PVEScene } from '#script/level/scene/PVEScene';
import { BuiltGame, beginAtTerm, leaveLevel } from '../BuiltGame.ts';
import { Trace } from './Trace.ts';
import { median, tell } from './tell.ts';

// The home map of the built game: how soon it can be tapped, and what its frames cost while it runs by.

const ROUNDS = 5;
/** Frames in which a grade runs by: a second and a half. */
const RUN = 90;

interface Game {
  tumi: { node: Node };
  pageHomeNew?: PageHomeNew;
  UserCenter: { Instance: { updateUserData(): Promise<void> }; Logout(showLoginPage: boolean): void };
  /** What the map has to wait for is there. */
  readyAt: number;
}

/** Milliseconds until the child's level can be tapped. */
async function mapStands(page: Page): Promise<number> {
  const time = await page.waitForFunction(() => {
    const { pageHomeNew: map, readyAt } = window as unknown as Game;
    const travel = map?.layerDataMap.get(map.currentUserLayer)?.data;
    const stands = readyAt && travel && map?.pages.some((part) => part.findButton(travel.idx));
    return stands && performance.now() - readyAt;
  });
  return (await time.jsonValue()) as number;
}

async function logIn(page: Page): Promise<number> {
  await page.evaluate(() => {
    const game = window as unknown as Game;
    const center = game.UserCenter.Instance;
    game.readyAt = 0;
    game.UserCenter.Logout(false);
    center.updateUserData = async () => {
      Reflect.deleteProperty(center, 'updateUserData');
      await center.updateUserData();
      game.readyAt = performance.now();
    };
  });
  await page.getByRole('button', { name: '先不登录，直接玩', exact: true }).click();
  return mapStands(page);
}

async function comeBackFromLevel(page: Page): Promise<number> {
  await page.evaluate(() => {
    const game = window as unknown as Game;
    game.readyAt = 0;
    game.pageHomeNew!.startLevel(1, 'practice', 1);
  });
  await page.waitForFunction(() => !(window as unknown as Game).pageHomeNew);
  await page.waitForTimeout(500);
  await page.evaluate(() => {
    const game = window as unknown as Game;
    game.readyAt = performance.now();
    game.tumi.node.parent!.getComponentInChildren<PVEScene>('PVEScene')!.exitGameBtn();
  });
  return mapStands(page);
}

/** From one end of the grade to the other. */
async function runBy(page: Page): Promise<void> {
  await page.evaluate(async (frames) => {
    const { scrollView } = (window as unknown as Game).pageHomeNew!.listMap;
    const { y } = scrollView.maxOffset;
    performance.clearMarks();
    performance.mark('begin');
    for (let i = 0; i <= frames; i++) {
      scrollView.scrollTo({ y: (y * i) / frames });
      await new Promise(requestAnimationFrame);
    }
    performance.mark('end');
  }, RUN);
}

async function rounds(play: () => Promise<number>): Promise<number> {
  const times: number[] = [];
  // The first round warms the machine up.
  for (let i = 0; i <= ROUNDS; i++) times.push(await play());
  return median(times.slice(1));
}

const game = await BuiltGame.start();
const page = await game.openPhone();
await page.goto('/');
await beginAtTerm(page);
await leaveLevel(page);
await page.waitForFunction(() => (window as unknown as Game).pageHomeNew?.layerDataMap.size);
const login = await rounds(() => logIn(page));
tell('home data to a map that can be tapped', `${login.toFixed(0)} ms`, 'at most 600 ms', login <= 600);
const back = await rounds(() => comeBackFromLevel(page));
tell('back from a level to the same', `${back.toFixed(0)} ms`, 'at most 500 ms', back <= 500);
const runs: number[][] = [];
for (let i = 0; i <= ROUNDS; i++) runs.push((await Trace.of(page, () => runBy(page))).frames('begin', 'end'));
const mean = median(runs.map((frames) => frames.reduce((sum, cost) => sum + cost) / frames.length));
const most = median(runs.map((frames) => Math.max(...frames)));
tell(
  'a frame while 100 layers run by',
  `${mean.toFixed(1)} ms, ${most.toFixed(1)} ms at most`,
  'at most 2 ms, never above 8 ms',
  mean <= 2 && most <= 8,
);
await game.stop();
