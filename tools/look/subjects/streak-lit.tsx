import { Grade } from '#script/data/grades';
import { PopupResPath } from '#script/data/paths';
import type { FlamePopup } from '#script/rewards/streak/FlamePopup';
import { homeMap } from '../map.tsx';
import { popup } from '../popup.tsx';
import { practised } from '../streak.ts';

/** After the day's first practice its flame is lit, and flies to the menu. */
export default popup<FlamePopup>({
  path: PopupResPath.FlamePopup,
  view: 'FlamePopup',
  below: homeMap(Grade.PrimarySchool1, 6),
  before: () => practised(0, 1, 2),
  fill: (view) => view.init(false),
});
