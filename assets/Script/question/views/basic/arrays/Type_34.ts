import type { Node } from '#engine';
import { TopicViewBase } from '../../../frame/TopicViewBase.ts';
import { writeRow } from './arrays.ts';

/** One number is missing in several places: what the child types stands in all of them. */
export class Type_34 extends TopicViewBase {
  currentTopic_node!: Node;

  override updateTopicUI(): void {
    super.updateTopicUI();
    writeRow(this, this.currentTopic_node, this.topicSplit);
    this.clearAnswerUI();
  }

  override updateAnswerUI(answer: string): void {
    for (const i of this.answerNodeArr.keys()) super.updateAnswerUI(answer, i);
  }
}
