import type { Page } from 'playwright-core';
import type { Node } from '#engine';
import { BuiltGame, beginAtTerm, leaveLevel } from '../BuiltGame.ts';
import { Trace } from './Trace.ts';
import { median, tell } from './tell.ts';

// How long a child waits after the tap on the login page, on the built game and a backend on this machine.

const ROUNDS = 7;
const CODE = '135790';

interface Game {
  tumi: { node: Node };
  UserCenter: { Instance: { updateUserData(): Promise<void> }; Logout(showLoginPage: boolean): void };
}

/** Logs out and taps the button of the host's login page. Gives the milliseconds to the main scene, and of its data. */
async function enter(page: Page, button: string, fill: () => Promise<void>): Promise<[number, number]> {
  await page.evaluate(() => (window as unknown as Game).UserCenter.Logout(false));
  const target = page.getByRole('button', { name: button, exact: true });
  await target.waitFor();
  await fill();
  await page.evaluate(() => {
    const center = (window as unknown as Game).UserCenter.Instance;
    performance.clearMarks();
    center.updateUserData = async () => {
      Reflect.deleteProperty(center, 'updateUserData');
      performance.mark('asked');
      await center.updateUserData();
      performance.mark('loaded');
    };
    addEventListener('click', () => performance.mark('tapped'), { capture: true, once: true });
  });
  let all = 0;
  let waited = 0;
  const trace = await Trace.of(page, async () => {
    await target.click();
    const times = await page.waitForFunction(() => {
      const { tumi } = window as unknown as Game;
      const isThere = tumi.node.parent!.children.some(({ name }) => name === 'NewMainScene');
      const [tapped, asked, loaded] = ['tapped', 'asked', 'loaded'].map(
        (mark) => performance.getEntriesByName(mark)[0]?.startTime ?? 0,
      );
      return isThere && [performance.now() - tapped!, loaded! - asked!];
    });
    [all, waited] = (await times.jsonValue()) as [number, number];
  });
  // The host takes one request a frame, and a busy machine draws few.
  const homeData = trace.time('asked', 'loaded');
  return [all - waited + homeData, homeData];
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
await beginAtTerm(page);
await leaveLevel(page);
await measure('guest', () => enter(page, '先不登录，直接玩', async () => {}));
// Only a child who has been placed goes straight to the main scene.
await measure('account', () =>
  enter(page, '登录', async () => {
    await page.getByLabel('家长手机号').fill('13800000000');
    await page.getByLabel('验证码').fill(CODE);
    await page.getByLabel('同意协议').check();
  }),
);
await game.stop();
