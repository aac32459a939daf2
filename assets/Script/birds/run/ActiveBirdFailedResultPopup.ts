import type { ClickEvent, Label } from '#engine';
import { PopupBaseView } from '../../app/popups/PopupBaseView.ts';
import { AudioController } from '../../app/sound/AudioController.ts';
import { LOG_TAG, QZLog } from '../../data/log/QZLog.ts';
import type { Topic } from '../../data/questions/Topic.ts';
import type { Travel } from '../../data/Travel.ts';
import { PVETopicDataManager } from '../../level/data/PVETopicDataManager.ts';
import { returnToMap } from '../../level/scene/returnToMap.ts';
import { tumi } from '../../net/tumi.ts';
import { UserCenter } from '../../user/UserCenter.ts';

/** Not yet: names the one knowledge point that is worth practising, and leads there. */
export class ActiveBirdFailedResultPopup extends PopupBaseView {
  knowledgePoint!: Label;
  currentTravel: Travel | undefined;

  /** The questions of a rescue have the knowledge point's number as their chapter. */
  SuggestedKnowledgePoint({ chapter }: Topic): void {
    tumi.sensors.trackEvent('$AppViewScreen', { $screen_name: '小鸟活动结束页', custom_state: '失败' });
    [this.currentTravel] = PVETopicDataManager.Instance.getTravelByKnowledgePoint(Number(chapter)) ?? [];
    if (this.currentTravel) this.knowledgePoint.text = this.currentTravel.knowledgePointName;
    else QZLog.error(LOG_TAG.SaveBird, '没有找到知识点', chapter);
  }

  override onBtnClicked({ target }: ClickEvent, _data: string): void {
    void AudioController.Instance.playCommonEffect();
    returnToMap();
    const progress = UserCenter.Instance.userModel.pveModel;
    if (target.name === 'GoToPractice' && this.currentTravel && progress)
      progress.CurrentLevel = this.currentTravel.idx;
  }
}
