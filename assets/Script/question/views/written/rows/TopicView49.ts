import type { FormulaFactoryHorizontal } from '../../../frame/formula/FormulaFactoryHorizontal.ts';
import type { TopicBaseData } from '../../../frame/viewData.ts';
import { TextView } from './TextView.ts';

/** A calculation step by step: each equals sign begins a row, and stands before the formula. */
export class TopicView49 extends TextView {
  initialSplitLines: string[][] = [];
  protected override readonly indent = 60;

  override initData(data: TopicBaseData): void {
    super.initData(data);
    this.initialSplitLines = this.splitByLine(data.topicString);
  }

  splitByLine(topic: string): string[][] {
    return topic.split(/(?==)/).map((row) => row.split(/([-+*/=])/).filter(Boolean));
  }

  protected override write(factory: FormulaFactoryHorizontal): void {
    for (const line of this.initialSplitLines) factory.createSimpleLine(line);
  }
}
