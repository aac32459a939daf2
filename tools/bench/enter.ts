import { BuiltGame, seen, tap } from '../BuiltGame.ts';
import { median, tell } from './tell.ts';

// How long a child waits from the tap on the map to the first question, on the built game and a backend on this machine.

const ROUNDS = 5;
/** The balloon's, which is no waiting. */
const COUNTDOWN = 3000;

interface Controller {
  clickLock: boolean;
  pauseTime: boolean;
}

const game = await BuiltGame.start();
const page = await game.openPhone();
await page.goto('/');
const times: number[] = [];
for (let i = 0; i <= ROUNDS; i++) {
  await tap(page, 'PageHomeNewLevelButton');
  const start = Date.now();
  await page.waitForFunction(() => {
    const { pveGameController: level } = window as unknown as { pveGameController?: Controller };
    return level && !level.clickLock && !level.pauseTime;
  });
  times.push(Date.now() - start - COUNTDOWN);
  await tap(page, 'BackBtn');
  await tap(page, 'btn_negative');
  await seen(page, 'NewMainScene');
}
// The first one loads what the others have.
const [first, ...later] = times;
const usual = median(later);
tell(
  'tap on the map to the first question',
  `${usual} ms, ${first} ms the first time`,
  'at most 800 ms',
  usual <= 800,
);
await game.stop();
