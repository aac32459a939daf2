import { Component, type Label, type Node, type Sprite } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { inOrder, standPictures } from '../../frame/pictures/groups.ts';
import type { ConnectLine } from './ConnectLine.ts';

export enum SelectItem58State {
  Normal = 0,
  Selected = 1,
  Linkded = 2,
  Right = 3,
  Wrong = 4,
}

const { Normal, Selected, Linkded, Right, Wrong } = SelectItem58State;

/** Ends of the pictures' names. */
const CARD = {
  [Normal]: '',
  [Selected]: '-chosen',
  [Linkded]: '-chosen',
  [Right]: '-right',
  [Wrong]: '-wrong',
};

/** A group of things or a number, to be linked with one of the other column. */
export class SelectItem58 extends Component {
  bg!: Sprite;
  /** Where a line begins. */
  joinPoint!: Sprite;
  result!: Sprite;
  layout!: Node;
  num!: Label;

  /** The number that it stands for. */
  data = 0;
  /** Its place in the column, from 1. */
  idx = 0;
  mate: SelectItem58 | null = null;
  line: ConnectLine | null = null;

  private now = Normal;

  get state(): SelectItem58State {
    return this.now;
  }

  set state(value: SelectItem58State) {
    this.now = value;
    this.bg.picture = `Texture/art/card${CARD[value]}` as PicturePath;
    this.joinPoint.picture = value === Normal ? 'Texture/art/dot-off' : 'Texture/art/dot';
    this.result.node.active = value === Right || value === Wrong;
    this.result.picture = value === Right ? 'Texture/art/badge-right' : 'Texture/art/badge-wrong';
  }

  /** The edge on which lines begin: 1 the right one, -1 the left one. */
  set side(side: 1 | -1) {
    this.joinPoint.node.x = (side * this.node.width) / 2;
    this.result.node.x = -this.joinPoint.node.x;
  }

  /** Without a picture the number shows in digits. */
  init(count: number, picture?: PicturePath): void {
    this.data = count;
    const standing = inOrder(count, this.layout);
    if (picture) standPictures(this.layout, picture, standing);
    else this.num.text = `${count}`;
  }

  isMatched(other: SelectItem58 | null): boolean {
    return this.data === other?.data;
  }

  linkWith(mate: SelectItem58, line: ConnectLine): void {
    line.drawLine(this.joinPoint.node.worldPosition, mate.joinPoint.node.worldPosition);
    Object.assign(this, { mate, line, state: Linkded });
    Object.assign(mate, { mate: this, line, state: Linkded });
  }

  /** Its link is gone, for both. */
  reset(): void {
    this.line?.node.destroy();
    for (const item of [this.mate, this])
      if (item) Object.assign(item, { mate: null, line: null, state: Normal });
  }
}
