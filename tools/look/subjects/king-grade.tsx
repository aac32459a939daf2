import type { ConfirmTheGradePopup } from '#script/battle/season/ConfirmTheGradePopup';
import { PopupResPath } from '#script/data/paths';
import { popup } from '../popup.tsx';

export default popup<ConfirmTheGradePopup>({
  path: PopupResPath.ConfirmTheGradePopup,
  view: 'ConfirmTheGradePopup',
  below: [],
  fill: (view) => view.chioceGradeinit(2),
});
