import { Component, type Label, type Node, type Sprite } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { type Standing, standPictures } from '../../frame/pictures/groups.ts';
import { questionContext } from '../../frame/questionContext.ts';
import type { Run } from '../../frame/Run.ts';
import { hop, shake } from '../../frame/verdicts.ts';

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

  /** How it looks while it isn't judged. */
  bgNormal: PicturePath = 'Texture/art/card';
  /** Also in the placement test, which otherwise doesn't tell whether a choice was right. */
  tellsAlways = false;

  data: number | string = 0;

  private judged = Option60State.Normal;
  private clickCallback: ((card: Option60) => void) | null = null;

  get state(): Option60State {
    return this.judged;
  }

  set state(value: Option60State) {
    this.judged = value;
    const verdict = value === Option60State.Right ? 'right' : 'wrong';
    const isTold = value !== Option60State.Normal && this.tells;
    this.bg.picture = isTold
      ? `Texture/art/card-${verdict}`
      : value === Option60State.Normal
        ? this.bgNormal
        : 'Texture/art/card-chosen';
    this.resultIcon.node.active = isTold;
    this.resultIcon.picture = `Texture/art/badge-${verdict}`;
  }

  showText(data: number | string): void {
    this.data = data;
    this.num.text = `${data}`;
    this.container.destroyAllChildren();
  }

  showPictures(picture: PicturePath, standing: Standing): void {
    this.data = standing.places.length;
    this.num.text = '';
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
    if (this.tells) (this.state === Option60State.Wrong ? shake : hop)(run, this.node);
  }

  private get tells(): boolean {
    return this.tellsAlways || questionContext(this.node) !== 'placement';
  }
}
