import { afterEach, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { Label, ProgressBar } from '#engine';
import { PopupManager } from '../../app/popups/PopupManager.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { Grade } from '../../data/grades.ts';
import { PopupResPath, ResourcesPath } from '../../data/paths.ts';
import { HomeStage } from '../../home/testing/HomeStage.ts';
import { ActivityConfig, ActivityKey, IClientTaskState } from '../../user/activities/ActivityConfig.ts';
import { ActivityManager } from '../../user/activities/ActivityManager.ts';
import { loadPopups } from '../../user/settings/testing/parent.ts';
import { UserCenter } from '../../user/UserCenter.ts';
import './ActivitySevenMissionIncentives.ts';
import type { ActivitySevenMissionIncentives } from './ActivitySevenMissionIncentives.ts';
import { missionPage } from './missionPage.ts';
import { planPage } from './pagePlan.ts';

const KEY = ActivityKey.SevenMissionIncentives;
const DAY = 86_400_000;
const NOW = new Date(2027, 4, 19, 12).getTime();
const tasks = ActivityConfig.SevenMissionIncentives.tasks.map((task) => ({ ...task, finishTime: 1 }));

describe('what the page plays', () => {
  const plan = (from: number, to: number, more = {}) =>
    planPage(
      { oldCompleteCount: from, newCompleteCount: to, newCompletedTasks: tasks.slice(from, to) },
      { isAllComplete: false, bearComes: false, ...more },
    );

  it.each([
    [0, 1, 'loop_3', undefined, []],
    [1, 3, 'loop_3', 'loop_4', [2]],
    [1, 5, 'loop_3', 'loop_2', [2, 4]],
    [2, 3, 'loop_4', undefined, []],
    [4, 4, 'loop_2', undefined, []],
  ])('from %i tasks to %i the bear comes nearer', (from, to, scene, nextScene, reached) =>
    expect(plan(from, to)).toMatchObject({ scene, nextScene, reached, comesOut: false }),
  );

  it('lets the bear come out once, whenever the page is opened after the last task', () => {
    expect(plan(5, 6)).toMatchObject({ comesOut: true });
    expect(plan(6, 6, { isAllComplete: true, bearComes: true })).toMatchObject({ comesOut: true });
    expect(plan(6, 6, { isAllComplete: true })).toBeUndefined();
  });
});

describe('the page', () => {
  let home: HomeStage;
  const activity = () => ActivityManager.Instance.sevenMissionActivity as ActivitySevenMissionIncentives;
  const isOpen = () => PopupManager.Instance.isPopupHas('PageActivitySevenMissionIncentives');
  const text = (name: string) => home.stage.find(name).getComponent(Label)!.text;

  beforeAll(() => loadPopups(ResourcesPath.PageHomeMenu, PopupResPath.PageActivitySevenMissionIncentives));
  beforeEach(() => {
    vi.useFakeTimers({ toFake: ['Date'], now: NOW });
    home = new HomeStage();
  });
  afterEach(() => {
    vi.useRealTimers();
  });

  async function open(done: number, seen: number, day = 3): Promise<void> {
    await home.enter(Grade.Preschool, 0, () => {
      const { userModel } = UserCenter.Instance;
      Object.assign(userModel, { _isUserJoined: true, ucId: 'child' });
      userModel.userActivityData[KEY] = { beginTime: NOW - (day - 1) * DAY, isAllComplete: done === 6 };
      ActivityManager.Instance.registerActivity({
        activityKey: KEY,
        startTime: 0,
        endTime: NOW + DAY,
        duration: 7,
      });
      activity().completedTasks = tasks.slice(0, done);
      activity().shouldShowProgressUpdatePopup = done > seen;
      activity().justCompleteAllTask = done === 6 && seen < 6;
      missionPage.snapshoot = { completedTasks: tasks.slice(0, seen) };
    });
    activity().tryShowProgressUpdatePopup();
    await home.stage.until(isOpen);
  }

  it('shows news once, and what is all done last', async () => {
    await open(4, 3);
    await home.stage.advance(2);
    expect(text('lblProgress')).toBe('4/6');
    expect(home.stage.find('progressBar').getComponent(ProgressBar)!.progress).toBeCloseTo(4 / 6);
    const days = home.stage.find('nodeTaskList').children.map((row) => row.getChildByName('lblDay'));
    expect(days.map((day) => day!.getComponent(Label)!.text)).toEqual(['第三天', '第一天', '第二天']);
    await home.stage.tap('btnReturn');
    await home.stage.until(() => !isOpen());
    expect(missionPage.snapshoot?.completedTasks).toHaveLength(4);
  });

  it('that was left open over night has the next day’s tasks in the morning', async () => {
    await open(2, 1, 1);
    const locked = () =>
      activity()
        .getAllTaskState()
        .filter(({ state }) => state === IClientTaskState.Locked).length;
    const first = home.stage.find('nodeTaskList').children[0];
    expect(locked()).toBe(4);
    vi.setSystemTime(NOW + DAY);
    eventCenter.emit('NewDay');
    await home.stage.advance(0.1);
    expect([locked(), first!.isValid, home.text('lblDay')]).toEqual([2, false, '第二天']);
  });

  it('lets the bear come out until somebody has stayed to see it', async () => {
    await open(6, 5);
    await home.stage.advance(3);
    await home.stage.tap('btnReturn');
    await home.stage.until(() => !isOpen());
    expect(activity().justCompleteAllTask).toBe(true);
    activity().shouldShowProgressUpdatePopup = true;
    activity().tryShowProgressUpdatePopup();
    await home.stage.until(isOpen);
    await home.stage.until(() => home.stage.find('spBearInteract').activeInHierarchy, 12);
    expect(activity().justCompleteAllTask).toBe(false);
    expect(home.stage.find('board').active).toBe(false);

    // Once was enough.
    await home.stage.tap('btnReturn');
    await home.stage.until(() => !isOpen());
    activity().tryShowProgressUpdatePopup();
    await home.stage.advance(1);
    expect(isOpen()).toBe(false);
  });
});
