import { Grade } from '#script/data/grades';
import { PopupResPath } from '#script/data/paths';
import type { AchievementBadgeGetPopup } from '#script/rewards/achievements/AchievementBadgeGetPopup';
import { knowBadges, orderOf } from '../badges.ts';
import { homeMap } from '../map.tsx';
import { popup } from '../popup.tsx';

/** Tap "Button-getReward": ten coins fly into the counter. */
export default popup<AchievementBadgeGetPopup>({
  path: PopupResPath.AchievementBadgeGetPopup,
  view: 'AchievementBadgeGetPopup',
  below: homeMap(Grade.PrimarySchool1, 6),
  before: knowBadges,
  fill: (view) => view.init(orderOf('1-1')),
});
