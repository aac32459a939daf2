import { Component, type Label, type ProgressBar } from '#engine';
import { launchedPart } from '../app/launchedPart.ts';

/** Fills the launch picture's bar while the program itself is on its way. */
export class FirstBar extends Component {
  bar!: ProgressBar;
  percent!: Label;

  protected override onLoad(): void {
    this.schedule(() => this.show(), 0.2);
    this.show();
  }

  private show(): void {
    const part = launchedPart();
    this.bar.progress = part;
    this.percent.text = `${(part * 100).toFixed(1)}%`;
  }
}
