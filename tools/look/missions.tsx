import { missionPage } from '#script/activity/missions/missionPage';
import type { PageActivitySevenMissionIncentives } from '#script/activity/missions/PageActivitySevenMissionIncentives';
import '#script/activity/missions/ActivitySevenMissionIncentives';
import type { ActivitySevenMissionIncentives } from '#script/activity/missions/ActivitySevenMissionIncentives';
import { Grade } from '#script/data/grades';
import { PopupResPath } from '#script/data/paths';
import { ActivityConfig, ActivityKey } from '#script/user/activities/ActivityConfig';
import { ActivityManager } from '#script/user/activities/ActivityManager';
import { UserCenter } from '#script/user/UserCenter';
import { homeMap } from './map.tsx';
import { popup } from './popup.tsx';

const KEY = ActivityKey.SevenMissionIncentives;
const DAY = 86_400_000;

export interface Run {
  /** Tasks done, and how many of them the page has shown already. */
  done: number;
  seen?: number;
  day?: number;
  isGuest?: boolean;
  bearComes?: boolean;
  isFirst?: boolean;
}

export function play({ done, seen = done, day = 1, isGuest = false, bearComes = false, isFirst }: Run): void {
  const { userModel } = UserCenter.Instance;
  userModel._isUserJoined = !isGuest;
  userModel.ucId = isGuest ? '' : 'look';
  userModel.userActivityData[KEY] = { beginTime: Date.now() - (day - 1) * DAY, isAllComplete: done === 6 };
  ActivityManager.Instance.registerActivity({
    activityKey: KEY,
    startTime: Date.now() - DAY,
    endTime: Date.now() + 100 * DAY,
    duration: 7,
  });
  const activity = ActivityManager.Instance.sevenMissionActivity as ActivitySevenMissionIncentives;
  const tasks = ActivityConfig.SevenMissionIncentives.tasks.map((task) => ({ ...task, finishTime: 1 }));
  activity.completedTasks = tasks.slice(0, done);
  activity.justCompleteAllTask = bearComes;
  missionPage.snapshoot = { completedTasks: tasks.slice(0, seen) };
  missionPage.isFirstShown = !!isFirst;
}

/** The activity's page, as a child finds it who has come so far. */
export const missionsOf = (run: Run) =>
  popup<PageActivitySevenMissionIncentives>({
    path: PopupResPath.PageActivitySevenMissionIncentives,
    view: 'PageActivitySevenMissionIncentives',
    below: homeMap(Grade.PrimarySchool1, 6),
    before: () => play(run),
  });
