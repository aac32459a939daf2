import { FormulaFactoryHorizontal } from '../../../frame/formula/FormulaFactoryHorizontal.ts';
import { seatBoxes } from '../../../frame/formula/seatBoxes.ts';
import { setRows } from '../../../frame/formula/sheet.ts';
import { TopicViewBase } from '../../../frame/TopicViewBase.ts';

/** Base of texts and formulas with blanks, in rows. */
export abstract class TextView extends TopicViewBase {
  factory!: FormulaFactoryHorizontal;
  /** The first row begins so far behind the others. */
  protected readonly indent: number = 0;

  protected abstract write(factory: FormulaFactoryHorizontal): void;

  protected get answers(): string[] {
    return this.topicAnswer.split(',');
  }

  override updateTopicUI(): void {
    super.updateTopicUI();
    this.factory = new FormulaFactoryHorizontal();
    this.write(this.factory);
    setRows(this, this.factory.lines, this.indent);
    seatBoxes(this, this.factory.answerBoxArr, this.answers);
  }
}
