import { afterAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { Random } from '#curriculum/random';
import { Backend, freshDatabase } from '../../../../server/testing/backend.ts';
import { hasWaitingReports } from '../../net/api/Reports.ts';
import { ActivityConfig, ActivityKey, TaskName } from '../../user/activities/ActivityConfig.ts';
import { ActivityManager } from '../../user/activities/ActivityManager.ts';
import { LoginManager } from '../../user/login/LoginManager.ts';
import { isSessionComplete } from '../../user/session/session.ts';
import { Store } from '../../user/testing/Family.ts';
import { type Fate, Phone } from '../../user/testing/phone.ts';
import { UserCenter } from '../../user/UserCenter.ts';
import './ActivitySevenMissionIncentives.ts';
import type { ActivitySevenMissionIncentives } from './ActivitySevenMissionIncentives.ts';
import { dayOfRun, taskInfos } from './missionRules.ts';

const DAY = 86_400_000;
const KEY = ActivityKey.SevenMissionIncentives;
const RULE = { activityKey: KEY, startTime: '2027-01-01', endTime: '2028-01-01', duration: 7 };
const { tasks } = ActivityConfig.SevenMissionIncentives;

const database = (await freshDatabase('SQLite'))!;
const backend = await Backend.open(database.url, { verifyCodesPerAddress: Number.POSITIVE_INFINITY });
const center = UserCenter.Instance;
const manager = ActivityManager.Instance;

beforeEach(() => {
  for (const level of ['log', 'debug', 'info', 'warn', 'error'] as const)
    vi.spyOn(console, level).mockImplementation(() => {});
});
afterAll(async () => {
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
  vi.useRealTimers();
  await backend.store.close();
  await database.stop();
});

describe('the days of a run', () => {
  const evening = new Date(2027, 2, 1, 23, 50).getTime();
  const midnight = new Date(2027, 2, 2).getTime();

  it.each([
    [evening + 9 * 60_000, 1],
    [midnight, 1],
    [midnight + 1, 2],
    [midnight + DAY + 1, 3],
    [evening - 5 * DAY, 1],
  ])('counts calendar days: %i', (now, day) => expect(dayOfRun(evening, now)).toBe(day));

  it('opens two tasks a day, and a guest stays in the first one', () => {
    const states = (day: number, isGuest: boolean) =>
      taskInfos([{ ...tasks[0], finishTime: 5 }, ...tasks.slice(1)], day, isGuest).map(({ state }) => state);
    expect(states(2, false)).toEqual([2, 1, 1, 1, 0, 0]);
    expect(states(3, true)).toEqual([1, 1, 0, 0, 0, 0]);
  });
});

/** Two phones, a network that loses much, and a child who does whatever the page asks for. */
class Week {
  private readonly chance: Random;
  private readonly phone = new Phone(backend);
  private readonly stores = [new Store(), new Store()];
  private readonly mobile: string;

  constructor(seed: number) {
    this.chance = new Random(seed);
    this.mobile = `137${String(seed).padStart(8, '0')}`;
    vi.setSystemTime(new Date(2027, 2, 1, 9));
    this.phone.host['configcenter.GameServerConfigHandler/getRuleListWithKeyNew'] = ({ configKey }) =>
      configKey === 'Activity' ? [{ configValue: RULE, adId: 'ad' }] : [];
  }

  async live(): Promise<void> {
    const { phone, chance, stores } = this;
    vi.stubGlobal('localStorage', stores[0]);
    this.startGame();
    void LoginManager.Instance.requestServerLogin();
    await phone.until(isSessionComplete);
    await this.doTasks();
    for (let day = 0; day < 7; day++) {
      phone.fate = () => this.weather();
      await this.open(day ? chance.pick(stores) : stores[0]!);
      await this.doTasks();
      phone.hangUp();
      vi.setSystemTime(Date.now() + DAY);
    }
    phone.fate = () => ({});
    for (const store of stores) {
      await this.open(store);
      await this.doTasks();
      await phone.until(() => !hasWaitingReports(), 120);
      // A guest's run that joins the account late begins that day.
      vi.setSystemTime(Date.now() + DAY);
    }
    // What both phones have done together is known at the next start.
    await this.open(stores[0]!);
    this.activity.tryShowProgressUpdatePopup();
    await phone.until(() => !hasWaitingReports(), 120);
  }

  get activity(): ActivitySevenMissionIncentives {
    return manager.sevenMissionActivity as ActivitySevenMissionIncentives;
  }

  async account() {
    const child = await backend.logIn(this.mobile);
    const { [KEY]: done } = await child.get('GET /api/varko/user/v1/activity/getTaskData');
    const { [KEY]: run } = await child.get('GET /api/varko/user/v1/getActivityData');
    return { done: done.map(({ taskKey }: { taskKey: string }) => Number(taskKey)), run };
  }

  private weather(): Fate {
    const { chance } = this;
    return {
      delay: chance.next() < 0.2 ? chance.next() * 3 : 0,
      end: chance.pick([...Array<undefined>(6), 'lost', 'lost', 'doubled', 'refused', 'unreachable']),
    };
  }

  private startGame(): void {
    center.init();
    manager.runningActivityList = [];
    manager.registerActivity(RULE, 'ad');
  }

  private async open(store: Store): Promise<void> {
    const { phone, mobile } = this;
    vi.stubGlobal('localStorage', store);
    this.startGame();
    phone.token = (await backend.logIn(mobile)).token;
    void LoginManager.Instance.requestServerLogin();
    const isIn = () => center.isUserLogin() && isSessionComplete();
    await phone.until(() => isIn() || phone.isPageOpen, 120);
    while (!isIn()) {
      if (phone.isPageOpen) await phone.answerPage(mobile);
      await phone.until(() => isIn() || phone.isPageOpen, 120);
    }
  }

  private async doTasks(): Promise<void> {
    void this.activity.trySetAndReportActivityOpenData();
    await this.phone.play(2);
    for (const name of Object.values(TaskName)) {
      manager.tryCompleteTask(name);
      await this.phone.play(0.5);
    }
  }
}

it.each([1, 2, 3, 4, 5, 6])('after week %i the bear is found, and each task counts once', async (seed) => {
  const week = new Week(seed);
  await week.live();
  const { done, run } = await week.account();
  expect(done.toSorted()).toEqual([1, 2, 4, 6, 8, 9]);
  expect(run.isAllComplete).toBe(true);
  expect(manager.getIsAllCompleteByKey(KEY)).toBe(true);
  expect(week.activity.completedTasks).toHaveLength(6);
  // The next child starts with nothing, whatever became of the activity's rules.
  manager.bindUserTaskData({});
  expect(week.activity.completedTasks).toEqual([]);
});
