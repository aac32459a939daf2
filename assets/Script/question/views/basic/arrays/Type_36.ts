import type { Node } from '#engine';
import { digitWords } from '../../../../data/questions/chineseNumerals.ts';
import { TopicViewBase } from '../../../frame/TopicViewBase.ts';
import { writeRow } from './arrays.ts';

/** An equation, and below it how it is read; a digit that the child types becomes a word too. */
export class Type_36 extends TopicViewBase {
  currentTopic_node!: Node;
  performView_node!: Node;

  override updateTopicUI(): void {
    super.updateTopicUI();
    writeRow(this, this.currentTopic_node, this.topicSplit);
    writeRow(this, this.performView_node, this.performTopicSplit);
    this.clearAnswerUI();
  }

  override updateAnswerUI(answer: string): void {
    super.updateAnswerUI(answer.replace(/\d/g, (digit) => digitWords[Number(digit)]!));
  }
}
