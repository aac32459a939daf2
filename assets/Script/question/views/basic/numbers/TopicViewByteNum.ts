import { Label, type Node, type Prefab } from '#engine';
import { CommonTools } from '../../../../data/tools/CommonTools.ts';
import { TopicViewBase } from '../../../frame/TopicViewBase.ts';

/** A number in words, and its two digits, of which one is missing. */
export class TopicViewByteNum extends TopicViewBase {
  TopicTitle_label!: Label;
  ExpressionNumber!: Prefab;
  ExpressionResult!: Prefab;
  ResultContainer_node!: Node;

  override updateTopicUI(): void {
    super.updateTopicUI();
    const [tens, , ones, , number] = this.topicSplit;
    this.TopicTitle_label.text = CommonTools.Instance.getNumberWord(number);
    this.ResultContainer_node.destroyAllChildren();
    this.addDigit(tens, -126.5);
    this.addDigit(ones, 7.5);
    this.clearAnswerUI();
  }

  private addDigit(digit = '', x: number): void {
    const isAsked = digit === '?';
    const cell = (isAsked ? this.ExpressionResult : this.ExpressionNumber).instantiate();
    this.ResultContainer_node.addChild(cell).setPosition(x, 40);
    if (isAsked) this.answerNodeArr[0] = cell;
    else cell.getChildByName('label')!.getComponent(Label)!.text = digit;
  }
}
