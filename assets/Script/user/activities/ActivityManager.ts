import { LOG_TAG, QZLog } from '../../data/log/QZLog.ts';
import { Singleton } from '../../data/Singleton.ts';
import { services } from '../../data/services.ts';
import type { TaskRecord } from '../../net/api/rewards.ts';
import { watchSession } from '../session/session.ts';
import { UserCenter } from '../UserCenter.ts';
import { type ActivityBase, type ActivityRawInfo, activityClasses } from './ActivityBase.ts';
import { ActivityKey } from './ActivityConfig.ts';
import { mergeGuestActivities, mergeGuestTasks } from './mergeGuest.ts';

/** An activity whose page shows which tasks are done. */
interface MissionActivity extends ActivityBase {
  bindUserActivityData(records: TaskRecord[]): void;
}

/** The running activities. Parts that have something to tell them know only this class. */
export class ActivityManager extends Singleton {
  static get Instance(): ActivityManager {
    return ActivityManager.GetInstance(ActivityManager);
  }

  runningActivityList: ActivityBase[] = [];
  /** Those registered last. They stay while new rules are on their way. */
  sevenMissionActivity: MissionActivity | undefined;
  saveBirdActivity: ActivityBase | undefined;
  /** What the child did while nobody knew what runs, or how far it has come in it. */
  private uncounted: { name: string; lasts: () => boolean }[] = [];

  registerActivity(rawInfo: ActivityRawInfo, adId = ''): void {
    const { activityKey } = rawInfo;
    const Kind = activityClasses.get(activityKey);
    if (!Kind) {
      QZLog.warn(LOG_TAG.Activity, '注册活动失败，未知活动类型', activityKey);
      return;
    }
    const activity = new Kind(rawInfo, adId);
    if (activityKey === ActivityKey.SevenMissionIncentives)
      this.sevenMissionActivity = activity as MissionActivity;
    if (activityKey === ActivityKey.SaveBird) this.saveBirdActivity = activity;
    this.runningActivityList.push(activity);
  }

  /** Takes the child's finished tasks over, by activity key. */
  bindUserTaskData(tasks: Record<string, TaskRecord[]>): void {
    // What another child has done here must not stay.
    if (!tasks[ActivityKey.SevenMissionIncentives]) this.sevenMissionActivity?.bindUserActivityData([]);
    for (const [key, records] of Object.entries(tasks)) {
      if (key !== ActivityKey.SevenMissionIncentives)
        QZLog.warn(LOG_TAG.Activity, '活动绑定用户数据失败，未知活动类型', key);
      else if (this.sevenMissionActivity) this.sevenMissionActivity.bindUserActivityData(records);
      else QZLog.warn(LOG_TAG.Activity, '活动未创建');
    }
  }

  getIsAllCompleteByKey(key: string): boolean {
    if (key !== ActivityKey.SevenMissionIncentives) return false;
    return UserCenter.Instance.userModel.userActivityData[key]?.isAllComplete ?? false;
  }

  /** The child has done something that may be a task: a `TaskName`. */
  tryCompleteTask(name: string): void {
    const { failedLoads } = UserCenter.Instance;
    const lacksRules = failedLoads.has('runningActivities') && !this.runningActivityList.length;
    if (lacksRules || failedLoads.has('activities')) this.uncounted.push({ name, lasts: watchSession() });
    else for (const activity of this.runningActivityList) activity.tryCompleteTask(name);
  }

  /** More may be known by now. */
  countTasks(): void {
    for (const { name, lasts } of this.uncounted.splice(0)) if (lasts()) this.tryCompleteTask(name);
  }

  tryShowActivityTriggeredPopup(): void {
    for (const activity of this.runningActivityList)
      if (activity.canTrigger()) activity.tryShowActivityTriggeredPopup();
  }

  tryShowActivityProgressUpdatePopup(): void {
    for (const activity of this.runningActivityList) activity.tryShowProgressUpdatePopup();
  }

  tryMergeActivityDataGuestToPlayer(): Promise<void> {
    return mergeGuestActivities();
  }

  tryMergeTaskDataGuestToPlayer(): Promise<void> {
    return mergeGuestTasks();
  }
}

services.ActivityManager = ActivityManager.Instance;
