import { type ClickEvent, frame } from '#engine';
import { PopupManager } from '../app/popups/PopupManager.ts';
import { AudioController } from '../app/sound/AudioController.ts';
import { BaseView } from '../app/views/BaseView.ts';
import { PopupResPath } from '../data/paths.ts';
import { tumi } from '../net/tumi.ts';
import type { ListConfigItem } from './shelves.ts';
import { WrongQuestionSetDataManager } from './WrongQuestionSetDataManager.ts';

/** Solved questions of one knowledge point; they can be looked at. */
export class WrongQuestionSetListItem extends BaseView {
  _listConfig: ListConfigItem | null = null;
  /** Until then further taps count for nothing. */
  private openAt = 0;

  updateData(row: ListConfigItem): void {
    this._listConfig = row;
    this.SetText('ChapterName', row.tpoicName);
    this.SetText('LabelWrongCount', `共${row.topicList.length}道`);
  }

  override onBtnClicked({ target }: ClickEvent): void {
    if (target.name !== 'LookBtn' || !this._listConfig || frame.time < this.openAt) return;
    this.openAt = frame.time + 2;
    WrongQuestionSetDataManager.Instance.currentPreviewListConfigItem = this._listConfig;
    void AudioController.Instance.playCommonEffect();
    tumi.sensors.trackEvent('$AppClick', {
      $screen_name: '错题知识点列表页',
      $element_name: '错题集',
      custom_state: '点击“查看”',
    });
    PopupManager.Instance.Popup(PopupResPath.WrongQuestionPreviewPopup, 'WrongQuestionPreviewPopup');
  }
}
