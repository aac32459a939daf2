import type { Node } from '#engine';
import { Utils } from '../../../data/tools/Utils.ts';
import { TopicViewBaseGuideGrade1 } from '../../frame/guide/TopicViewBaseGuideGrade1.ts';
import { CONTENT_WIDTH } from '../../frame/level/fitQuestion.ts';

/** Of the formula with the gap below it. */
const FORMULA = 164;
/** The picture gives way to the formula up to here; on still lower screens both get smaller. */
const SMALLEST = 0.7;

/** A formula with one blank, above a picture that helps to work it out. */
export abstract class FormulaView extends TopicViewBaseGuideGrade1 {
  formulaNode!: Node;
  /** Takes what the formula leaves of the sheet. */
  picture!: Node;

  /** Lays the formula out, and gives its numbers and signs with the answer in place of the blank. */
  protected layFormula(): string[] {
    const { formulaNode, nativeString, topicAnswer } = this;
    const topics = Utils.parseFormula(nativeString);
    formulaNode.destroyAllChildren();
    this.updateTopicUI_acrossBase({
      topics,
      currentTopic_node: formulaNode,
      totalWidth: CONTENT_WIDTH,
      sizeScale: 1,
      answerLen: topicAnswer.length,
    });
    this.clearAnswerUI();
    if (this.answerNodeArr.length !== 1) throw new Error(`no formula with a blank: ${nativeString}`);
    return topics.map((token) => (token === '?' ? topicAnswer : token));
  }

  protected override arrange(): void {
    const { picture, room } = this;
    const byHeight = Math.max(SMALLEST, (room - FORMULA) / picture.height);
    picture.scale = Math.min(1, byHeight, CONTENT_WIDTH / picture.width);
  }
}
