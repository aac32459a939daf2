import { ALLEVENTENUM } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { services } from '../../data/services.ts';
import { answered } from '../../net/api/asking.ts';
import { CalculateBridge } from '../../net/host/CalculateBridge.ts';
import type { ConfigRule } from '../../net/transport/NetworkModuleBase.ts';
import { inTurn } from '../session/session.ts';
import type { UserCenter } from '../UserCenter.ts';

/** Takes over which activities run. Rejects without an answer: then those of before go on. */
export function loadRunningActivities({ userModel: child }: UserCenter): Promise<void> {
  const asked = new Promise<ConfigRule[] | null>((resolve) => {
    CalculateBridge.Instance.getMultipleAdContent('Activity', resolve);
  });
  return inTurn('Activity', answered(asked), (rules) => {
    const activities = services.ActivityManager;
    activities.runningActivityList = [];
    for (const { configValue, adId } of rules)
      if (configValue) activities.registerActivity(configValue, adId);
    // They may have come first.
    activities.bindUserTaskData(child.userTaskData);
    eventCenter.emit(ALLEVENTENUM.UpdateBtnActivity);
  });
}
