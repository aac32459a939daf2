import type { PVEBirdResultView } from '#script/birds/run/PVEBirdResultView';
import { PopupResPath } from '#script/data/paths';
import { popup } from '../popup.tsx';

/** Whoever goes back is asked for another one. */
export default popup<PVEBirdResultView>({
  path: PopupResPath.PVEBirdResultView,
  view: 'PVEBirdResultView',
  below: [],
  fill(view) {
    view.initUI(15, 12);
    view.onTapReturn();
  },
});
