import { type Sprite, stopTweens, tween } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { openPage } from '../../../app/popups/openPage.ts';
import type { PopupBaseView } from '../../../app/popups/PopupBaseView.ts';
import { ToastManager } from '../../../app/popups/ToastManager.ts';
import { AudioClips } from '../../../app/sound/AudioClips.ts';
import { AudioController } from '../../../app/sound/AudioController.ts';
import { BaseView } from '../../../app/views/BaseView.ts';
import { ALLEVENTENUM } from '../../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../../data/events/eventCenter.ts';
import { getGradeByGradeTypeAndId } from '../../../data/gradeSteps.ts';
import { GradeType } from '../../../data/grades.ts';
import { PopupResPath } from '../../../data/paths.ts';
import type { Travel } from '../../../data/Travel.ts';
import { UserCenter } from '../../../user/UserCenter.ts';
import { mapReports } from '../mapReports.ts';
import { landOf } from '../road/lands.ts';

const MOST_STARS = 3;

interface BattlePopup extends PopupBaseView {
  initTravel(travel: Travel, creature: Sprite['picture']): void;
}

/** A creature looks out of its cave: the way into the monster battle of a finished knowledge point. */
export class PageHomeNewPVEBattle extends BaseView {
  /** The cave. */
  sprDecoration!: Sprite;
  /** The creature. As long as it isn't discovered, it hides again and again. */
  massHiding!: Sprite;
  /** Swords, and the best result in stars. */
  starBg!: Sprite;

  /** The last travel of the knowledge point. */
  data: Travel | undefined;
  slotIndex = 0;

  private get isDiscovered(): boolean {
    return UserCenter.Instance.userModel.pveModel?.isPlayedLevel(this.data?.idx ?? 0) ?? false;
  }

  updateData(travel: Travel, slotIndex: number): void {
    this.data = travel;
    this.slotIndex = slotIndex;
    const { cave = '', creatures = [''] } = landOf(
      getGradeByGradeTypeAndId(travel.gradeType, travel.gradeId),
    );
    this.sprDecoration.picture = cave;
    this.massHiding.picture = creatures[slotIndex % creatures.length]!;
    const { isDiscovered } = this;
    this.starBg.node.active = isDiscovered && travel.gradeType !== GradeType.preSchool;
    if (isDiscovered) this.updateRankStar();
    this.hide(!isDiscovered);
  }

  updateRankStar(): void {
    const record = UserCenter.Instance.userModel.kingLevelData.get(this.data?.knowledgePointId ?? 0);
    const stars = record && record.star >= 0 && record.star <= MOST_STARS ? Math.floor(record.star) : 0;
    this.starBg.picture = `Texture/home/battle-${stars}` as PicturePath;
    if (record) this.starBg.node.active = true;
  }

  onClickBattle(): void {
    void AudioController.Instance.playEffect(AudioClips.Instance.commonEffect);
    const travel = this.data;
    const { picture } = this.massHiding;
    if (!travel) return;
    mapReports.tappedBattle(travel, this.isDiscovered);
    if (!this.isDiscovered) void ToastManager.Instance.showToast('小朋友，请先完成前面的练习吧！');
    else
      openPage<BattlePopup>(PopupResPath.RobotManWarfarePopup, 'RobotManWarfarePopup', (popup) =>
        popup?.initTravel(travel, picture),
      );
  }

  protected override onEnable(): void {
    eventCenter.on(ALLEVENTENUM.UpdatePveLevelRank, this.updateRankStar, this);
  }

  protected override onDisable(): void {
    eventCenter.targetOff(this);
  }

  private hide(hides: boolean): void {
    const { node } = this.massHiding;
    stopTweens(node);
    node.opacity = 255;
    if (!hides) return;
    tween(node).to(0.6, { opacity: 0 }).delay(0.8).to(0.6, { opacity: 255 }).delay(3).repeatForever().start();
  }
}
