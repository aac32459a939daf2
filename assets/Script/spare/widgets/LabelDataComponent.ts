import { Component, type Label } from '#engine';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { goldText } from '../../user/widgets/CommonGold.ts';

/** A gold counter that only shows. */
export class LabelDataComponent extends Component {
  labelValue: Label = null!;

  updateData(): void {
    this.labelValue.text = goldText();
  }

  protected override start(): void {
    eventCenter.on('UpdateGold', this.updateData, this);
    this.updateData();
  }

  protected override onDestroy(): void {
    eventCenter.targetOff(this);
  }
}
