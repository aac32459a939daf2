import type { Node } from '#engine';
import { TopicViewBase_sequenceMultipleAnswer } from '../../../frame/TopicViewBase_sequenceMultipleAnswer.ts';
import { writeRow } from './arrays.ts';

/** The same number added several times, and below it the multiplication that says the same. */
export class Type_37 extends TopicViewBase_sequenceMultipleAnswer {
  currentTopic_node!: Node;
  performView_node!: Node;

  override updateTopicUI(): void {
    writeRow(this, this.currentTopic_node, this.topicSplit);
    writeRow(this, this.performView_node, this.performTopicSplit, 0.8);
    super.updateTopicUI();
  }
}
