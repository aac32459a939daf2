import { FormulaFactoryVerticalDivision } from '../../../frame/formula/FormulaFactoryVerticalDivision.ts';
import { longDivision } from '../../../frame/formula/longDivision.ts';
import { DivisionView } from './DivisionView.ts';

/**
 * A whole long division. After the question come the rows to fill: 1 is the quotient, the others count the rows below
 * the dividend, of which the first is always given.
 */
export class TopicView52 extends DivisionView {
  override updateTopicUI(): void {
    super.updateTopicUI();
    if (!this.quotient) throw new Error(`nothing to work out: ${this.nativeString}`);
    const [, list = ''] = this.nativeString.split('|');
    const asked = new Set(list.split(',').map((row) => (row === '1' ? 0 : Number(row))));
    const rows = longDivision(this.dividend, this.divisor).map((row, i) =>
      row.map((place) => ({ ...place, isBlank: asked.has(i) })),
    );
    const [quotient, first, ...rest] = rows;
    // The first product is written as far as its last digit but 0.
    const end = first!.findLastIndex(({ digit }) => digit !== '0');
    const shown = first!.map((place, i) => (i > end ? { ...place, digit: ' ' } : place));
    const divisor = [...`${this.divisor}`].map((digit) => ({ digit, order: 0 }));
    this.factory = new FormulaFactoryVerticalDivision();
    this.write(quotient!, divisor, [shown, ...rest]);
  }

  /** The delete key takes back one digit. */
  override onDeleteKey(): void {
    const boxes = this.factory.fillOrder('smallest');
    const last = boxes.findLast((box) => box.getInputLabel());
    if (!last) return;
    for (const box of boxes.slice(boxes.indexOf(last))) {
      box.reset();
      box.setActive(box === last);
    }
  }
}
