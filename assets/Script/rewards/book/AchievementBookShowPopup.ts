import { type Button, type Figure, type Label, type Node, type Sprite, tween } from '#engine';
import { PopupBaseView } from '../../app/popups/PopupBaseView.ts';
import { PopupManager } from '../../app/popups/PopupManager.ts';
import { HomeEvent } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { COREPAGE } from '../../data/mainScene.ts';
import { type AchievementDataItem, isReached } from '../achievements/AchievementDataItem.ts';
import { rowOf, showBadge } from '../achievements/badgePicture.ts';

const KING_BATTLE = '2';

/** A badge of the book, in large. Those of the king battle lead there as long as they aren't won. */
export class AchievementBookShowPopup extends PopupBaseView {
  spine!: Figure;
  spriteBadge!: Sprite;
  labelTitle!: Label;
  labelDescription!: Label;
  labelRank!: Label;
  labelDate!: Label;
  buttonGo!: Button;
  container!: Node;

  data: AchievementDataItem | null = null;

  protected override onLoad(): void {
    super.onLoad();
    this.spriteBadge.spriteFrame = null;
    this.container.active = false;
    this.spine.node.active = false;
  }

  init(data: AchievementDataItem | undefined): void {
    if (data) void this.show(data);
  }

  private async show(data: AchievementDataItem): Promise<void> {
    this.data = data;
    const { name = '', description = '' } = rowOf(data) ?? {};
    const isWon = isReached(data);
    this.labelTitle.text = name;
    this.labelTitle.node.parent!.active = !!name;
    this.labelDescription.text = description;
    this.labelDate.text = `获得时间: ${data.achievementTime.split(' ')[0]}`;
    this.labelDate.node.active = isWon;
    this.handleButtonGo();
    if (!(await showBadge(this, data))) return;
    this.spine.node.active = isWon;
    this.container.active = true;
    this.container.scale = 0;
    tween(this.container).to(0.4, { scale: 1 }, 'backOut').start();
  }

  handleButtonGo(): void {
    const { data } = this;
    this.buttonGo.node.active = !!data && !isReached(data) && data.taskTab === KING_BATTLE;
  }

  onTapGo(): void {
    if (!this.data) return;
    const popups = PopupManager.Instance;
    if (this.data.taskTab === KING_BATTLE) {
      if (popups.isPopupHas('PageAchievement')) popups.closePopupByName('PageAchievement');
      eventCenter.emit(HomeEvent.switchTab, COREPAGE.PVPPage);
    }
    this.close();
    popups.closePopupByName('PageAchievementBook');
  }
}
