import type { PVPBattleResultPopup } from '#script/battle/king/PVPBattleResultPopup';
import { PopupResPath } from '#script/data/paths';
import { popup } from '../popup.tsx';

export default popup<PVPBattleResultPopup>({
  path: PopupResPath.PVPBattleResultPopup,
  view: 'PVPBattleResultPopup',
  below: [],
  fill: (view) => view.initUI(6, 2, 10, 10, 1, 6, true),
});
