import type { Page } from 'playwright-core';
import type { Node } from '#engine';
import { BuiltGame, seen } from '../BuiltGame.ts';
import { median, tell } from './tell.ts';

// How long a child waits after the tap on the login page, on the built game and a backend on this machine.

const ROUNDS = 7;
const CODE = '135790';

interface Game {
  tumi: { node: Node };
  UserCenter: { Instance: { updateUserData(): Promise<void> }; Logout(showLoginPage: boolean): void };
  tappedAt: number;
  /** Milliseconds. */
  homeData: number;
}

/** Logs out and taps the button of the host's login page. Gives the milliseconds to the main scene, and of its data. */
async function enter(page: Page, button: string, fill: () => Promise<void>): Promise<[number, number]> {
  await page.evaluate(() => (window as unknown as Game).UserCenter.Logout(false));
  const target = page.getByRole('button', { name: button, exact: true });
  await target.waitFor();
  await fill();
  await page.evaluate(() => {
    const game = window as unknown as Game;
    const center = game.UserCenter.Instance;
    center.updateUserData = async () => {
      Reflect.deleteProperty(center, 'updateUserData');
      const start = performance.now();
      await center.updateUserData();
      game.homeData = performance.now() - start;
    };
    addEventListener(
      'click',
      () => {
        game.tappedAt = performance.now();
      },
      { capture: true, once: true },
    );
  });
  await target.click();
  const times = await page.waitForFunction(() => {
    const { tumi, tappedAt, homeData } = window as unknown as Game;
    const isThere = tumi.node.parent!.children.some(({ name }) => name === 'NewMainScene');
    return isThere && ([performance.now() - tappedAt, homeData] as [number, number]);
  });
  return (await times.jsonValue()) as [number, number];
}

async function measure(what: string, play: (round: number) => Promise<[number, number]>): Promise<void> {
  const times: [number, number][] = [];
  // The first round warms the machine up.
  for (let i = 0; i <= ROUNDS; i++) times.push(await play(i));
  const [all, homeData] = [0, 1].map((part) => median(times.slice(1).map((time) => time[part]!)));
  tell(`${what}, tap to main scene`, `${all!.toFixed(0)} ms`, 'at most 1000 ms', all! <= 1000);
  tell(`${what}, home data`, `${homeData!.toFixed(0)} ms`, 'at most 400 ms', homeData! <= 400);
}

const game = await BuiltGame.start();
const page = await game.openPhone();
await page.goto('/');
await seen(page, 'NewMainScene');
await measure('guest', () => enter(page, '先不登录，直接玩', async () => {}));
await measure('account', (round) =>
  enter(page, '登录', async () => {
    await page.getByLabel('家长手机号').fill(`1380000000${round}`);
    await page.getByLabel('验证码').fill(CODE);
    await page.getByLabel('同意协议').check();
  }),
);
await game.stop();
