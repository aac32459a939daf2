import { FormulaFactoryHorizontal } from '../../../frame/formula/FormulaFactoryHorizontal.ts';
import { seatBoxes } from '../../../frame/formula/seatBoxes.ts';
import { setRows } from '../../../frame/formula/sheet.ts';
import { TopicViewBase } from '../../../frame/TopicViewBase.ts';

/** A number is read; the child writes it, a blank for each part of the answer. */
export class TopicView47 extends TopicViewBase {
  factory!: FormulaFactoryHorizontal;

  override updateTopicUI(): void {
    super.updateTopicUI();
    const factory = new FormulaFactoryHorizontal();
    this.factory = factory;
    const answers = this.topicAnswer.split(',');
    factory.createSimpleLine(['读作: ', this.nativeString]);
    factory.createSimpleLine(['写作: ', ...answers.map(() => '?')]);
    setRows(this, factory.lines);
    seatBoxes(this, factory.answerBoxArr, answers);
  }
}
