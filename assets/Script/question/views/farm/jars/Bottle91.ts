import { Component, type Label, type Node } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { fromBelow, standPictures } from '../../../frame/pictures/groups.ts';

export enum Bottle91State {
  None = 0,
  /** Full, in its place. */
  Initial = 1,
  Moving = 2,
  /** Its content is in a drawer. */
  Dumped = 3,
}

/** A jar with so many things, or with a numeral. */
export class Bottle91 extends Component {
  container!: Node;
  label!: Label;

  num = 0;
  /** None for a numeral. */
  img: PicturePath | null = null;
  private _state = Bottle91State.None;

  init(num: number, img: PicturePath | null = null): void {
    this.num = num;
    this.img = img;
    if (img) standPictures(this.container, img, fromBelow(num, this.container));
    this.label.text = `${num}`;
    this.label.node.parent!.active = !img;
  }

  /** An empty jar stays in its place; a numeral's is gone until it comes back. */
  setState(state: Bottle91State): void {
    this._state = state;
    this.container.active = state !== Bottle91State.Dumped;
    this.node.active = !!this.img || state !== Bottle91State.Dumped;
  }

  isDumped(): boolean {
    return this._state === Bottle91State.Dumped;
  }

  isMoving(): boolean {
    return this._state === Bottle91State.Moving;
  }
}
