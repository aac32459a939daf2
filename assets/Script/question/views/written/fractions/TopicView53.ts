import type { FormulaCircle } from '../../../frame/formula/FormulaCircle.ts';
import { FractionView } from './FractionView.ts';
import { readFraction } from './readFraction.ts';

/** Which part of a pie is coloured? */
export class TopicView53 extends FractionView {
  circle!: FormulaCircle;

  protected override showGiven([given]: readonly string[]): void {
    const { top, below } = readFraction(given);
    this.circle.bindData(top, below);
  }
}
