import { services } from '../data/services.ts';

/** Tells what the running seven-mission activity has gained from a visit, once the page of that visit has gone. */
export function showMissionProgress(): void {
  services.ActivityManager?.sevenMissionActivity?.tryShowProgressUpdatePopup?.();
}
