import type { Label } from '#engine';
import type { FormulaElementFenShuLabel } from '../../../frame/formula/FormulaFenShuLabel.ts';
import { FractionView } from './FractionView.ts';
import { readFraction } from './readFraction.ts';

/** How much is a number of equal fractions? */
export class TopicView55 extends FractionView {
  labelCount!: Label;
  given!: FormulaElementFenShuLabel;

  protected override showGiven([count, fraction]: readonly string[]): void {
    const { top, below } = readFraction(fraction);
    this.labelCount.text = `${Number(count)}个`;
    this.given.bindData(top, below);
  }
}
