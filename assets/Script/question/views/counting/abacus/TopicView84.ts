import { wrongTopic } from '../../../frame/wrongTopic.ts';
import { FormulaView } from '../FormulaView.ts';
import type { Abacus } from './Abacus.ts';

/** "15-?=11": the frame shows the first number and what is added, or what is left and what was taken away. */
export class TopicView84 extends FormulaView {
  abacus!: Abacus;

  override updateTopicUI(): void {
    super.updateTopicUI();
    const formula = this.layFormula();
    if (formula.length !== 5) throw wrongTopic('TopicView84', this.nativeString);
    const [first, second] = [Number(formula[0]), Number(formula[2])];
    const isMinus = formula[1] === '-';
    this.abacus.setNum(isMinus ? first - second : first);
    this.abacus.setOperand(isMinus ? -second : second);
  }
}
