import type { ActiveBirdFirstPopup } from '#script/birds/ranks/ActiveBirdFirstPopup';
import { PopupResPath } from '#script/data/paths';
import { rescuer } from '../birds.ts';
import { popup } from '../popup.tsx';

/** A good run: the child's row rises. */
export default popup<ActiveBirdFirstPopup>({
  path: PopupResPath.ActiveBirdFirstPopup,
  view: 'ActiveBirdFirstPopup',
  below: [],
  before: rescuer,
  fill: (view) => view.SetResultData({ saveBirdNum: 28, completionTime: 118.4 }),
});
