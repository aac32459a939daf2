import type { PVEBirdResultView } from '#script/birds/run/PVEBirdResultView';
import { PopupResPath } from '#script/data/paths';
import { popup } from '../popup.tsx';

export default popup<PVEBirdResultView>({
  path: PopupResPath.PVEBirdResultView,
  view: 'PVEBirdResultView',
  below: [],
  fill: (view) => view.initUI(15, 12),
});
