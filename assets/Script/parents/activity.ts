import { ActivityManager } from '../user/activities/ActivityManager.ts';

/** Tells what the running seven-mission activity has gained from a visit, once the page of that visit has gone. */
export function showMissionProgress(): void {
  ActivityManager.Instance.sevenMissionActivity?.tryShowProgressUpdatePopup?.();
}
