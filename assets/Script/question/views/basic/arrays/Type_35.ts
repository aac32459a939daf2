/*
 * Writes the equation into its row first and only then runs the inherited update, the order that
 * Type_29 and Type_37 keep too.
 */
import type { Node } from '#engine';
import { TopicViewBase_sequenceMultipleAnswer } from '../../../frame/TopicViewBase_sequenceMultipleAnswer.ts';
import { writeRow } from './arrays.ts';

/** An equation with several right answers. */
export class Type_35 extends TopicViewBase_sequenceMultipleAnswer {
  currentTopic_node!: Node;

  override updateTopicUI(): void {
    writeRow(this, this.currentTopic_node, this.topicSplit);
    super.updateTopicUI();
  }
}
