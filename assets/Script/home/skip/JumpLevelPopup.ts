import type { ClickEvent, Label } from '#engine';
import { PopupBaseView } from '../../app/popups/PopupBaseView.ts';
import { AudioClips } from '../../app/sound/AudioClips.ts';
import { AudioController } from '../../app/sound/AudioController.ts';
import { ALLEVENTENUM } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { PLAYERPVEDATA } from '../../data/storageKeys.ts';
import type { Travel } from '../../data/Travel.ts';
import { ignoreMultiClick } from '../../data/tools/decorators.ts';
import { lessonKey } from '../../level/play/levelReports.ts';
import { tumi } from '../../net/tumi.ts';
import { greetOnce } from '../greetOnce.ts';

const SCREEN = '越级挑战弹窗';

/** Asks before a child goes on to a later knowledge point. */
export class JumpLevelPopup extends PopupBaseView {
  msg!: Label;

  data: Travel | null = null;

  UpdateData(data: Travel): void {
    this.data = data;
    this.msg.text = data.knowledgePointName;
  }

  protected override start(): void {
    const { jumpLevel } = AudioClips.Instance;
    greetOnce(this.node, PLAYERPVEDATA.JumpLevelAudio, jumpLevel);
    tumi.sensors.trackEvent('$AppViewScreen', { $screen_name: SCREEN, lesson_key: lessonKey(this.data!) });
  }

  override onBtnClicked({ target }: ClickEvent, _data: string): void {
    if (target.name !== 'Btn_Close') return;
    this.tapped('放弃');
    this.close();
  }

  @ignoreMultiClick(2000)
  OnClickStartChallenge(): void {
    this.tapped('开始挑战');
    eventCenter.emit(ALLEVENTENUM.ClickPageHomeNewLevelButton, this.data!);
    this.close();
  }

  private tapped(element: string): void {
    const report = { $screen_name: SCREEN, $element_name: element, lesson_key: lessonKey(this.data!) };
    tumi.sensors.trackEvent('$AppClick', report);
    void AudioController.Instance.playEffect(AudioClips.Instance.commonEffect);
  }
}
