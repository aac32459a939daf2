import { EnumSymbol } from '../../../../data/AllConstEnum.ts';
import { TOPICTYPE } from '../../../../data/questions/topicTypes.ts';
import { FormulaFactoryVerticalDivision } from '../../../frame/formula/FormulaFactoryVerticalDivision.ts';
import { DivisionView } from './DivisionView.ts';

/** Between the question and its written form. */
const APART = 36;

/**
 * A division with a one-digit quotient. After the question come the codes of its blanks, which are also the order of
 * filling: 1 divisor, 2 quotient, 3 and 4 the product's digits, 5 remainder.
 */
export class TopicView40 extends DivisionView {
  override updateTopicUI(): void {
    super.updateTopicUI();
    const { dividend, divisor, quotient } = this;
    const [question = '', ...codes] = this.nativeString.split(',');
    const product = divisor * quotient;
    const remainder = dividend - product;
    if (quotient > 9) console.warn('商为什么有两位数?', this.nativeString);
    if (remainder > 9) console.warn('余数为什么不是一位数?', this.nativeString);
    // The only digit of a product is its first as well as its last.
    if (product < 10 && codes.includes('4')) codes.push('3');

    this.factory = new FormulaFactoryVerticalDivision();
    if (this.topicType === TOPICTYPE.Topic40)
      this.factory.createNativeLine(question.replace('/', EnumSymbol.Division)).height += APART;
    const place = (digit: string, order: number) => ({ digit, order, isBlank: codes.includes(`${order}`) });
    this.write(
      [...`${quotient}`].map((digit, i) => place(digit, i ? 0 : 2)),
      [...`${divisor}`].map((digit, i) => place(digit, i ? 0 : 1)),
      [[...`${product}`].map((digit, i) => place(digit, 3 + i)), [place(`${remainder}`, 5)]],
    );
  }
}
