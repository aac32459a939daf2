import type { Label } from '#engine';
import { FormulaElement } from './FormulaElement.ts';

/** A given fraction. */
export class FormulaElementFenShuLabel extends FormulaElement {
  labelFenZi!: Label;
  labelFenMu!: Label;

  bindData(fenzi: string | number, fenmu: string | number): void {
    this.labelFenZi.text = `${fenzi}`;
    this.labelFenMu.text = `${fenmu}`;
  }
}
