import { Grade } from '#script/data/grades';
import { PopupResPath } from '#script/data/paths';
import { rescuer } from '../birds.ts';
import { homeMap } from '../map.tsx';
import { popup } from '../popup.tsx';

export default popup({
  path: PopupResPath.ActiveBirdFirstPopup,
  view: 'ActiveBirdFirstPopup',
  below: homeMap(Grade.PrimarySchool1, 6),
  before: rescuer,
});
