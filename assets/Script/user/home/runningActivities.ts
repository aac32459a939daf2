import { services } from '../../data/services.ts';
import { CalculateBridge } from '../../net/host/CalculateBridge.ts';
import type { ConfigRule } from '../../net/transport/NetworkModuleBase.ts';
import { inSession } from '../session/session.ts';

/** Takes over which activities run; without an answer those of before go on. */
export function loadRunningActivities(): Promise<void> {
  const asked = new Promise<ConfigRule[] | null>((resolve) => {
    CalculateBridge.Instance.getMultipleAdContent('Activity', resolve);
  });
  return inSession(asked, (rules) => {
    if (!Array.isArray(rules)) return;
    const activities = services.ActivityManager;
    activities.runningActivityList = [];
    for (const { configValue, adId } of rules)
      if (configValue) activities.registerActivity(configValue, adId);
  });
}
