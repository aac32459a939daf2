import { shouldOverride } from '../../data/tools/decorators.ts';
import { UserCenter } from '../UserCenter.ts';

/** What the configuration platform says of a running activity. */
export interface ActivityRawInfo {
  activityKey: string;
  startTime: string | number;
  endTime: string | number;
  /** Days that one child's run lasts. */
  duration: number;
}

export const DAY = 86_400_000;

/** A running activity. */
export class ActivityBase {
  readonly startTimeStamp: number;
  readonly endTimeStamp: number;
  /** Who begins later can't end in time. */
  readonly latestTriggerTimeStamp: number;

  constructor(
    readonly rawInfo: ActivityRawInfo,
    readonly adId = '',
  ) {
    this.startTimeStamp = new Date(rawInfo.startTime).getTime();
    this.endTimeStamp = new Date(rawInfo.endTime).getTime();
    this.latestTriggerTimeStamp = this.endTimeStamp - rawInfo.duration * DAY;
  }

  canTrigger(): boolean {
    const now = Date.now();
    return this.startTimeStamp <= now && now <= this.latestTriggerTimeStamp;
  }

  /** Milliseconds left of the child's run; -1 when it hasn't begun. */
  getLeftTime(): number {
    const record = UserCenter.Instance.userModel.userActivityData[this.rawInfo.activityKey];
    if (!record) return -1;
    return (record.beginTime ?? 0) + this.rawInfo.duration * DAY - Date.now();
  }

  /** The child has done what may be one of this activity's tasks: a `TaskName`. */
  @shouldOverride
  tryCompleteTask(_name: string): unknown {
    return undefined;
  }

  /** Queues the popup that invites to the activity, if it is due. */
  tryShowActivityTriggeredPopup(): void {}

  /** Queues the popup that shows new progress, if there is any. */
  tryShowProgressUpdatePopup(): void {}
}

/**
 * The activities that the game knows, by the key of their rules. A part that brings one adds it when it loads:
 * `activityClasses.set(ActivityKey.SaveBird, ActivitySaveBird)`.
 */
export const activityClasses = new Map<
  string,
  new (
    rawInfo: ActivityRawInfo,
    adId?: string,
  ) => ActivityBase
>();
