import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { achievementRows } from '#curriculum/packaged/achievements';
import { director, Node } from '#engine';
import { Backend, freshDatabase } from '../../../server/testing/backend.ts';
import { QZLog } from '../data/log/QZLog.ts';
import { SceneName } from '../data/paths.ts';
import '../home/guide/PlayerGuideDataManager.ts';
import { Family } from './testing/Family.ts';

/** Each with a guest who becomes an account, and a second child; `npm run bench -- families` has 500. */
const FAMILIES = Number(process.env.FAMILIES ?? 12);

const database = (await freshDatabase('SQLite'))!;
const backend = await Backend.open(database.url, {
  verifyCodesPerAddress: Number.POSITIVE_INFINITY,
  timeZoneOffset: -new Date().getTimezoneOffset() / 60,
});
director.defineScene(SceneName.LoginScene, async () => ({ needs: [], build: () => [new Node('Login')] }));

beforeEach(() => {
  for (const level of ['log', 'debug', 'info', 'warn', 'error'] as const)
    vi.spyOn(console, level).mockImplementation(() => {});
  vi.spyOn(QZLog, 'debug').mockImplementation(() => {});
});
afterAll(async () => {
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
  vi.useRealTimers();
  await backend.store.close();
  await database.stop();
});

/** What finished knowledge points and workbook pages bring: boxes, and badges that pay coins too. */
function rewardsOf(points: number, pages: number) {
  const counters: Record<string, number> = { HighScoreTime: pages, Cup: points, Coin: points * 300 };
  const reached = achievementRows().filter(({ unlockType, unlockValue, 'award.value': award }) => {
    const isReached = (counters[unlockType] ?? 0) >= Number(unlockValue);
    if (isReached) counters.Coin! += Number(award);
    return isReached;
  });
  return { gold: counters.Coin, badges: reached.map(({ achievementId }) => Number(achievementId)) };
}

it.each(Array.from({ length: FAMILIES }, (_, i) => i + 1))(
  'all that the children of family %i have played arrives once',
  async (seed) => {
    const family = new Family(backend, seed);
    await family.live();
    for (const child of family.children) {
      const { stars, plays, days, streak, finishedPoints: boxes, pages } = child;
      const { gold, badges } = rewardsOf(boxes, pages);
      const [first, second] = await family.findsOf(child);
      expect([first, first?.place]).toEqual([second, child.place]);
      const played = { stars, plays, days, streak, boxes, gold, purse: gold, badges };
      expect(await family.accountOf(child)).toEqual(played);
    }
  },
);
