import { FormulaFactoryHorizontal } from '../../../frame/formula/FormulaFactoryHorizontal.ts';
import { seatBoxes } from '../../../frame/formula/seatBoxes.ts';
import { setRows } from '../../../frame/formula/sheet.ts';
import { TopicViewBase } from '../../../frame/TopicViewBase.ts';
import type { TopicBaseData } from '../../../frame/viewData.ts';

/** The equals signs stand so far before the formula. */
const BEFORE = 60;

/** A calculation step by step: each equals sign begins a row. */
export class TopicView49 extends TopicViewBase {
  initialSplitLines: string[][] = [];
  factory!: FormulaFactoryHorizontal;

  override initData(data: TopicBaseData): void {
    super.initData(data);
    this.initialSplitLines = this.splitByLine(data.topicString);
  }

  override updateTopicUI(): void {
    super.updateTopicUI();
    const factory = new FormulaFactoryHorizontal();
    this.factory = factory;
    for (const line of this.initialSplitLines) factory.createSimpleLine(line);
    setRows(this, factory.lines, BEFORE);
    seatBoxes(this, factory.answerBoxArr, this.topicAnswer.split(','));
  }

  splitByLine(topic: string): string[][] {
    return topic.split(/(?==)/).map((row) => row.split(/([-+*/=])/).filter(Boolean));
  }
}
