import type { Node } from '#engine';
import { TopicViewBase_sequenceMultipleAnswer } from '../../../frame/TopicViewBase_sequenceMultipleAnswer.ts';
import { showArrays, writeRow } from './arrays.ts';

/** Two equations about one array, read along its rows and along its columns. */
export class Type_29 extends TopicViewBase_sequenceMultipleAnswer {
  currentTopic_node!: Node;
  performView_node!: Node;

  override updateTopicUI(): void {
    const equations = this.topicSplit.map((token) => (token === '+' ? '，' : token));
    writeRow(this, this.currentTopic_node, equations);
    showArrays(this, this.performView_node, this.performTopicString);
    super.updateTopicUI();
  }
}
