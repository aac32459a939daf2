import { Grade } from '#script/data/grades';
import { PopupResPath } from '#script/data/paths';
import { LocalDataManager } from '#script/data/storage/LocalDataManager';
import { PLAYERPVEDATA } from '#script/data/storageKeys';
import type { FlamePopup } from '#script/rewards/streak/FlamePopup';
import { homeMap } from '../map.tsx';
import { popup } from '../popup.tsx';
import { practised } from '../streak.ts';

/** The first time, the bean tells what the flame is. */
export default popup<FlamePopup>({
  path: PopupResPath.FlamePopup,
  view: 'FlamePopup',
  below: homeMap(Grade.PrimarySchool1, 6),
  before() {
    practised();
    LocalDataManager.Instance.setSingleValue(PLAYERPVEDATA.FlameGuide, '');
  },
  fill: (view) => view.init(true),
});
