import { travelRows } from '#curriculum';
import '#script/birds/ActivitySaveBird';
import { ActiveBirdFirstPopup } from '#script/birds/ranks/ActiveBirdFirstPopup';
import { PVETopicDataManager } from '#script/level/data/PVETopicDataManager';
import { ActivityManager } from '#script/user/activities/ActivityManager';
import { UserCenter } from '#script/user/UserCenter';

const DAY = 86_400_000;

/** A child that has saved birds before, ninth of the country. */
export function rescuer(): void {
  PVETopicDataManager.Instance.analysisTravelData(travelRows());
  const now = Date.now();
  const activity = {
    activityKey: 'SAVE_BIRD',
    startTime: now - 3 * DAY,
    endTime: now + 30 * DAY,
    duration: 7,
  };
  ActivityManager.Instance.registerActivity(activity);
  const child = UserCenter.Instance.userModel;
  child._isUserJoined = true;
  child.ucId = '100300203';
  child.Gold = 340;
  child.userTaskData = { SAVE_BIRD: [{}] } as never;
  ActiveBirdFirstPopup.RankDataList = Array.from({ length: 30 }, (_, i) => ({
    ucId: i === 8 ? child.ucId : `${(i * 7) % 9}0${i * 3 + 11}`,
    score: 551 - i * 11,
  }));
}
