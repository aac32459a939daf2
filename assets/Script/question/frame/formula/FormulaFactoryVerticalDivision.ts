import type { Node } from '#engine';
import { WeightMax } from '../../../data/AllConstEnum.ts';
import { formulaElement } from './FormulaFactory.ts';
import { FormulaFactoryVertical, STEP } from './FormulaFactoryVertical.ts';

/**
 * A long division. Its boxes are filled from the largest weight: the divisor, then the rows from the top, each from
 * the left.
 */
export class FormulaFactoryVerticalDivision extends FormulaFactoryVertical {
  protected override answerBoxResName = 'DivisionVerticalAnswerBox';
  protected override nativeNumberResName = 'DivisionVerticalNativeNumber';
  protected override simplelLineResName = 'DivisionVerticalSimpleLine';
  protected divisionLineResName = 'DivisionVerticalDivisionLine2';
  protected splitLineResName = 'DivisionVerticalSplitLine2';
  private places = 2;

  override createSimpleLine(tokens: readonly string[], row: number): Node {
    return this.addRow(this.createCells(tokens, (place) => WeightMax * 0.1 ** row - 0.1 * place));
  }

  createDividendAndDivisorLine(dividend: readonly string[], divisor: readonly string[], row: number): void {
    this.places = dividend.length;
    const line = formulaElement(this.divisionLineResName);
    const fill = (container: string, cells: readonly Node[]) => {
      for (const cell of cells) line.getChildByName(container)!.addChild(cell);
    };
    fill(
      'dividendContainer',
      this.createCells(dividend, () => 0),
    );
    fill(
      'divisorContainer',
      this.createCells(divisor, () => 100 * WeightMax - 0.1 * row),
    );
    this.lines.push(line);
  }

  /** As wide as the dividend. */
  createSplitLine(): void {
    const line = formulaElement(this.splitLineResName);
    line.width = this.places * STEP;
    this.lines.push(line);
  }
}
