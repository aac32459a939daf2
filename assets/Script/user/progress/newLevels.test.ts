import { afterAll, afterEach, beforeEach, expect, it, vi } from 'vitest';
import { type TravelRow, travelRows } from '#curriculum';
import { director, Node } from '#engine';
import { Backend, freshDatabase } from '../../../../server/testing/backend.ts';
import { TreasureChestState } from '../../data/levels.ts';
import { SceneName } from '../../data/paths.ts';
import { PVETopicDataManager } from '../../level/data/PVETopicDataManager.ts';
import { LoginManager } from '../login/LoginManager.ts';
import { isSessionComplete } from '../session/session.ts';
import { Phone } from '../testing/phone.ts';
import { UserCenter } from '../UserCenter.ts';
import { boxState, dueBoxes, openBox } from './treasureBoxes.ts';

const plan = vi.hoisted(() => ({ rows: [] as readonly TravelRow[] }));
vi.mock('#curriculum', async (original) => ({
  ...(await original<typeof import('#curriculum')>()),
  travelRows: () => plan.rows,
}));

const { travelRows: realRows } = await vi.importActual<typeof import('#curriculum')>('#curriculum');
const before = realRows().filter((row) => !row.isAdded);
/** Each knowledge point has got one more level, before its last. */
const after = before.flatMap((row, i): TravelRow[] => {
  const isLast = before[i + 1]?.knowledgePointId !== row.knowledgePointId;
  const id = 10 * row.knowledgePointId + 9;
  return isLast ? [{ ...row, travelId: id, chapterId: id, isAdded: true }, row] : [row];
});

const database = (await freshDatabase('SQLite'))!;
const backend = await Backend.open(database.url);
const center = UserCenter.Instance;
const map = PVETopicDataManager.Instance;
director.defineScene(SceneName.LoginScene, async () => ({ needs: [], build: () => [new Node('Login')] }));

let phone: Phone;
beforeEach(() => {
  for (const level of ['log', 'debug', 'info', 'warn', 'error'] as const)
    vi.spyOn(console, level).mockImplementation(() => {});
  plan.rows = before;
  phone = new Phone(backend);
});
afterEach(async () => {
  await phone.play(0.1);
  vi.restoreAllMocks();
  vi.useRealTimers();
});
afterAll(async () => {
  await backend.store.close();
  await database.stop();
});

async function start(mobile?: string) {
  center.init();
  phone.token = mobile ? (await backend.logIn(mobile)).token : '';
  void LoginManager.Instance.requestServerLogin();
  await phone.until(isSessionComplete);
  await phone.play(1);
}

const idx = ({ gradeType, travelId }: TravelRow) => map.getTravelIdx(gradeType, travelId)!;

/** The child goes there, passes the level and opens the box that it may have earned. */
async function pass(row: TravelRow) {
  center.userModel.pveModel!.CurrentLevel = idx(row);
  void phone.pass(idx(row));
  await phone.play(0.5);
  for (const place of dueBoxes()) openBox(center.userModel, map.getTravelByPlace(place)!);
}

it.each([
  ['a guest', undefined],
  ['an account', '13700000031'],
])('levels that are added take nothing from %s, and pay nothing twice', async (_, mobile) => {
  const points = [...new Set(before.map((row) => row.knowledgePointId))];
  const [won = [], begun = []] = points.map((id) => before.filter((row) => row.knowledgePointId === id));
  await start(mobile);
  if (!mobile) await phone.placeGuest();
  for (const row of [...won, ...begun.slice(0, -1)]) await pass(row);
  const gold = () => center.userModel.Gold;
  expect(gold()).toBe(300);

  plan.rows = after;
  map.analysisTravelData(travelRows());
  await start(mobile);
  const stands = begun.at(-1)!;
  expect(center.userModel.pveModel?.CurrentLevel).toBe(idx(stands));
  expect(map.getIsUnlockedByTravelId(idx(stands))).toBe(true);
  const boxes = () => [won, begun].map((levels) => boxState(map.getTravelByIdx(idx(levels.at(-1)!))!));
  const { Received, Unavailable } = TreasureChestState;
  expect([gold(), boxes()]).toEqual([300, [Received, Unavailable]]);

  const [added] = after.filter((row) => row.isAdded);
  await pass(added!);
  expect(gold()).toBe(300);
  await pass(stands);
  expect([gold(), boxes()]).toEqual([600, [Received, Received]]);
  if (!mobile) return;
  const child = await backend.logIn(mobile);
  const cups = await child.get('GET /api/varko/user/v1/getFinishKnowledgePoint');
  const isWon = ({ finishStatus }: { finishStatus: number }) => finishStatus;
  expect(cups.filter(isWon)).toHaveLength(2);
  expect(await child.get('GET /api/varko/user/v1/get/gold')).toBe(600);
});
