import { PVPGameManager } from '#script/battle/PVPGameManager';
import { PopupResPath } from '#script/data/paths';
import { popup } from '../popup.tsx';

export default popup({
  path: PopupResPath.PVPHistorySeasonInfo,
  view: 'PageHistorySeasonList',
  below: [],
  before: () => {
    PVPGameManager.Instance.getHistoryPvpData = async () => [];
  },
});
