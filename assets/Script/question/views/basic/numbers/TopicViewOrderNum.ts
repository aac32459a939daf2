import { Label, Layout, type Node, type Prefab } from '#engine';
import { TopicViewBase } from '../../../frame/TopicViewBase.ts';

/** From so many members on, a row is written smaller. */
const MANY = 6;

/** A row of numbers with one missing. */
export class TopicViewOrderNum extends TopicViewBase {
  ExpressionNumber!: Prefab;
  ExpressionResult!: Prefab;
  TopicContainer_node!: Node;

  override updateTopicUI(): void {
    super.updateTopicUI();
    const { TopicContainer_node: row } = this;
    row.destroyAllChildren();
    const members = this.topicSplit.filter((_, i) => i % 2 === 0);
    const isLong = members.length >= MANY;
    members.forEach((member, i) => {
      if (member === '?') this.parseExpressionResult();
      else {
        // The blank has no comma of its own.
        const before = members[i - 1] === '?' ? ',' : '';
        const after = i < members.length - 1 ? ',' : '';
        this.parseExpressionNumber(before + member + after, isLong);
      }
    });
    row.getComponent(Layout)!.updateLayout();
    row.scale = isLong ? 0.9 : 1;
    this.node.width = row.width * row.scale;
    this.clearAnswerUI();
  }

  private parseExpressionResult(): void {
    this.answerNodeArr[0] = this.TopicContainer_node.addChild(this.ExpressionResult.instantiate());
  }

  private parseExpressionNumber(text: string, isLong: boolean): void {
    const cell = this.TopicContainer_node.addChild(this.ExpressionNumber.instantiate());
    const label = cell.getChildByName('label')!.getComponent(Label)!;
    label.text = text;
    if (isLong) label.size = 70;
  }
}
