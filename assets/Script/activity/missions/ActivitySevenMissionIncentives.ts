/*
 * Keeps a child's progress through the mission run: when it began, which tasks are done and
 * whether it is complete. The records live in the user model under KEY, while `completedTasks` is
 * the list that the views and the counts use. Opening the page begins the run; after that
 * `tryCompleteTask` looks for an open task of the given name and `completeTaskByOrder` records it.
 * Without a begun run nothing is recorded. A guest's progress goes to local storage, an account's
 * to the backend, and only an account can complete the whole.
 */
import { PopupManager, UIIndex } from '../../app/popups/PopupManager.ts';
import { ToastManager } from '../../app/popups/ToastManager.ts';
import { LOG_TAG, QZLog } from '../../data/log/QZLog.ts';
import { PopupResPath } from '../../data/paths.ts';
import { LocalDataManager } from '../../data/storage/LocalDataManager.ts';
import { PLAYERPVEDATA } from '../../data/storageKeys.ts';
import { Utils } from '../../data/tools/Utils.ts';
import {
  getServerTimeStamp,
  readActivityData,
  reportActivityData,
  reportTaskData,
  type TaskRecord,
} from '../../net/api/rewards.ts';
import { tumi } from '../../net/tumi.ts';
import { ActivityBase, activityClasses } from '../../user/activities/ActivityBase.ts';
import {
  ActivityConfig,
  ActivityKey,
  type ClientTask,
  IClientTaskState,
  TaskName,
} from '../../user/activities/ActivityConfig.ts';
import { ActivityManager } from '../../user/activities/ActivityManager.ts';
import { watchSession } from '../../user/session/session.ts';
import { UserCenter } from '../../user/UserCenter.ts';
import { missionPage } from './missionPage.ts';
import {
  type ActivitySevenMissionIncentivesSnapshoot,
  type ClientTaskInfo,
  compareSnapshoot,
  dayOfRun,
  taskInfos,
} from './missionRules.ts';

const KEY = ActivityKey.SevenMissionIncentives;
const { tasks, maxCompleteCount } = ActivityConfig.SevenMissionIncentives;
/** Of these a toast tells; the others are seen on the page that follows. */
const TOLD = [1, 3, 5, 7, 8];
/** So many tasks bring the bear one step nearer. */
const STEP = 2;
/** Under the child: the bear has been found and is still to come out. */
const BEAR_COMES = 'sevenMissionBearComes';

/** Six tasks in three days, and the bear is found. */
export class ActivitySevenMissionIncentives extends ActivityBase {
  readonly totalTasks: readonly ClientTask[] = tasks;
  /**
   * Filled from the account's records by `bindUserActivityData` and extended by
   * `completeTaskByOrder`. Progress is its length, so a task entered twice would count twice.
   */
  completedTasks: ClientTask[] = [];
  /** The bear has come nearer: the page opens by itself at the next occasion. */
  shouldShowProgressUpdatePopup = false;

  /** The child has opened the page: its run begins as soon as the backend can be asked. */
  private isOpened = false;
  /**
   * Shared by all who ask while the run is beginning, so that two calls don't begin it twice.
   * Cleared at the end, which lets a failed attempt be repeated.
   */
  private beginning: Promise<void> | undefined;

  /** Lasts until the child has seen the bear come out, also over a restart. */
  get justCompleteAllTask(): boolean {
    return !!LocalDataManager.Instance.getSingleValue(BEAR_COMES);
  }

  set justCompleteAllTask(isNew: boolean) {
    LocalDataManager.Instance.setSingleValue(BEAR_COMES, isNew ? 'true' : '');
  }

  /** Who is invited late may still take part. */
  override canTrigger(): boolean {
    return true;
  }

  override tryShowActivityTriggeredPopup(): void {
    const hasSeenIt = LocalDataManager.Instance.getSingleValue(
      PLAYERPVEDATA.HasDoneSevenMissionIncentivesGuide,
    );
    // The invitation needs rating data, and is left out once the guide has been seen or a run has
    // begun.
    if (!this.canTrigger() || !UserCenter.Instance.userModel.hasRatingDataV2 || hasSeenIt || this.record)
      return;
    // Tracked only when the popup has really come, not when it was merely asked for.
    const told = () =>
      tumi.sensors.trackEvent('$AppViewScreen', {
        $screen_name: ActivityConfig.SevenMissionIncentives.name,
        $title: '一期蓝色动物活动',
      });
    PopupManager.Instance.Popup(
      PopupResPath.ActivitySevenMissionIncentivesGuidePopup,
      'ActivitySevenMissionIncentivesGuidePopup',
      (popup) => popup && told(),
      UIIndex.QUEUE,
    );
  }

