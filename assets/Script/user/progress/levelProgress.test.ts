import { afterAll, afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { travelRows } from '#curriculum';
import { director, Node } from '#engine';
import { storage } from '#engine/storage';
import { Backend, freshDatabase } from '../../../../server/testing/backend.ts';
import { GradeType } from '../../data/grades.ts';
import { LevelType, TreasureChestState } from '../../data/levels.ts';
import { SceneName } from '../../data/paths.ts';
import { LocalDataManager } from '../../data/storage/LocalDataManager.ts';
import { PLAYERPVEDATA } from '../../data/storageKeys.ts';
import { placeOf } from '../../data/Travel.ts';
import { PVETopicDataManager } from '../../level/data/PVETopicDataManager.ts';
import { LoginManager } from '../login/LoginManager.ts';
import { isSessionComplete } from '../session/session.ts';
import { leaveAccount } from '../settings/leaveAccount.ts';
import { Phone } from '../testing/phone.ts';
import { UserCenter } from '../UserCenter.ts';
import { returnStep } from './mapStep.ts';
import { boxState, openBox, takeBoxes } from './treasureBoxes.ts';

const database = (await freshDatabase('SQLite'))!;
const backend = await Backend.open(database.url);
const center = UserCenter.Instance;
const map = PVETopicDataManager.Instance;
const local = LocalDataManager.Instance;
const REPORT = /report(Practice|Pve)Data/;

director.defineScene(SceneName.LoginScene, async () => ({ needs: [], build: () => [new Node('Login')] }));

let phone: Phone;
beforeEach(() => {
  for (const level of ['log', 'debug', 'info', 'warn', 'error'] as const)
    vi.spyOn(console, level).mockImplementation(() => {});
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

/** The game starts, with nothing but what the device and the backend keep: as a guest, or with an account. */
async function start(mobile?: string) {
  center.init();
  phone.token = mobile ? (await backend.logIn(mobile)).token : '';
  void LoginManager.Instance.requestServerLogin();
  await phone.until(isSessionComplete);
}

const practise = (idx: number, order: number, score: number) =>
  center.savePlayerPVEPracticeData(score, idx, order, 1, 30.5);
const challenge = (idx: number, stars: number, score = 9) =>
  center.savePlayerPVEChallengeData(stars, idx, score, 1, 47.8);
const at = (idx: number) => center.userModel.pveModel?.getPlayData(idx);
/** The first travel of the first school year; the map begins with preschool. */
const school = travelRows().findIndex(({ gradeType }) => gradeType === GradeType.schoolAge) + 1;

describe.each([
  ['a guest', undefined],
  ['an account', '13700000001'],
])('%s', (_, mobile) => {
  it('finds everything that was played at the next start', async () => {
    await start(mobile);
    void practise(school, 1, 7);
    expect(at(school)?.practiceData).toMatchObject([{ practiceCount: 1, practiceMaxScore: 7 }]);
    const saves = [
      practise(school, 1, 5),
      practise(school, 2, 9),
      challenge(school, 3),
      challenge(school, 1, 8),
    ];
    void challenge(school + 1, 2);
    center.userModel.pveModel!.CurrentLevel = school + 1;
    await phone.until(() => !phone.unsentLevels(center.userModel.ucId).length);
    await Promise.all(saves);
    await start(mobile);
    const first = {
      order: 1,
      practiceCount: 2,
      practiceMaxScore: 7,
      correctQuestionNumber: 7,
      timeCost: 30.5,
    };
    expect(at(school)).toMatchObject({
      star: 3,
      correctQuestionNumber: 8,
      timeCost: 47,
      practiceData: [first, { order: 2, practiceMaxScore: 9 }],
    });
    expect([at(school + 1)?.star, center.userModel.pveModel?.CurrentLevel]).toEqual([2, school + 1]);
  });
});

it('keeps results that the backend didn’t take, and sends them with the next one or at the next login', async () => {
  const mobile = '13700000002';
  await start(mobile);
  phone.fate = (path) => (REPORT.test(path) ? { end: 'refused' } : {});
  void practise(1, 1, 4);
  void challenge(1, 2);
  await phone.play(0.5);
  await start(mobile);
  const reached = { star: 2, practiceData: [{ practiceCount: 1, practiceMaxScore: 4 }] };
  expect(at(1)).toMatchObject(reached);
  expect((await phone.accountOf(mobile)).levels).toEqual([]);

  await start();
  expect(at(1)).toBeUndefined();
  phone.fate = () => ({});
  await start(mobile);
  void challenge(2, 1);
  await phone.play(0.5);
  expect([phone.unsentLevels(center.userModel.ucId), at(1)]).toMatchObject([[], reached]);
  expect((await phone.accountOf(mobile)).levels).toEqual([1, 2]);
});

it('sends what waits when the network returns, and before a logout', async () => {
  const mobile = '13700000006';
  await start(mobile);
  const offline = () => {
    phone.fate = () => ({ end: 'unreachable' });
  };
  offline();
  void challenge(1, 2);
  await phone.play(30);
  phone.fate = () => ({});
  director.events.emit('online');
  await phone.until(() => !phone.unsentLevels(center.userModel.ucId).length, 0.5);

  offline();
  void challenge(2, 2);
  await phone.play(30);
  phone.fate = () => ({});
  leaveAccount();
  expect(center.isUserLogin()).toBe(true);
  await phone.until(() => !center.isUserLogin(), 0.5);
  expect((await phone.accountOf(mobile)).levels).toEqual([1, 2]);
});

it('gives nobody the results of a child who has just left the phone', async () => {
  const [mobile, other] = ['13700000008', '13700000009'];
  await start(mobile);
  phone.fate = () => ({ delay: 1 });
  for (const idx of [1, 2, 3]) void challenge(idx, 2);
  await phone.play(0.1);
  UserCenter.Logout(false);
  await phone.until(() => !phone.token);
  phone.token = (await backend.logIn(other)).token;
  void LoginManager.Instance.requestServerLogin();
  await phone.until(() => center.isUserLogin() && isSessionComplete(), 20);
  await phone.play(5);
  expect((await phone.accountOf(other)).levels).toEqual([]);
});

it('lets a child go that has no network', async () => {
  await start('13700000007');
  phone.fate = () => ({ delay: 60 });
  void challenge(1, 2);
  leaveAccount();
  await phone.until(() => !center.isUserLogin(), 4);
});

it('counts a play once when the account’s levels come late', async () => {
  phone.fate = (path) => (/getPveData|report/.test(path) ? { end: 'refused' } : {});
  await start('13700000004');
  void practise(1, 1, 2);
  await phone.play(0.5);
  phone.fate = (path) => (REPORT.test(path) ? { end: 'refused' } : {});
  const loading = center.loadMissing();
  await phone.play(0.5);
  await loading;
  expect([center.lacksProgress, at(1)?.practiceData]).toMatchObject([false, [{ practiceCount: 1 }]]);
});

it('leaves alone what a guest played on levels that the map no longer has', async () => {
  const lost = { travelId: 9001, gradeType: 2, practiceCount: 1, star: 2, practiceData: [] };
  local.setSingleValue(PLAYERPVEDATA.TravelDatas, JSON.stringify([lost, { ...lost, travelId: 9002 }]));
  await start();
  await challenge(1, 3);
  const stored = JSON.parse(JSON.parse(storage.getItem('User_Guest')!).travelDatas);
  expect(stored).toMatchObject([lost, { travelId: 9002 }, { travelId: travelRows()[0]!.travelId, star: 3 }]);
});

it('passes a practice by its best score, the third play or the challenge', async () => {
  await start();
  const small = 1;
  const next = (idx: number) => center.judgePracticeLevelNotPassOrder(idx);
  const hasPlayed = () =>
    [LevelType.Practice, LevelType.Challenge].map((type) => center.judgePlayerTravelDatas(type));
  await practise(small, 1, 2);
  expect(hasPlayed()).toEqual([true, false]);
  await practise(school, 1, 7);
  expect([next(small), next(school)]).toEqual([1, 1]);
  await practise(small, 1, 3);
  await practise(school, 2, 8);
  expect([next(small), next(school), center.judgePlayerPracticePass(school, 2)]).toEqual([2, 1, true]);
  for (const score of [0, 2, 0]) await practise(school, 1, score);
  expect([next(school), center.judgePracticeLevelAllPass(school)]).toEqual([0, true]);
  expect(center.getPlayDataByOrder(school, 1)).toMatchObject({ practiceCount: 3, practiceMaxScore: 7 });
  await challenge(school + 1, 1);
  expect(hasPlayed()).toEqual([true, true]);
  expect([next(school + 1), next(school + 2), next(9999)]).toEqual([0, 1, 1]);
});

it('puts the child where it stood, else where it played last, else where the placement test ended', async () => {
  await start();
  const place = (text: string) => {
    local.setSingleValue(PLAYERPVEDATA.CurrentLevel, text);
    return center.judgeCurrentLevel();
  };
  expect(['', '12', '1_9999', '0_0'].map(place)).toEqual([1, 1, 1, 1]);
  await challenge(school, 1);
  expect(['', '12', '1_9999', `1_${travelRows()[0]!.travelId}`].map(place)).toEqual([
    school,
    school,
    school,
    1,
  ]);
  const [, second, third] = map.getTravelByKnowledgePoint(map.getTravelByIdx(school)!.knowledgePointId)!;
  Object.assign(center.userModel, { curRatingGradeType: 2, curRatingStartLevel: third!.travelId });
  expect(place('0_0')).toBe(second!.idx);
});

describe('a treasure box', () => {
  const travels = () => map.getTravelByKnowledgePoint(travelRows()[0]!.knowledgePointId)!;
  const last = () => travels().at(-1)!;
  const gold = () => center.userModel.Gold;

  it('goes with a guest into a new account', async () => {
    await phone.placeGuest();
    await start();
    const points = [...map.travelCfgsByKnowledgePoint.values()].slice(0, 2);
    for (const { idx } of points.flat()) void challenge(idx, 2);
    for (let tap = 0; tap < 2; tap++) openBox(center.userModel, points[1]!.at(-1)!);
    expect(gold()).toBe(300);
    phone.token = (await backend.logIn('13700000005')).token;
    void LoginManager.Instance.requestServerLogin(true);
    await phone.until(() => center.isUserLogin() && isSessionComplete());
    await phone.play(0.5);
    expect([boxState(last()), gold()]).toEqual([TreasureChestState.Available, 300]);
    openBox(center.userModel, last());
    await start('13700000005');
    await phone.play(0.5);
    expect([boxState(last()), gold()]).toEqual([TreasureChestState.Received, 600]);
  });

  it.each([
    ['a guest', undefined],
    ['an account', '13700000003'],
  ])('of %s waits until it is opened, and pays once', async (_, mobile) => {
    await start(mobile);
    const progress = center.userModel.pveModel!;
    for (const { idx } of travels()) {
      expect(boxState(last())).toBe(TreasureChestState.Unavailable);
      progress.CurrentLevel = idx;
      progress.initSnapshoot();
      void challenge(idx, 1);
      progress.updateSnapshoot();
      const isLast = idx === last().idx;
      expect(returnStep(map, progress)).toMatchObject({ to: 64, coins: isLast ? 300 : 0, next: idx + 1 });
    }
    await phone.play(0.5);
    expect([boxState(last()), gold()]).toEqual([TreasureChestState.Available, 0]);

    // The game was closed before anything of it was shown.
    await start(mobile);
    await phone.play(0.5);
    expect(center.userModel.pveModel?.CurrentLevel).toBe(last().idx + 1);
    expect([boxState(last()), gold()]).toEqual([TreasureChestState.Available, 0]);
    openBox(center.userModel, last());
    // An answer that was on its way.
    takeBoxes({ due: [placeOf(last())], opened: [] });
    expect([boxState(last()), gold()]).toEqual([TreasureChestState.Received, 300]);
    void challenge(last().idx, 3);
    await phone.play(0.5);
    await start(mobile);
    await phone.play(0.5);
    expect([boxState(last()), gold()]).toEqual([TreasureChestState.Received, 300]);
  });
});
