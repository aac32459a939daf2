import { type Button, type Figure, Label, type Node, type Sprite, tween } from '#engine';
import { PopupBaseView } from '../../app/popups/PopupBaseView.ts';
import { AudioClips } from '../../app/sound/AudioClips.ts';
import { AudioController } from '../../app/sound/AudioController.ts';
import { CommonTools } from '../../data/tools/CommonTools.ts';
import { claimAward, coinsOf } from '../../user/progress/unclaimedAwards.ts';
import { UserCenter } from '../../user/UserCenter.ts';
import { payCoins } from '../../user/widgets/payCoins.ts';
import type { AchievementDataItem } from './AchievementDataItem.ts';
import { rowOf, showBadge } from './badgePicture.ts';

/** Seconds that a badge waits for its picture. */
const PATIENCE = 1.5;

/** A newly reached badge, and the coins that come with it: taking them is the only way on. */
export class AchievementBadgeGetPopup extends PopupBaseView {
  spine!: Figure;
  spriteBadge!: Sprite;
  labelTitle!: Label;
  labelDescription!: Label;
  btnGetReward!: Button;
  coinStart!: Node;
  coinEnd!: Node;
  labelCoin!: Label;
  labelRank!: Label;
  container!: Node;

  data: AchievementDataItem | null = null;
  override isRepeat = true;

  private _curRewardCount = 0;
  private _canClick = true;

  init(data: AchievementDataItem): void {
    this.data = data;
  }

  protected override onLoad(): void {
    super.onLoad();
    this.container.active = false;
    this.spine.node.active = false;
    void AudioController.Instance.playOneShot(AudioClips.Instance.achivement_achivementpopup_open);
  }

  protected override async start(): Promise<void> {
    const { data } = this;
    if (!data) return;
    const { name = '', description = data.description } = rowOf(data) ?? data;
    this.labelTitle.text = name;
    this.labelTitle.node.parent!.active = !!name;
    this.labelDescription.text = description;
    this._curRewardCount = UserCenter.Instance.userModel.Gold;
    this.updateCoin();
    this.btnGetReward.node.getComponentInChildren(Label)!.text = `+${coinsOf(data)}`;
    // Without its picture the badge is told all the same, and the coins can be taken; it may still come.
    await Promise.race([showBadge(this, data, true), this.wait(PATIENCE)]);
    this.container.active = true;
    this.spine.node.active = true;
    this.container.scale = 0;
    tween(this.container).to(0.4, { scale: 1 }, 'backOut').start();
  }

  updateCoin(): void {
    this.labelCoin.text = CommonTools.Instance.bigIntShowChinese(this._curRewardCount);
  }

  async onClickGetReward(): Promise<void> {
    const { data } = this;
    if (!data || !this._canClick) return;
    this._canClick = false;
    claimAward(data);
    const coins = coinsOf(data);
    const gold = UserCenter.Instance.userModel.Gold;
    await payCoins(this, {
      coins,
      startNode: this.coinStart,
      endNode: this.coinEnd,
      onArrival: (arrived) => {
        this._curRewardCount = gold + arrived;
        this.updateCoin();
        if (arrived === coins) this.btnGetReward.node.active = false;
      },
    });
    this.close();
  }
}
