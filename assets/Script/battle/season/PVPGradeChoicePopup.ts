/*
 * Lets the child pick a school grade by toggle and, on OkBtn, passes a pick that differs from the
 * model's grade to a second popup for confirmation. Grades count from 1, while toggles and grade
 * names are indexed from 0, so the code shifts by one at each crossing. The model is only read
 * here, never written.
 */
import type { ClickEvent, Toggle } from '#engine';
import { PopupBaseView } from '../../app/popups/PopupBaseView.ts';
import { PopupManager } from '../../app/popups/PopupManager.ts';
import { AudioClips } from '../../app/sound/AudioClips.ts';
import { AudioController } from '../../app/sound/AudioController.ts';
import { SchoolAgeGradeNameArray } from '../../data/grades.ts';
import { PopupResPath } from '../../data/paths.ts';
import { UserCenter } from '../../user/UserCenter.ts';
import { seen, tapped } from '../reports.ts';
import type { ConfirmTheGradePopup } from './ConfirmTheGradePopup.ts';

const SCREEN = '王者对战年级选择弹窗';

/** Whose questions the king battle asks. */
export class PVPGradeChoicePopup extends PopupBaseView {
  /** By grade, each with a mark "CurrentFlg" for the present one. */
  toggles!: readonly Toggle[];

  private grade = 1;

  private get current(): number {
    return UserCenter.Instance.userModel.pvpModel.Grade;
  }

  protected override start(): void {
    seen(SCREEN);
    this.grade = this.current;
    this.toggles.forEach((toggle, i) => {
      const isCurrent = i + 1 === this.current;
      toggle.isChecked = isCurrent;
      toggle.node.getChildByName('CurrentFlg')!.active = isCurrent;
    });
  }

  /**
   * A toggle only records the pick: the text "3" becomes 3, and nothing happens with it before
   * OkBtn.
   */
  ChoiceGradeCallBack(_event: ClickEvent, grade: string): void {
    this.grade = Number(grade);
  }

  override onBtnClicked(event: ClickEvent, data: string): void {
    super.onBtnClicked(event, data);
    if (event.target.name !== 'OkBtn') return;
    void AudioController.Instance.playEffect(AudioClips.Instance.commonEffect);
    tapped(SCREEN, '确定', { custom_state: SchoolAgeGradeNameArray[this.grade - 1] });
    // Copied at the tap, because the callback below may run when this popup has already closed.
    const { grade } = this;
    // The present grade needs no confirmation; the popup then just closes.
    if (grade !== this.current)
      PopupManager.Instance.Popup<ConfirmTheGradePopup>(
        PopupResPath.ConfirmTheGradePopup,
        'ConfirmTheGradePopup',
        (popup) => popup?.chioceGradeinit(grade),
      );
    this.close();
  }
}
