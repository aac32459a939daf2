import { afterAll, beforeAll, expect, test } from 'vitest';
import { travelRows } from '#curriculum';
import { Backend, type Child, freshDatabase } from '../testing/backend.ts';

const user = '/api/varko/user';
const received = `POST ${user}/v1/oneClickReceiveAward`;
const info = 'POST /api/belmira/rest/user/achievement/v1';

let database: Awaited<ReturnType<typeof freshDatabase>>;
let backend: Backend;
let child: Child;

beforeAll(async () => {
  database = (await freshDatabase('SQLite'))!;
  backend = await Backend.open(database!.url);
  child = await backend.logIn('13800000001');
});
afterAll(async () => {
  await backend.store.close();
  await database?.stop();
});

interface Entry {
  unlockType: string;
  groupOrder: string;
  progress: number;
  finishStatus: number;
  awardVOList: { value: string }[];
}

const named = (entries: Entry[]) => entries.map((entry) => `${entry.unlockType} ${entry.groupOrder}`);
const gold = () => child.get(`GET ${user}/v1/get/gold`);

test('an order is told once, also when its first answer was lost', async () => {
  const watch = (guideId: number, requestId: string) =>
    child.ask(`POST ${user}/v1/reportGuideStage`, { checkpoint: 0, guideId, guideName: '加法' }, requestId);
  const first = await watch(6, 'a');
  expect(first.data.achievements).toMatchObject([
    { unlockType: 'GuideMission', finishStatus: 1, receiveStatus: 0, awardVOList: [{ value: '100' }] },
  ]);
  expect(await watch(6, 'a')).toEqual(first);
  expect((await watch(6, 'b')).data.achievements).toEqual([]);
  expect(await gold()).toBe(100);

  // The game was closed before it heard of it.
  expect(named(await child.get(received))).toEqual(['GuideMission 1']);
  expect(await child.get(received)).toEqual([]);
});

test('coins of an achievement may reach the next one, and all of them are paid', async () => {
  const before = await gold();
  const levels = travelRows().filter((row) => row.gradeType === 2 && row.gradeId === 1);
  const earned: Entry[] = [];
  for (const { travelId, gradeType } of levels) {
    const level = { travelId, gradeType, star: 1, correctQuestionNumber: 9, incorrectQuestionNumber: 1 };
    const { achievements } = await child.get(`POST ${user}/v2/reportPveData`, { ...level, timeCost: 40 });
    earned.push(...achievements);
  }
  const last = earned.slice(earned.findIndex(({ unlockType }) => unlockType === 'Grade1'));
  expect(named(last)).toEqual(['Grade1 1', 'Coin 3']);
  const coins = earned.reduce((sum, { awardVOList }) => sum + Number(awardVOList[0]!.value), 0);
  const points = new Set(levels.map((row) => row.knowledgePointId)).size;
  expect(await gold()).toBe(before + coins + points * 300);

  const current: Entry[] = await child.get(`${info}/info`);
  expect(current.find(({ unlockType }) => unlockType === 'Cup')).toMatchObject({
    progress: points,
    groupOrder: '5',
    finishStatus: 2,
  });
});

test('a rescue of birds counts every time, a place among the best once', async () => {
  const save = (score: number) => {
    const task = { source: 'SAVE_BIRD', taskKey: '1', taskName: '拯救小鸟', finishTime: 1 };
    return child.get(`POST ${user}/v1/activity/reportTaskData`, { ...task, score });
  };
  expect(named((await save(600)).achievements)).toEqual(['SaveBird 1', 'SaveBirdRankNo1 3']);
  for (const score of [200, 620, 100]) expect((await save(score)).achievements).toEqual([]);
  expect(named((await save(100)).achievements)).toEqual(['SaveBird 2']);
});
