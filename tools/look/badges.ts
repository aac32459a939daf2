import { AchievementDataItem, FinishStatus } from '#script/rewards/achievements/AchievementDataItem';
import { AchievementDataManager } from '#script/rewards/achievements/AchievementDataManager';

const achievements = AchievementDataManager.Instance;

export const knowBadges = () => achievements.loadLocalAchievementConfig();

/** An order as the backend tells of it when it is reached. */
export function orderOf(key: string): AchievementDataItem {
  const row = achievements.localAchievementMap.get(key)!;
  return AchievementDataItem.from({
    ...row,
    finishStatus: FinishStatus.Reached,
    achievementTime: '2027-05-18 10:20:30',
    awardVOList: [{ value: Reflect.get(row, 'award.value') }],
  });
}
