import { Component, type Label, type Sprite } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { type FlameRecord, Week } from '../../user/progress/FlameModel.ts';

const NAMES = ['日', '一', '二', '三', '四', '五', '六'];

/** One day of the week and its flame. A day that is still to come shows what the prefab holds. */
export class FlamePopupDayItem extends Component {
  dayLabel!: Label;
  flame!: Sprite;
  flameImgBurning!: PicturePath;
  flameImgExtinguished!: PicturePath;
  flameImgNone!: PicturePath;

  private _date = Week.Sunday;

  get date(): Week {
    return this._date;
  }

  set date(day: Week) {
    this._date = day;
    // A prefab sets the day first, and then what is below.
    if (this.dayLabel) this.dayLabel.text = NAMES[day]!;
  }

  protected override onLoad(): void {
    this.date = this._date;
  }

  init(record: FlameRecord | undefined): void {
    if (record) this.flame.picture = record.flag ? this.flameImgBurning : this.flameImgExtinguished;
  }
}
