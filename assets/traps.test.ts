import { afterAll, afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { Random } from '#curriculum/random';
import { director } from '#engine';
import { Backend, freshDatabase } from '../server/testing/backend.ts';
import './parts.ts';
import { defineResources } from './resources/index.ts';
import { defineScenes } from './Scene/index.ts';
import { PVPBattlePopup } from './Script/battle/king/PVPBattlePopup.ts';
import { SceneName } from './Script/data/paths.ts';
import { setRandomSource } from './Script/data/tools/random.ts';
import { hasWaitingReports } from './Script/net/api/Reports.ts';
import { isSessionComplete } from './Script/user/session/session.ts';
import { Phone } from './Script/user/testing/phone.ts';
import { UserCenter } from './Script/user/UserCenter.ts';
import { Child } from './testing/Child.ts';
import { type Obstacle, obstacles } from './testing/obstacles.ts';
import { place, type Way, ways } from './testing/ways.ts';

// Nothing waits for what can't come: every way of the game, with every obstacle on it. Whatever happens, the child comes
// home by tapping on what lies uppermost, what it has won is kept, and the same door opens again without a restart.

/** More of each: TRAPS=20 npx vitest run assets/traps */
const RUNS = Number(process.env.TRAPS ?? 1);

/** Seconds of play: for a way with all that the child does beside it, for that, and for the way home. */
const LONGEST = { way: 150, fidgeting: 40, home: 60 };
/** After so long without anything new one goes back. */
const PATIENCE = 10;
/** That the child needs for a tap. */
const STEP = 0.45;

const database = (await freshDatabase('SQLite'))!;
const backend = await Backend.open(database.url, { verifyCodesPerAddress: Number.POSITIVE_INFINITY });
defineResources();
defineScenes();

let phone: Phone;
let children = 0;

beforeEach(() => {
  for (const level of ['log', 'debug', 'info', 'warn', 'error'] as const)
    vi.spyOn(console, level).mockImplementation(() => {});
  PVPBattlePopup.TestDamage = true;
  phone = new Phone(backend);
});
afterEach(async () => {
  setRandomSource();
  await phone.play(2);
  vi.runOnlyPendingTimers();
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
  vi.useRealTimers();
});
afterAll(async () => {
  PVPBattlePopup.TestDamage = false;
  await backend.store.close();
  await database.stop();
});

describe.each(Object.entries(ways))('%s', (title, way) => {
  const cells = Object.keys(obstacles).flatMap((name) =>
    Array.from({ length: RUNS }, (_, run) => [name, run]),
  );
  it.each(cells as [string, number][])('with %s (%i)', async (name, run) => {
    const random = new Random(`${title} ${name} ${run}`);
    setRandomSource(() => random.next());
    const { begin, fidget, forbids } = obstacles[name]!;
    const { child, mobile } = await comeToMap(way);
    const end = begin?.(child, random);
    try {
      const isOver = await play(way, child, fidget && (() => fidget(child, random)));
      if (!isOver && !forbids) throw new Error(`never at its end, but in ${child.sight}`);
      await comeHome(child);
      end?.();
      if (!isOver && !(await play(way, child))) throw new Error(`still shut, in ${child.sight}`);
    } finally {
      end?.();
    }
    await comeHome(child);
    await phone.until(() => isSessionComplete() && !hasWaitingReports(), 90);
    // Who could only go on as a guest has it on the device.
    if (UserCenter.Instance.isUserLogin()) expect(await way.isKept(await backend.logIn(mobile))).toBe(true);
  });
});

/** Who hasn't been placed yet is led there by the way itself. */
async function comeToMap(way: Way) {
  const mobile = `138${String(++children).padStart(8, '0')}`;
  const account = await backend.logIn(mobile);
  await account.get('POST /api/varko/user/v1/join');
  if (!way.isNew) await account.get('POST /api/varko/user/v4/saveOrUpdateRatingData', place);
  await way.prepare?.(account);
  phone.token = account.token;
  const child = new Child(phone, mobile);
  void director.loadScene(SceneName.LoginScene);
  if (!way.isNew) await comeHome(child);
  return { child, mobile };
}

/** False when the child doesn't get to the end. */
async function play(way: Way, child: Child, fidget?: () => ReturnType<NonNullable<Obstacle['fidget']>>) {
  let [sight, idle] = ['', 0];
  for (let time = 0; time < LONGEST.way; time += STEP) {
    if (time < LONGEST.fidgeting) await fidget?.();
    idle = child.sight === sight ? idle + STEP : 0;
    sight = child.sight;
    if (idle > PATIENCE) await child.goBack();
    await way.enter(child);
    await child.goOn();
    if (way.isOver()) return true;
  }
  return false;
}

async function comeHome(child: Child): Promise<void> {
  for (let time = 0; !child.isHome; time += STEP) {
    if (time > LONGEST.home) throw new Error(`no way home from ${child.sight}`);
    await child.goBack();
  }
}
