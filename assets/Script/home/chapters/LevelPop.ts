import type { Label, Node, Sprite } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { PopupBaseView } from '../../app/popups/PopupBaseView.ts';
import { AudioClips } from '../../app/sound/AudioClips.ts';
import { AudioController } from '../../app/sound/AudioController.ts';
import { GradeType } from '../../data/grades.ts';
import { LevelType } from '../../data/levels.ts';
import { isPREVIEW } from '../../data/platform.ts';
import type { Travel } from '../../data/Travel.ts';
import { PVETopicDataManager } from '../../level/data/PVETopicDataManager.ts';
import { gradeNumber, lessonKey } from '../../level/play/levelReports.ts';
import { tumi } from '../../net/tumi.ts';
import { DebugScript } from '../../user/debug/DebugScript.ts';

const ORDERS = '①②③';

type Start = (idx: number, levelType: LevelType, order: number) => void;

/** Asks before a level begins, and tells how its stars are won. */
export class LevelPop extends PopupBaseView {
  Label_title_label!: Label;
  Mask_node!: Node;
  star_sprites!: Sprite[];
  /** Three empty stars, then three full ones. */
  star_sfs: PicturePath[] = [];
  Label_star_3_label!: Label;
  Label_star_2_label!: Label;
  Label_star_1_label!: Label;
  Label_level!: Label;
  Label_time!: Label;
  BtnCompleteLevel!: Node;

  idx = 0;
  levelType: LevelType = LevelType.Practice;
  order = 1;
  delegateFunc_gotoPVEScene: Start | undefined;

  private get travel(): Travel | undefined {
    return PVETopicDataManager.Instance.getTravelByIdx(this.idx);
  }

  protected override onEnable(): void {
    this.BtnCompleteLevel.active = DebugScript.isDebug || isPREVIEW;
  }

  init(
    idx: number,
    title: string,
    start: Start,
    levelType: LevelType,
    starNum: number,
    order?: number,
  ): void {
    Object.assign(this, { idx, levelType, order: order || 1, delegateFunc_gotoPVEScene: start });
    this.Label_title_label.text = title;
    const isChallenge = levelType === LevelType.Challenge;
    this.Label_level.text = isChallenge ? `第 ${idx} 关` : `练习${ORDERS[this.order - 1]}`;
    if (isChallenge && starNum > 0) this.showStars(starNum);
    this.showRules();
    const { travel } = this;
    tumi.sensors.trackEvent('$AppViewScreen', {
      $screen_name: '浏览练习确认弹窗',
      lesson_key: lessonKey(travel),
      grade: gradeNumber(travel),
    });
  }

  closeButtonClick(): void {
    void AudioController.Instance.playEffect(AudioClips.Instance.commonEffect);
    tumi.sensors.trackEvent('$AppClick', {
      $screen_name: '关卡弹窗页面',
      $element_name: '关闭',
      lesson_key: lessonKey(PVETopicDataManager.Instance.getCurTravel()),
    });
    this.close();
  }

  startButtonClick(): void {
    const { travel, idx, levelType, order } = this;
    const current = PVETopicDataManager.Instance.getCurTravel();
    tumi.sensors.trackEvent('$AppClick', {
      $screen_name: '关卡弹窗页面',
      $element_name: '点击”确认“按钮',
      grade: gradeNumber(current),
      lesson_key: lessonKey(current),
    });
    void AudioController.Instance.playEffect(AudioClips.Instance.commonEffect);
    tumi.sensors.trackEvent('$AppClick', {
      $screen_name: '挑战关卡信息弹窗',
      $element_name: '开始闯关',
      custom_state: String(travel?.gradeType),
      grade: String(travel?.gradeId),
      lesson_key: lessonKey(travel),
    });
    this.delegateFunc_gotoPVEScene?.(idx, levelType, order);
    this.close();
  }

  /** For developers. */
  onTapCompleteLevel(): void {
    this.close();
  }

  private showStars(count: number): void {
    this.star_sprites.forEach((star, i) => {
      star.picture = this.star_sfs[i < count ? i + 3 : i]!;
    });
  }

  private showRules(): void {
    const { travel } = this;
    if (!travel) return;
    this.Label_star_3_label.text = `3星：答对${travel.star3}题`;
    this.Label_star_2_label.text = `2星：答对${travel.star2}题`;
    this.Label_star_1_label.text = travel.star1 ? `1星：答对${travel.star1}题` : '1星：完成关卡';
    this.Label_time.text = `${travel.recommendTime}秒内完成`;
    this.Label_time.node.parent!.active = travel.gradeType !== GradeType.preSchool;
  }
}
