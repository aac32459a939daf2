import { Component, type Label, type Sprite } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { UserCenter } from '../../user/UserCenter.ts';

/** Places with a medal. */
const MEDALS = 3;

/** One child of the national list. */
export class ActiveBirdRankItem extends Component {
  RankLabel!: Label;
  RankUserId!: Label;
  ScoreLabel!: Label;
  RankIconSprite!: Sprite;
  Bg!: Sprite;
  /** Behind whoever plays. */
  BgOwn!: PicturePath;
  /** Of the first three places, and of all others. */
  RankIconSpriteFrames!: readonly PicturePath[];

  private rank = 0;

  RefreshUI(rank: number, userId: string, score: number): void {
    this.rank = rank;
    this.RankLabel.text = `${rank}`;
    this.RankUserId.text = formartUserId(userId);
    this.ScoreLabel.text = `${score}`;
    if (userId === UserCenter.Instance.userModel.ucId) this.Bg.picture = this.BgOwn;
    this.showPlace();
  }

  /** Somebody has passed. */
  RefreshDropOneRank(): void {
    this.rank++;
    this.RankLabel.text = `${this.rank}`;
    this.showPlace();
  }

  private showPlace(): void {
    const { rank } = this;
    this.RankIconSprite.picture = this.RankIconSpriteFrames[Math.min(rank - 1, MEDALS)]!;
    this.RankLabel.node.active = rank > MEDALS;
  }
}

/** Nobody is known by it but to themselves: "1******3". */
const formartUserId = (userId: string) => `${userId.slice(0, 1)}******${userId.slice(-1)}`;