  override tryShowProgressUpdatePopup(): void {
    // Must come first: it may raise the flag that the next line reads, for instance when the last
    // tasks were done on different phones.
    this.finishTogether();
    if (!this.shouldShowProgressUpdatePopup) return;
    // Lowered before the page is asked for, so that a second call in the meantime doesn't queue
    // another. `tryAgain` raises it again if no page came.
    this.shouldShowProgressUpdatePopup = false;
    const tryAgain = (page: unknown) => {
      if (!page) this.shouldShowProgressUpdatePopup = true;
    };
    PopupManager.Instance.Popup(
      PopupResPath.PageActivitySevenMissionIncentives,
      'PageActivitySevenMissionIncentives',
      tryAgain,
      UIIndex.QUEUE,
    );
  }

  override async tryCompleteTask(name: string): Promise<void> {
    const isGuest = !UserCenter.Instance.isUserLogin();
    if (ActivityManager.Instance.getIsAllCompleteByKey(KEY)) return;
    // A guest gets credit for this one kind of task only.
    if (isGuest && name !== TaskName.PracticeOneLevel) return;
    // The page was opened but the run couldn't begin then, perhaps for want of the server's time.
    // It is tried again before the task is looked up, since `completeTaskByOrder` drops a task
    // that has no run.
    if (!this.record && this.isOpened) await this.trySetAndReportActivityOpenData();
    const candidates = this.getAllTaskState().filter(({ config }) => config.name === name);
    const isOpen = ({ config, state }: ClientTaskInfo) =>
      state === IClientTaskState.Unfinished && !config.finishTime;
    // One name may belong to several tasks. The first open one in the list gets the credit, so a
    // single call finishes one task at most.
    const task = candidates.find(isOpen);
    if (task) await this.completeTaskByOrder(task.config.taskNumbering);
    else if (candidates.length) QZLog.warn(LOG_TAG.Activity, '任务已经完成', name);
    else QZLog.info(LOG_TAG.Activity, '不在任务列表中', name);
  }

  /**
   * The number must belong to one of the configured tasks; for any other the lookup finds nothing
   * and the promise is rejected.
   */
  async completeTaskByOrder(taskNumbering: number): Promise<void> {
    const { userModel } = UserCenter.Instance;
    const { name } = tasks.find((task) => task.taskNumbering === taskNumbering)!;
    const finishTime = Date.now();
    const task: TaskRecord = {
      adId: this.adId,
      configKey: 'Activity',
      source: KEY,
      taskKey: String(taskNumbering),
      taskName: name,
      finishTime,
    };
    const known = userModel.userTaskData[KEY] ?? [];
    const isLoggedIn = UserCenter.Instance.isUserLogin();
    // The account's records may already hold the task under the same key; a second entry would be
    // counted and reported again.
    if (isLoggedIn && known.some(({ taskKey }) => taskKey === task.taskKey)) {
      QZLog.error(LOG_TAG.Activity, '任务已经存在', task);
      return;
    }
    if (!this.record) {
      QZLog.info(LOG_TAG.Activity, '活动尚未开启');
      return;
    }
    // Kept first: whatever is shown or sent then may be cut off.
    userModel.userTaskData[KEY] = [...known, task];
    this.completedTasks.push({ taskNumbering, name, finishTime });
    // Raised after the second, fourth and sixth task. After the third, 3 % 2 is 1 and the page
    // stays away.
    if (this.completedTasks.length % STEP === 0) this.shouldShowProgressUpdatePopup = true;
    if (TOLD.includes(taskNumbering)) void ToastManager.Instance.showToast(`任务“${name}”完成`, 2, true);
    // For a guest the whole map is stored on the device, and nothing is reported.
    if (!isLoggedIn) {
      LocalDataManager.Instance.setObjectValue(PLAYERPVEDATA.UserTaskData, userModel.userTaskData);
      return;
    }
    // Sent before the completion of the whole, but awaited after it, so that a slow network
    // doesn't hold up the bear. If the report fails, that is logged and the task stays done here.
    const reported = reportTaskData(task);
    this.finishTogether();
    await reported.catch(logFailure);
  }

  /** The child's run begins, by the backend's clock, when it first sees the page. */
  trySetAndReportActivityOpenData(): Promise<void> {
    // Remembered even if the beginning fails, since `tryCompleteTask` tries again on the strength
    // of it.
    this.isOpened = true;
    this.beginning ??= this.begin()
      .catch(logFailure)
      .finally(() => {
        this.beginning = undefined;
      });
    return this.beginning;
  }

