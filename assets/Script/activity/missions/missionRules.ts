import { DAY } from '../../user/activities/ActivityBase.ts';
import { type ClientTask, IClientTaskState } from '../../user/activities/ActivityConfig.ts';

/** One task as the page shows it. */
export interface ClientTaskInfo {
  config: ClientTask;
  state: IClientTaskState;
  /** From 1. */
  belongToDay: number;
  /** Done since the page was last looked at. */
  shouldPlayCompleteAnimation: boolean;
}

/** Which tasks were done at some moment. */
export interface ActivitySevenMissionIncentivesSnapshoot {
  completedTasks: ClientTask[];
}

const TASKS_A_DAY = 2;

/** The date of the beginning is day 1, whatever the hour. */
export function dayOfRun(beginTime: number, now: number): number {
  const midnight = new Date(beginTime).setHours(0, 0, 0, 0);
  return Math.max(1, Math.ceil((now - midnight) / DAY));
}

/** The tasks of a day open when it comes. A guest stays in the first one, where what is done waits for a login. */
export function taskInfos(tasks: readonly ClientTask[], day: number, isGuest: boolean): ClientTaskInfo[] {
  return tasks.map((config, i) => {
    const belongToDay = Math.floor(i / TASKS_A_DAY) + 1;
    const open = belongToDay <= (isGuest ? 1 : day) ? IClientTaskState.Unfinished : IClientTaskState.Locked;
    const state = config.finishTime && !isGuest ? IClientTaskState.Finished : open;
    return { config, state, belongToDay, shouldPlayCompleteAnimation: false };
  });
}

export function compareSnapshoot(
  old: ActivitySevenMissionIncentivesSnapshoot | undefined,
  { completedTasks }: ActivitySevenMissionIncentivesSnapshoot,
) {
  const before = old?.completedTasks ?? [];
  const isNew = ({ taskNumbering }: ClientTask) =>
    !before.some((task) => task.taskNumbering === taskNumbering);
  return {
    newCompletedTasks: completedTasks.filter(isNew),
    oldCompleteCount: before.length,
    newCompleteCount: completedTasks.length,
  };
}
