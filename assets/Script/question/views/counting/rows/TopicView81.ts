/*
 * Builds a horizontal formula from the topic string and turns the coded answer into the signs that
 * belong in its boxes.
 */
import { Layout } from '#engine';
import { FormulaFactoryHorizontal } from '../../../frame/formula/FormulaFactoryHorizontal.ts';
import { seatBoxes } from '../../../frame/formula/seatBoxes.ts';
import { setRows } from '../../../frame/formula/sheet.ts';
import { TopicViewBaseGuideGrade1 } from '../../../frame/guide/TopicViewBaseGuideGrade1.ts';

const SIGNS: Readonly<Record<string, string>> = { 1: '+', 2: '-' };
const SPACING = 15;

/** "9?4?2=3": which signs are missing? */
export class TopicView81 extends TopicViewBaseGuideGrade1 {
  factory!: FormulaFactoryHorizontal;

  override updateTopicUI(): void {
    super.updateTopicUI();
    const factory = new FormulaFactoryHorizontal();
    this.factory = factory;
    factory.createMultiLine(this.nativeString);
    for (const line of factory.lines) line.getComponent(Layout)!.spacingX = SPACING;
    setRows(this, factory.lines);
    // An answer of "2,1" becomes "-" and "+", in the order of the boxes; a code without an entry
    // in SIGNS becomes an empty string.
    const signs = this.topicAnswer.split(',').map((code) => SIGNS[code] ?? '');
    seatBoxes(this, factory.answerBoxArr, signs);
  }
}
