import { PVPParagraphAupgrade } from '#script/battle/season/PVPParagraphAupgrade';
import { UserCenter } from '#script/user/UserCenter';
import season from '../../../assets/resources/Prefabs/PVP/Popup/PVPParagraphAupgrade.tsx';
import { opened } from '../opened.tsx';

export default opened([season], PVPParagraphAupgrade, () => {
  Object.assign(UserCenter.Instance.userModel.pvpModel, {
    CurSportsSeason: 3,
    lastSeasonPvpData: { currentSeason: 2, grade: 1, rank: '敏捷铂金', level: 2 },
  });
});
