import type { VirtualList } from '#engine';
import { CloudLoading } from '../../app/popups/CloudLoading.ts';
import { Dialog, DialogIp } from '../../app/popups/Dialog.ts';
import { PopupManager } from '../../app/popups/PopupManager.ts';
import { ALLEVENTENUM } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import type { GradeKey } from '../../data/gradeSteps.ts';
import type { GradeType } from '../../data/grades.ts';
import { PopupResPath } from '../../data/paths.ts';
import { PVETopicDataManager } from '../../level/data/PVETopicDataManager.ts';

/** So far the map has to be pulled beyond its end. */
const FAR = 100;

/** Offers the next grade when the map is pulled down far enough beyond its upper end, and the one before at the lower. */
export function offerGrades(list: VirtualList, shown: () => GradeKey): void {
  const offer = (grade: GradeKey | undefined) =>
    grade && popupSwitchGradeDialog(grade.gradeType, grade.gradeId);
  const { getNextGrade, getPreviousGrade } = PVETopicDataManager.Instance;
  list.node.on('bounce-bottom', () => {
    const { gradeType, gradeId } = shown();
    if (list.viewBottom <= -FAR) offer(getPreviousGrade(gradeType, gradeId));
  });
  list.node.on('bounce-top', () => {
    const { gradeType, gradeId } = shown();
    if (list.viewTop >= list.scrollView.content.height + FAR) offer(getNextGrade(gradeType, gradeId));
  });
}

function popupSwitchGradeDialog(gradeType: GradeType, gradeId: number): void {
  const name = PVETopicDataManager.Instance.getGradeNameByGrade(gradeType, gradeId);
  PopupManager.Instance.Popup(PopupResPath.Dialog, Dialog, (dialog) =>
    dialog
      ?.setIp(DialogIp.None)
      .setTitle(`要前往${name}吗？`)
      .setMessage('')
      .setPositiveButton('确定', () => {
        behindClouds(() => eventCenter.emit(ALLEVENTENUM.UpdateCurrentGradeData, gradeType, gradeId));
        dialog.close();
      })
      .setCloseButton(),
  );
}

/** The map changes while clouds cover it. */
export function behindClouds(change: () => void): void {
  const { CloudClose, CloudOpen } = CloudLoading.EventType;
  PopupManager.Instance.Popup(PopupResPath.CloudLoading, CloudLoading, (clouds) => {
    if (!clouds) return change();
    clouds.node.once(CloudClose, () => {
      change();
      clouds.node.emit(CloudOpen);
    });
  });
}
