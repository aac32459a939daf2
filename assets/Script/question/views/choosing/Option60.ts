import { Component, type Label, type Node, type Sprite, tween } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { type Standing, standPictures } from '../../frame/pictures/groups.ts';
import type { Run } from '../../frame/Run.ts';
import { isInPlacementTest } from '../../frame/situation.ts';
import { shake } from '../../frame/verdicts.ts';

export enum Option60State {
  Normal = 0,
  Right = 1,
  Wrong = 2,
}

/** A card to choose: it stands for a number, which it shows as pictures or in digits, or for a formula. */
export class Option60 extends Component {
  bg!: Sprite;
  resultIcon!: Sprite;
  container!: Node;
  num!: Label;

  data: number | string = 0;

  private judged = Option60State.Normal;
  private clickCallback: ((card: Option60) => void) | null = null;

  get state(): Option60State {
    return this.judged;
  }

  /** The placement test doesn't tell whether a choice was right. */
  set state(value: Option60State) {
    this.judged = value;
    const verdict = value === Option60State.Right ? 'right' : 'wrong';
    const isTold = value !== Option60State.Normal && !isInPlacementTest();
    this.bg.picture = isTold
      ? `Texture/art/card-${verdict}`
      : value === Option60State.Normal
        ? 'Texture/art/card'
        : 'Texture/art/card-chosen';
    this.resultIcon.node.active = isTold;
    this.resultIcon.picture = `Texture/art/badge-${verdict}`;
  }

  showText(data: number | string): void {
    this.data = data;
    this.num.text = `${data}`;
  }

  showPictures(picture: PicturePath, standing: Standing): void {
    this.data = standing.places.length;
    standPictures(this.container, picture, standing);
  }

  registerClick(callback: (card: Option60) => void): void {
    this.clickCallback = callback;
  }

  onTap(): void {
    this.clickCallback?.(this);
  }

  /** Says by a motion whether it was right: a hop or a shake. */
  answer(run: Run): void {
    if (isInPlacementTest()) return;
    const { node } = this;
    if (this.state === Option60State.Wrong) shake(run, node);
    else void run.play(tween(node).by(0.15, { y: 26 }, 'sineOut').by(0.2, { y: -26 }, 'bounceOut'));
  }
}
