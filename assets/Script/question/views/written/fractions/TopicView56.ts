import type { FormulaElementAnswerBox } from '../../../frame/formula/FormulaElementAnswerBox.ts';
import type { FormulaElementFenShuLabel } from '../../../frame/formula/FormulaFenShuLabel.ts';
import { seatBoxes } from '../../../frame/formula/seatBoxes.ts';
import { TopicViewBase } from '../../../frame/TopicViewBase.ts';
import { readFraction } from './readFraction.ts';

/** Two fractions to compare. */
export class TopicView56 extends TopicViewBase {
  labelFenShu1!: FormulaElementFenShuLabel;
  labelFenShu2!: FormulaElementFenShuLabel;
  answerBox!: FormulaElementAnswerBox;

  override updateTopicUI(): void {
    super.updateTopicUI();
    const [left, right] = this.config!.nativeTopic.split(',').map(readFraction);
    if (!right) throw new Error(`nothing to compare: ${this.config!.nativeTopic}`);
    this.labelFenShu1.bindData(left!.top, left!.below);
    this.labelFenShu2.bindData(right.top, right.below);
    const more = left!.top * right.below - right.top * left!.below;
    seatBoxes(this, [this.answerBox], [more < 0 ? '<' : more > 0 ? '>' : '=']);
  }
}
