import type { Label, Sprite } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { PopupBaseView } from '../../app/popups/PopupBaseView.ts';
import { PopupManager } from '../../app/popups/PopupManager.ts';
import { AudioController } from '../../app/sound/AudioController.ts';
import { PopupResPath } from '../../data/paths.ts';
import { travelTable } from '../../data/TravelTable.ts';
import { tumi } from '../../net/tumi.ts';
import { UserCenter } from '../../user/UserCenter.ts';
import { PageRatingNew } from './PageRatingNew.ts';

/** Where the child's plan begins now, and the way to choose anew. */
export class PageReRating extends PopupBaseView {
  gradeLabel!: Label;
  knowledgePointNameLabel!: Label;
  head!: Sprite;
  heads: readonly PicturePath[] = [];

  protected override onLoad(): void {
    super.onLoad();
    this.buildUI();
  }

  buildUI(): void {
    const { curRatingGradeType, curRatingStartLevel } = UserCenter.Instance.userModel;
    const travel = travelTable.getTravelByTravelID(curRatingGradeType, curRatingStartLevel);
    if (!travel) return;
    this.gradeLabel.text = travel.gradeName;
    this.knowledgePointNameLabel.text = travel.knowledgePointName;
    this.head.picture = this.heads[travelTable.getGradeByGrade(travel.gradeType, travel.gradeId)] ?? '';
    tumi.sensors.trackEvent('$AppViewScreen', {
      $screen_name: '重新定级封面',
      custom_state: '有历史定级数据封面',
    });
  }

  onTapOk(): void {
    void AudioController.Instance.playCommonEffect();
    PageRatingNew.isFirstRating = false;
    PopupManager.Instance.Popup(PopupResPath.PageRatingNew, PageRatingNew);
  }
}
