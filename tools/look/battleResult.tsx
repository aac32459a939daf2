import { ToastManager } from '#script/app/popups/ToastManager';
import { Grade } from '#script/data/grades';
import { LevelType } from '#script/data/levels';
import { PopupResPath } from '#script/data/paths';
import { PVETopicDataManager } from '#script/level/data/PVETopicDataManager';
import type { PVEResultView } from '#script/level/result/PVEResultView';
import { homeMap } from './map.tsx';
import { popup } from './popup.tsx';

/** The end of a level, by default a monster battle, while a task of the activity is told to be done. */
export const battleResult = (
  correctNumber: number,
  starNumber: number,
  type: LevelType = LevelType.PVEBattle,
) =>
  popup<PVEResultView>({
    path: PopupResPath.PVEResultView,
    view: 'PVEResultView',
    below: homeMap(Grade.PrimarySchool1, 6),
    fill(view) {
      const travel = PVETopicDataManager.Instance.getTravelByIdx(3)!;
      const figures = { correctNumber, correctRate: correctNumber / 5, starNumber };
      const data = { ...figures, useTime: 75, comboAllCount: 3, chapterName: travel.chapterName, travel };
      view.initUI(starNumber > 0, data, type);
      void ToastManager.Instance.showToast('任务“完成1关口算练习”完成', 20, true);
    },
  });
