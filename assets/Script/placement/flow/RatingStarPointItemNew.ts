import { Component, type Label, type Sprite, Toggle } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { showChosen } from './showChosen.ts';

/** Where to begin, to be chosen: what the choice means is up to the page. */
export class RatingStarPointItemNew extends Component {
  sprBG!: Sprite;
  sfUnSelect!: PicturePath;
  sfSelect!: PicturePath;
  lblGrade!: Label;

  get toggle(): Toggle {
    return this.getComponent(Toggle)!;
  }

  protected override onLoad(): void {
    this.node.on('toggle', this.onItemChecked, this);
    this.onItemChecked();
  }

  onItemChecked(): void {
    this.switchState(this.toggle.isChecked);
  }

  switchState(select: boolean): void {
    showChosen(this, select);
  }
}
