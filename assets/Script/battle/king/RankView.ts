import { Component, type Figure, type Label, type Node, playOnce, type Sprite, tween } from '#engine';
import { AudioClips } from '../../app/sound/AudioClips.ts';
import { AudioController } from '../../app/sound/AudioController.ts';
import { AllDanInfo, BigDanChinese, BigDanEnum, BigDanIndex } from '../../data/ranks.ts';
import type { PVPModel } from '../../user/progress/PVPModel.ts';
import { rankIcon } from '../pictures.ts';
import type { StarRow } from '../StarRow.ts';

export type BattleOutcome = 'victory' | 'defeat';

/** Where a battle has led the child: the rank with its stars, and the medal that was won or lost. */
export class RankView extends Component {
  Sprite_duanwei!: Sprite;
  medal!: Figure;
  Label_duanwei!: Label;
  stars!: StarRow;
  /** Counts a king's stars. */
  kindStar!: Node;
  Label_num!: Label;

  protected override onLoad(): void {
    const { node } = this;
    const board = node.getChildByName('View_1')!;
    board.scale = 0.2;
    node.opacity = 0;
    tween(node).to(0.2, { opacity: 255 }).start();
    tween(board).to(0.5, { scale: 1 }, 'backOut').start();
  }

  /** `change` is the place in `BigDanIndex` of the medal that was won or lost. */
  show({ BigDan, DanLevel, DanStar }: PVPModel, change: number | null, result: BattleOutcome): void {
    if (!BigDan) return;
    const isWon = result === 'victory';
    this.Sprite_duanwei.picture = rankIcon(BigDan);
    if (change !== null) void this.showMedal(BigDanIndex[change]!, isWon);
    const isKing = BigDan === BigDanEnum.King;
    const { starNum } = AllDanInfo[BigDan];
    this.Label_duanwei.text = isKing ? BigDanChinese[BigDan] : `${BigDanChinese[BigDan]} ${DanLevel}`;
    this.kindStar.active = isKing;
    this.Label_num.text = String(DanStar);
    this.stars.show(starNum, DanStar);
    const won = isWon && (isKing ? this.kindStar : this.stars.stars.children[DanStar - 1]);
    if (won) this.land(won);
  }

  /** The star that was won comes last, and from above. */
  private land(star: Node): void {
    star.opacity = 0;
    star.scale = 3;
    tween(star).delay(0.6).to(0.35, { opacity: 255, scale: 1 }, 'backOut').start();
  }

  private async showMedal(rank: BigDanEnum, isWon: boolean): Promise<void> {
    const { pvpbadgechange_up, pvpbadgechange_down } = AudioClips.Instance;
    void AudioController.Instance.playOneShot(isWon ? pvpbadgechange_up : pvpbadgechange_down);
    this.Sprite_duanwei.node.active = false;
    this.medal.node.active = true;
    this.medal.skin = rank;
    await playOnce(this.medal, isWon ? 'sheng' : 'jiang');
    // Where a medal has fallen, the one of the rank below remains.
    if (!isWon) this.Sprite_duanwei.node.active = true;
  }
}
