import { Layout } from '#engine';
import { FormulaFactoryHorizontal } from '../../../frame/formula/FormulaFactoryHorizontal.ts';
import { seatBoxes } from '../../../frame/formula/seatBoxes.ts';
import { CONTENT_WIDTH } from '../../../frame/level/fitQuestion.ts';
import { TopicViewBase } from '../../../frame/TopicViewBase.ts';

const LARGEST = 1.5;
/** Of a blank for one digit. */
const NARROW = 88;

/** 17÷5=?……? in one row. */
export class TopicViewDivisionAndRemainder extends TopicViewBase {
  override updateTopicUI(): void {
    super.updateTopicUI();
    const factory = new FormulaFactoryHorizontal();
    const row = this.topicContainer!;
    for (const character of this.topicString) row.addChild(factory.createSimpleNode(character));
    const answers = this.topicAnswer.split(',');
    seatBoxes(this, factory.answerBoxArr, answers);
    factory.answerBoxArr.forEach(({ node }, i) => {
      if (answers[i]?.length === 1) node.width = NARROW;
    });
    row.getComponent(Layout)!.updateLayout();
    row.scale = Math.min(LARGEST, CONTENT_WIDTH / row.width);
  }
}
