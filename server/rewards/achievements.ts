import { achievementRows } from '#curriculum/packaged/achievements';
import type { Figures } from '../child/documents.ts';
import { gainGold } from '../child/gold.ts';
import { timeText } from '../clock.ts';
import type { ChildCall } from '../endpoint.ts';
import type { Database } from '../store/store.ts';
import { type Counters, changeFigures, readCounters } from './counters.ts';

/** The table that the game packages, with numbers where it counts. */
const orders = achievementRows().map(({ progressShow: _, ...row }) => ({
  ...row,
  achievementId: Number(row.achievementId),
  unlockValue: Number(row.unlockValue),
}));
type Order = (typeof orders)[number];

const groupNames = [...new Set(orders.map(({ groupName }) => groupName))];
const groups = new Map(groupNames.map((name) => [name, orders.filter((order) => order.groupName === name)]));

interface Reached {
  achievementId: number;
  reachedAt: number;
  received: number;
}

export type AchievementEntry = ReturnType<typeof entryOf>;

/**
 * To be called after everything that may earn an achievement: pays at once what the child has reached since the last
 * time, and gives it as the `achievements` of the reply. `change` counts what no other record knows.
 */
export async function reachAchievements(
  database: Database,
  call: ChildCall,
  change?: (figures: Figures) => Partial<Figures>,
): Promise<AchievementEntry[]> {
  const { childId: accountId, now, settings } = call;
  if (change) await changeFigures(database, accountId, change);
  const counters = await readCounters(database, accountId);
  const known = new Set((await readReached(database, accountId)).keys());
  const reached: Order[] = [];
  for (let due = dueOrders(counters, known); due.length > 0; due = dueOrders(counters, known)) {
    for (const { achievementId } of due) known.add(achievementId);
    reached.push(...due);
    const coins = due.reduce((sum, order) => sum + Number(order['award.value']), 0);
    // Coins may reach the next order.
    counters.Coin = await gainGold(database, accountId, coins);
  }
  if (reached.length === 0) return [];
  const records = reached.map(({ achievementId }) => ({ achievementId, reachedAt: now, received: 0 }));
  await database
    .insertInto('achievement')
    .values(records.map((record) => ({ accountId, ...record })))
    .execute();
  return reached.map((order, i) => entryOf(order, counters, records[i], settings.timeZoneOffset));
}

/** Credits coins and gives the achievements that they reach. */
export async function earnGold(database: Database, call: ChildCall, coins: number) {
  await gainGold(database, call.childId, coins);
  return reachAchievements(database, call);
}

/** What so much reaches, apart from what is known already. */
export const dueOrders = (counters: Counters, known: ReadonlySet<number>) =>
  orders.filter(
    ({ achievementId, unlockType, unlockValue }) =>
      counters[unlockType] >= unlockValue && !known.has(achievementId),
  );

/** One entry for each group: the order that the child is at. */
export async function currentAchievements(database: Database, { childId, settings }: ChildCall) {
  const [counters, reached] = await Promise.all([
    readCounters(database, childId),
    readReached(database, childId),
  ]);
  return [...groups.values()].map((group) => {
    const order = group.find(({ achievementId }) => !reached.has(achievementId)) ?? group.at(-1)!;
    return entryOf(order, counters, reached.get(order.achievementId), settings.timeZoneOffset);
  });
}

export async function reachedAchievements(database: Database, { childId, settings }: ChildCall) {
  const [counters, reached] = await Promise.all([
    readCounters(database, childId),
    readReached(database, childId),
  ]);
  return orders
    .filter(({ achievementId }) => reached.has(achievementId))
    .map((order) => entryOf(order, counters, reached.get(order.achievementId), settings.timeZoneOffset));
}

async function readReached(database: Database, accountId: string): Promise<Map<number, Reached>> {
  const rows = await database
    .selectFrom('achievement')
    .select(['achievementId', 'reachedAt', 'received'])
    .where('accountId', '=', accountId)
    .execute();
  return new Map(rows.map((row) => [row.achievementId, row]));
}

function entryOf(
  { 'award.type': type, 'award.value': value, ...order }: Order,
  counters: Counters,
  reached: Reached | undefined,
  timeZoneOffset: number,
) {
  const progress = counters[order.unlockType];
  return {
    ...order,
    groupMaxOrder: String(groups.get(order.groupName)!.length),
    progress,
    finishStatus: reached ? 1 : progress > 0 ? 2 : 0,
    receiveStatus: reached?.received ?? 0,
    achievementTime: reached ? timeText(reached.reachedAt, timeZoneOffset) : '',
    awardVOList: [{ type, value }],
  };
}
