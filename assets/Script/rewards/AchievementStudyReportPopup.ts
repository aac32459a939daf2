import type { Label } from '#engine';
import { leadOn } from '../app/popups/openPage.ts';
import { PopupBaseView } from '../app/popups/PopupBaseView.ts';
import { PopupResPath } from '../data/paths.ts';
import type { Travel } from '../data/Travel.ts';
import { PVETopicDataManager } from '../level/data/PVETopicDataManager.ts';
import { tumi } from '../net/tumi.ts';

const SCREEN = '奖杯获得页面';

/** How many knowledge points the child has finished, and the way to the report of one of them. */
export class AchievementStudyReportPopup extends PopupBaseView {
  lblTitle!: Label;

  data: Travel | null = null;

  protected override start(): void {
    tumi.sensors.trackEvent('$AppClick', { $screen_name: SCREEN });
  }

  updateData(travel: Travel): void {
    this.data = travel;
    const points = PVETopicDataManager.Instance.getHaveCompletedKnowledgePointCount();
    this.lblTitle.text = `完成${points}个知识点练习`;
  }

  onTapOpenStudyReport(): void {
    tumi.sensors.trackEvent('$AppClick', { $screen_name: SCREEN, $element_name: '点击页面中任意一点' });
    if (this.data) PVETopicDataManager.Instance.checkStudyReport(this.data);
    leadOn(this, PopupResPath.StudyReport, 'StudyReport');
  }
}
