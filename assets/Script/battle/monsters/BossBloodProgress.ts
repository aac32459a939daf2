import { Component, type Node, type ProgressBar, tween } from '#engine';

/** Health that the bar loses in a frame. */
const DRAIN = 0.2;

/** One of the boss's lives. It swells while it empties. */
export class BossBloodProgress extends Component {
  Progress_bar!: ProgressBar;
  BloodValue = 10;
  BloodProgress!: Node;

  private _CurBloodValue = 0;
  private _ShowBloodValue = 0;
  private _isRun = false;

  protected override onLoad(): void {
    this.Progress_bar.progress = 1;
    this._CurBloodValue = this._ShowBloodValue = this.BloodValue;
  }

  updateBloodValue(value: number): void {
    this._CurBloodValue = Math.max(0, this._CurBloodValue - value);
    this._isRun = true;
    this.swell(1.2);
  }

  protected override update(): void {
    if (!this._isRun) return;
    if (this._ShowBloodValue > this._CurBloodValue) {
      this._ShowBloodValue -= DRAIN;
      this.Progress_bar.progress = this._ShowBloodValue / this.BloodValue;
    } else {
      this._isRun = false;
      this.swell(1);
    }
  }

  private swell(scale: number): void {
    tween(this.BloodProgress).to(0.3, { scale }).start();
  }
}
