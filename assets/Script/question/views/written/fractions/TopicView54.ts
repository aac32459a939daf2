import type { Label } from '#engine';
import { Utils } from '../../../../data/tools/Utils.ts';
import { FractionView } from './FractionView.ts';
import { readFraction } from './readFraction.ts';

/** A fraction is read; the child writes it. */
export class TopicView54 extends FractionView {
  labelTips!: Label;

  protected override showGiven([given]: readonly string[]): void {
    const { top, below } = readFraction(given);
    const read = (value: number) => Utils.numberWordToChinese(`${value}`);
    this.labelTips.text = `读作：${read(below)}分之${read(top)}`;
  }
}
