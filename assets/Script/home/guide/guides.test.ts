import { afterAll, afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { storage } from '#engine/storage';
import { Backend, freshDatabase } from '../../../../server/testing/backend.ts';
import { GradeType } from '../../data/grades.ts';
import { usePlatform } from '../../data/platform.ts';
import { services } from '../../data/services.ts';
import { travelTable } from '../../data/TravelTable.ts';
import { networkCapture } from '../../net/transport/networkCapture.ts';
import { RatingManagerV2 } from '../../placement/RatingManagerV2.ts';
import { LoginManager } from '../../user/login/LoginManager.ts';
import { isSessionComplete } from '../../user/session/session.ts';
import { Store } from '../../user/testing/Family.ts';
import { Phone } from '../../user/testing/phone.ts';
import { UserCenter } from '../../user/UserCenter.ts';
import { merge, type PlayerGuideData } from './guideRecord.ts';
import { GuideType } from './NewbieGuideConst.ts';
import { NewbieGuideViewManager } from './NewbieGuideManager.ts';
import { PlayerGuideDataManager } from './PlayerGuideDataManager.ts';

vi.mock('../../net/transport/networkCapture.ts', async (original) => ({
  ...(await original<object>()),
  networkCapture: vi.fn((_text: string, retry: () => void) => retry()),
}));

const { LEVEL_HAND, POLT_GAME_START, ISLAND_PRACTICE1, ISLAND_CHALLENGE_EXIT } = GuideType;

const record = (changes: Partial<PlayerGuideData> = {}): PlayerGuideData => ({
  Plot: false,
  FlameGuide: false,
  FlameLastOpenTime: '',
  GuideStep: false,
  SP51GuideData: { BigMap: false, LevelHand: false, LevelStatus: false },
  ...changes,
});

describe('guides that have played anywhere', () => {
  const map = { BigMap: false, LevelHand: true, LevelStatus: false };
  const guest = record({ Plot: true, FlameLastOpenTime: '900', SP51GuideData: map, CurrentLevel: '1_3' });
  const player = record({ FlameGuide: '1', FlameLastOpenTime: '1000', CurrentLevel: '1_5' });

  it('have played everywhere', () => {
    const onDevice = { ...player, Plot: true, SP51GuideData: map };
    expect(merge(guest, player)).toEqual(onDevice);
    expect(merge(player, guest)).toEqual({ ...onDevice, CurrentLevel: '1_3' });
    const server = { ...record({ GuideStep: true, CurrentLevel: '2_1' }), other: 5 };
    expect(merge(guest, player, server)).toEqual({
      ...server,
      ...onDevice,
      GuideStep: true,
      CurrentLevel: '2_1',
    });
  });

  it('leave out what the backend’s record doesn’t have', () => {
    expect(merge(guest, player, {})).toEqual({ Plot: true, FlameGuide: '1', GuideStep: false });
  });
});

describe('an account’s guides', () => {
  const guides = NewbieGuideViewManager.Instance;
  const center = UserCenter.Instance;
  const reports = () => phone.requests.filter((path) => path.endsWith('reportPlayerGuideData')).length;
  let database: NonNullable<Awaited<ReturnType<typeof freshDatabase>>>;
  let backend: Backend;
  let phone: Phone;
  let mobile = 13600000000;

  beforeEach(async () => {
    for (const level of ['log', 'debug', 'info', 'warn', 'error'] as const)
      vi.spyOn(console, level).mockImplementation(() => {});
    database ??= (await freshDatabase('SQLite'))!;
    backend ??= await Backend.open(database.url);
    phone = new Phone(backend);
    mobile++;
  });
  afterEach(async () => {
    await phone.play(0.5);
    vi.restoreAllMocks();
    vi.useRealTimers();
  });
  afterAll(async () => {
    await backend.store.close();
    await database.stop();
  });

  /** Where a knowledge point begins the level is open to all. */
  const openLevel = (point: number) => [...travelTable.travelCfgsByKnowledgePoint.values()][point]![0]!.idx;

  async function start(withAccount: boolean) {
    center.init();
    phone.token = withAccount ? (await backend.logIn(String(mobile))).token : '';
    void LoginManager.Instance.requestServerLogin();
    await phone.until(isSessionComplete);
    await phone.play(0.5);
  }

  it('take over the guest’s, and follow the child to another device', async () => {
    await start(false);
    guides.saveNewbieGuide(POLT_GAME_START);
    expect([guides.checkNewbieGuideIsFinish(POLT_GAME_START), reports()]).toEqual([true, 0]);
    // Its flame may be that of another child, who goes on without an account.
    const FlameRecords = [{ time: Date.now() }];
    const guest = JSON.parse(storage.getItem('User_Guest')!);
    storage.setItem('User_Guest', JSON.stringify({ ...guest, FlameLastOpenTime: '900', FlameRecords }));
    await start(true);
    expect(guides.checkNewbieGuideIsFinish(POLT_GAME_START)).toBe(true);
    expect(JSON.parse(storage.getItem('User_Guest')!)).toMatchObject({ GuideStep: {}, FlameRecords });
    guides.saveNewbieGuide(LEVEL_HAND);
    guides.saveNewbieGuide(ISLAND_PRACTICE1);
    center.userModel.pveModel!.CurrentLevel = openLevel(1);
    await phone.play(0.5);
    storage.clear();
    await start(true);
    expect(center.userModel.pveModel?.CurrentLevel).toBe(openLevel(1));
    for (const guide of [POLT_GAME_START, LEVEL_HAND, ISLAND_PRACTICE1, ISLAND_CHALLENGE_EXIT])
      expect(guides.checkNewbieGuideIsFinish(guide)).toBe(true);
    expect(guides.checkNewbieGuideIsRuning()).toBe(true);
  });

  it('reach another device also when the network fails at first', async () => {
    await start(true);
    guides.saveNewbieGuide(LEVEL_HAND);
    await phone.play(0.5);
    storage.clear();
    phone.fate = (path) => {
      if (!path.endsWith('getPlayerGuideData')) return {};
      phone.fate = () => ({});
      return { end: 'unreachable' };
    };
    await start(true);
    expect(guides.checkNewbieGuideIsFinish(LEVEL_HAND)).toBe(true);
  });

  it('wait for the network without a word to a child who plays', async () => {
    await start(true);
    vi.mocked(networkCapture).mockClear();
    phone.fate = () => ({ end: 'unreachable' });
    guides.saveNewbieGuide(LEVEL_HAND);
    await phone.play(0.5);
    expect(networkCapture).not.toHaveBeenCalled();
  });

  it('are reported one after another, of several changes the latest', async () => {
    await start(true);
    const before = reports();
    phone.fate = () => ({ delay: 0.1 });
    for (const idx of [2, 3, 4, 5]) center.userModel.pveModel!.CurrentLevel = idx;
    await phone.play(2);
    expect(reports()).toBe(before + 2);
  });

  it('keep the child’s place on the device until the backend knows it', async () => {
    await start(true);
    phone.fate = (path) => (path.endsWith('reportPlayerGuideData') ? { end: 'refused' } : {});
    center.userModel.pveModel!.CurrentLevel = openLevel(2);
    await phone.play(0.5);
    phone.fate = () => ({});
    await start(true);
    expect(center.userModel.pveModel?.CurrentLevel).toBe(openLevel(2));
    storage.clear();
    await start(true);
    expect(center.userModel.pveModel?.CurrentLevel).toBe(openLevel(2));
  });

  it('lead the child to where it has played last, on whatever device', async () => {
    const [phoneStore, tabletStore] = [new Store(), new Store()];
    const use = async (store: Store, hoursLater: number) => {
      vi.stubGlobal('localStorage', store);
      vi.setSystemTime(Date.now() + hoursLater * 3_600_000);
      await start(true);
      return center.userModel.pveModel!;
    };
    const play = async (from: number, to: number) => {
      for (let idx = from; idx < to; idx++) {
        center.userModel.pveModel!.CurrentLevel = idx;
        void phone.pass(idx);
      }
      await phone.play(0.5);
    };
    await use(phoneStore, 0);
    await play(1, 2);
    await use(tabletStore, 1);
    await play(2, 8);
    /** The device wakes without a network, and the child taps its level. */
    const tap = async (store: Store, idx: number) => {
      phone.fate = () => ({ end: 'refused' });
      vi.stubGlobal('localStorage', store);
      center.userModel.pveModel!.CurrentLevel = idx;
      await phone.play(0.5);
      phone.fate = () => ({});
    };
    await tap(phoneStore, 2);
    expect((await use(phoneStore, 1)).CurrentLevel).toBe(8);
    expect((await use(tabletStore, 1)).CurrentLevel).toBe(8);
    // The placement test is taken once more.
    await tap(tabletStore, 8);
    await use(phoneStore, 1);
    const placement = RatingManagerV2.Instance;
    void placement.init();
    await phone.until(() => placement.levelRating);
    // While the phone lies open, the child goes on on the tablet.
    const wait = (hours: number) => vi.setSystemTime(Date.now() + hours * 3_600_000);
    wait(1);
    const onTablet = { playerGuideData: { CurrentLevel: '1_9' } };
    await backend.ask('POST /api/varko/user/v1/reportPlayerGuideData', onTablet, { token: phone.token });
    wait(1);
    void placement.saveRatingInfo(GradeType.schoolAge, 3, -1);
    const place = center.userModel.pveModel!.CurrentLevel;
    await phone.play(0.5);
    expect(place).toBeGreaterThan(8);
    expect((await use(tabletStore, 1)).CurrentLevel).toBe(place);
    vi.unstubAllGlobals();
  });

  it('are not touched by an answer for the child who played before', async () => {
    await start(true);
    guides.saveNewbieGuide(LEVEL_HAND);
    await phone.play(0.5);
    phone.fate = (path) => (path.endsWith('getPlayerGuideData') ? { delay: 1 } : {});
    void PlayerGuideDataManager.Instance.RequestGetPlayerGuideData();
    PlayerGuideDataManager.Instance.ReportPlayerGuideData();
    await phone.play(0.3);
    mobile++;
    phone.fate = () => ({});
    await start(true);
    await phone.play(1);
    expect(guides.checkNewbieGuideIsFinish(LEVEL_HAND)).toBe(false);
    storage.clear();
    await start(true);
    expect(guides.checkNewbieGuideIsFinish(LEVEL_HAND)).toBe(false);
  });
});

it('asks the host app’s store for them where the game runs in its web view', async () => {
  usePlatform({ kind: 'web', insideHostApp: true });
  let stored = JSON.stringify({ [POLT_GAME_START]: true });
  services.operationNativeValue = async (operation, _key, value) => {
    await new Promise((resolve) => setTimeout(resolve));
    if (operation === 'Save') stored = value;
    return { data: { value: stored } };
  };
  const guides = new NewbieGuideViewManager();
  guides.saveNewbieGuide(LEVEL_HAND);
  await expect.poll(() => JSON.parse(stored)).toEqual({ [POLT_GAME_START]: true, [LEVEL_HAND]: true });
  expect(guides.checkNewbieGuideIsFinish(POLT_GAME_START)).toBe(true);
  usePlatform({ kind: 'native', insideHostApp: false });
});
