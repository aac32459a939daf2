import { PopupResPath } from '#script/data/paths';
import { AchievementDataManager } from '#script/rewards/achievements/AchievementDataManager';
import { knowBadges, orderOf } from '../badges.ts';
import { popup } from '../popup.tsx';

const reached = ['1-1', '2-1', '3-1', '4-1', '5-1', '15-1', '15-2', '15-3', '17-1', '18-1', '28-1'];
const progress = { 6: 11, 7: 11, 8: 11, 15: 18, 17: 1, 18: 1900, 22: 120, 28: 3 };

/** Tap "workbook" or "more" for the other marks, and a badge to see it in large. */
export default popup({
  path: PopupResPath.PageAchievementBook,
  view: 'PageAchievementBook',
  below: [],
  async before() {
    await knowBadges();
    Object.assign(AchievementDataManager.Instance, {
      completedAchievementList: reached.map(orderOf),
      allAchievementList: Object.entries(progress).map(([group, progress]) => ({
        ...orderOf(`${group}-1`),
        progress,
      })),
    });
  },
});
