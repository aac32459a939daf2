import { Grade } from '#script/data/grades';
import { PopupResPath } from '#script/data/paths';
import { homeMap } from '../map.tsx';
import { popup } from '../popup.tsx';

/** The bear comes out beside the bean, over the home map. */
export default popup({
  path: PopupResPath.ActivitySevenMissionIncentivesGuidePopup,
  view: 'ActivitySevenMissionIncentivesGuidePopup',
  below: homeMap(Grade.PrimarySchool1, 6),
});
