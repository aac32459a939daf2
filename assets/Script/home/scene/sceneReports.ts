import { SchoolAgeGradeNameArray } from '../../data/grades.ts';
import { COREPAGE } from '../../data/mainScene.ts';
import { tumi } from '../../net/tumi.ts';
import { UserCenter } from '../../user/UserCenter.ts';
import { PageInfoMap } from './corePages.ts';

const BATTLE = '王者对战_首页';

const tapped = (report: Record<string, unknown>) => tumi.sensors.trackEvent('$AppClick', report);

function standing() {
  const { pvpModel } = UserCenter.Instance.userModel;
  return { grade: SchoolAgeGradeNameArray[pvpModel.Grade - 1], custom_state: pvpModel.getTrackDanName() };
}

/** What the main scene tells of itself. */
export const sceneReports = {
  tappedTab(page: COREPAGE): void {
    tapped({ $element_name: PageInfoMap[page].showTip });
    if (page === COREPAGE.PVPPage) {
      const guest = { grade: SchoolAgeGradeNameArray[0], custom_state: '王者' };
      const child = UserCenter.Instance.isUserLogin() ? standing() : guest;
      tapped({ $screen_name: BATTLE, $element_name: `${BATTLE}_对战图标`, ...child });
    }
    if (page === COREPAGE.ParentsCenterPage) {
      tapped({ $screen_name: '练习主页面', $element_name: '点击家长中心', $referrer: '主页底部“我的”' });
      tumi.sensors.trackEvent('$AppViewScreen', { $screen_name: '我的' });
    }
  },

  leftBattle: () => tapped({ $screen_name: BATTLE, $element_name: `${BATTLE}_返回`, ...standing() }),
};
