import { PopupResPath } from '#script/data/paths';
import { UserCenter } from '#script/user/UserCenter';
import { popup } from '../popup.tsx';

export default popup({
  path: PopupResPath.PVPParagraphAupgrade,
  view: 'PVPParagraphAupgrade',
  below: [],
  before: () =>
    Object.assign(UserCenter.Instance.userModel.pvpModel, {
      CurSportsSeason: 3,
      lastSeasonPvpData: { currentSeason: 2, grade: 1, rank: '敏捷铂金', level: 2 },
    }),
});
