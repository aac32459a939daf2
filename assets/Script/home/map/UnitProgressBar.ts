import { Component, type Label, Node, Sprite, stopTweens, tween } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { openPage } from '../../app/popups/openPage.ts';
import type { PopupBaseView } from '../../app/popups/PopupBaseView.ts';
import { AudioController } from '../../app/sound/AudioController.ts';
import { PopupResPath } from '../../data/paths.ts';
import type { Travel } from '../../data/Travel.ts';
import { ignoreMultiClick } from '../../data/tools/decorators.ts';
import { PVETopicDataManager } from '../../level/data/PVETopicDataManager.ts';
import { UserCenter } from '../../user/UserCenter.ts';

interface Trophy extends PopupBaseView {
  updateData(travel: Travel): void;
}

/** Fills the chest of a unit, one knowledge point after the other. */
export class UnitProgressBar extends Component {
  sprUnitProgress!: Sprite;
  splitLines!: Node;
  /** Between two knowledge points. */
  sfUnitProgress: PicturePath | '' = '';
  lblUnitProgress!: Label;
  /** Height of the full bar. */
  length = 184;

  private unit = -1;

  show(unit: number, done: number, count: number): void {
    const { node } = this.sprUnitProgress;
    const height = (this.length * done) / count;
    stopTweens(node);
    if (unit === this.unit && height > node.height) tween(node).to(0.4, { height }, 'backOut').start();
    else node.height = height;
    node.active = done > 0;
    this.lblUnitProgress.text = `${done}/${count}`;
    if (unit !== this.unit) this.divide(count);
    this.unit = unit;
  }

  /** All that the child has finished so far, and the way to its latest report. */
  @ignoreMultiClick()
  onTap(): void {
    const map = PVETopicDataManager.Instance;
    const place = UserCenter.Instance.userModel.pveModel?.CurrentLevel ?? 1;
    const before = Array.from({ length: place }, (_, i) => map.getTravelByIdx(place - i)!);
    const isFinished = (travel: Travel) =>
      map.isLastTravelOfKnowledgePoint(travel) && map.isAllDoneKnowledgePoint(travel.knowledgePointId);
    void AudioController.Instance.playCommonEffect();
    openPage<Trophy>(PopupResPath.AchievementStudyReportPopup, 'AchievementStudyReportPopup', (trophy) =>
      trophy?.updateData(before.find(isFinished) ?? before[0]!),
    );
  }

  private divide(count: number): void {
    const { splitLines: marks } = this;
    while (marks.children.length < count - 1) {
      const mark = new Node('Mark');
      mark.addComponent(Sprite).picture = this.sfUnitProgress;
      marks.addChild(mark);
    }
    marks.children.forEach((mark, i) => {
      mark.active = i < count - 1;
      mark.y = ((i + 1) * this.length) / count;
    });
  }
}
