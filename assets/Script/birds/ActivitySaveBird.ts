import { services } from '../data/services.ts';
import { ApiServiceManager } from '../net/ApiServiceManager.ts';
import type { TaskRecord } from '../net/api/rewards.ts';
import { ActivityBase, activityClasses } from '../user/activities/ActivityBase.ts';
import { ActivityConfig, ActivityKey } from '../user/activities/ActivityConfig.ts';
import { UserCenter } from '../user/UserCenter.ts';

/** The save-bird activity. Its one task is a rescue that went well. */
export class ActivitySaveBird extends ActivityBase {
  /** Reports the score. A lost report is sent again, so the run counts at once: the next one costs its fee. */
  async completeTaskByOrder(score: number, order = 1): Promise<void> {
    const task = ActivityConfig.SaveBird.tasks.find(({ taskNumbering }) => taskNumbering === order);
    if (!task) throw new RangeError(`no task ${order}`);
    const { userTaskData } = UserCenter.Instance.userModel;
    userTaskData[ActivityKey.SaveBird] ??= [];
    if (!UserCenter.Instance.isUserLogin()) return;
    const record: TaskRecord = {
      adId: this.adId,
      configKey: 'Activity',
      score,
      source: ActivityKey.SaveBird,
      taskKey: String(order),
      taskName: task.name,
      finishTime: Date.now(),
    };
    userTaskData[ActivityKey.SaveBird] = [record];
    try {
      const data = await ApiServiceManager.reportTaskData(record);
      // Badges wait for the map.
      void services.AchievementDataManager.checkHaveAchievementReward({ data }, true);
    } catch (error) {
      console.error(error);
    }
  }
}

activityClasses.set(ActivityKey.SaveBird, ActivitySaveBird);