  /** The tasks that the account has finished, on whatever phone. */
  bindUserActivityData(records: readonly TaskRecord[] | undefined): void {
    // Drops records whose number isn't configured, also those whose key gave no number at all;
    // they would otherwise swell the progress.
    const isOurs = ({ taskNumbering }: ClientTask) =>
      tasks.some((task) => task.taskNumbering === taskNumbering);
    this.completedTasks = this.convertServerDataToClientData(records).filter(isOurs);
    // The next visit compares with this state, so what the account had finished before isn't
    // celebrated as new.
    missionPage.snapshoot = this.captureSnapshoot();
  }

  /**
   * Turns records back into tasks: the key '3' becomes the number 3, the reverse of what
   * `completeTaskByOrder` wrote. Missing records give an empty list.
   */
  convertServerDataToClientData(records: readonly TaskRecord[] = []): ClientTask[] {
    return records.map(({ taskKey, taskName, finishTime }) => ({
      taskNumbering: Number.parseInt(taskKey, 10),
      name: taskName as TaskName,
      finishTime,
    }));
  }

  /**
   * Before the run has begun it counts as day 1.
   */
  getDaySinceBeginTime(): number {
    return this.record ? dayOfRun(this.record.beginTime ?? 0, Date.now()) : 1;
  }

  getAllTaskState(): ClientTaskInfo[] {
    return UserCenter.Instance.isUserLogin()
      ? this.generateTaskInfo(this.tasksWithTimes())
      : this.getAllTaskStateGuest();
  }

  generateTaskInfo(list: readonly ClientTask[]): ClientTaskInfo[] {
    return taskInfos(list, this.getDaySinceBeginTime(), false);
  }

  getAllTaskStateGuest(): ClientTaskInfo[] {
    return taskInfos(this.tasksWithTimes(), 1, true);
  }

  captureSnapshoot(): ActivitySevenMissionIncentivesSnapshoot {
    // A copy, because `completeTaskByOrder` pushes into the same array and would change the
    // snapshot afterwards.
    return { completedTasks: Utils.clone(this.completedTasks) };
  }

  compareSnapshoot = compareSnapshoot;

  /**
   * Read from the user model at each use, since `begin` replaces the whole map there. Undefined
   * means that the run hasn't begun.
   */
  private get record() {
    return UserCenter.Instance.userModel.userActivityData[KEY];
  }

  private tasksWithTimes(): ClientTask[] {
    // Works on copies; a finish time written into the configured tasks would outlast the child
    // that earned it.
    return tasks.map((task) => {
      const done = this.completedTasks.find(({ taskNumbering }) => taskNumbering === task.taskNumbering);
      return done ? { ...task, finishTime: done.finishTime! } : { ...task };
    });
  }

  private async begin(): Promise<void> {
    if (this.record) {
      QZLog.info(LOG_TAG.Activity, '用户已有活动数据');
      return;
    }
    const { userModel } = UserCenter.Instance;
    const isLoggedIn = UserCenter.Instance.isUserLogin();
    const lasts = watchSession();
    // The child may have begun on another phone, or the login couldn't read what it has.
    const [known, now] = await Promise.all([
      isLoggedIn ? readActivityData() : undefined,
      getServerTimeStamp(),
    ]);
    // The session may have changed during the requests, or a record arrived by another way. Going
    // on would give the run to the wrong child or overwrite its beginning.
    if (!lasts() || this.record) return;
    // What the backend knows wins over the local entry with the same key; other local entries
    // stay. A guest has nothing to add here.
    const activities = { ...userModel.userActivityData, ...known };
    if (!activities[KEY]) {
      // Without the server's time no run is made up from the phone's clock. Nothing is stored, and
      // a later call can try again.
      if (!now) return;
      activities[KEY] = { beginTime: now, isAllComplete: false };
      if (isLoggedIn) reportActivityData(activities).catch(logFailure);
      else LocalDataManager.Instance.setObjectValue(PLAYERPVEDATA.UserActivityData, activities);
    }
    userModel.userActivityData = activities;
  }

  /** The last task is done; perhaps each on another phone, none of which knew it to be the last. */
  private finishTogether(): void {
    const { record } = this;
    // `isAllComplete` makes this happen once, however often it is called. It is set before the
    // report, which isn't awaited.
    if (!record || record.isAllComplete || this.completedTasks.length < maxCompleteCount) return;
    if (!UserCenter.Instance.isUserLogin()) return;
    record.isAllComplete = true;
    this.justCompleteAllTask = true;
    this.shouldShowProgressUpdatePopup = true;
    reportActivityData(UserCenter.Instance.userModel.userActivityData).catch(logFailure);
  }
}

const logFailure = (error: unknown) => QZLog.error(LOG_TAG.Activity, String(error));

// Runs on import: the class can be found under its key only after this module has been loaded.
activityClasses.set(KEY, ActivitySevenMissionIncentives);
