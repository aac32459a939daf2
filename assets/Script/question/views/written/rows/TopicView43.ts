import { FormulaFactoryHorizontal } from '../../../frame/formula/FormulaFactoryHorizontal.ts';
import { seatBoxes } from '../../../frame/formula/seatBoxes.ts';
import { setRows } from '../../../frame/formula/sheet.ts';
import { TopicViewBase } from '../../../frame/TopicViewBase.ts';

/** A chain of sums, in as many rows as it takes. */
export class TopicView43 extends TopicViewBase {
  factory!: FormulaFactoryHorizontal;

  override updateTopicUI(): void {
    super.updateTopicUI();
    const factory = new FormulaFactoryHorizontal();
    this.factory = factory;
    factory.createMultiLine(this.nativeString);
    setRows(this, factory.lines);
    seatBoxes(this, factory.answerBoxArr, this.topicAnswer.split(','));
  }
}
