import type { Node } from '#engine';
import { tokenize } from '../../../../data/questions/formulaText.ts';
import { TopicViewBase_sequenceMultipleAnswer } from '../../../frame/TopicViewBase_sequenceMultipleAnswer.ts';
import { showArrays, writeRow } from './arrays.ts';

/** Of both rows, which leaves room for the pictures. */
const SCALE = 0.75;

/** An equation about an array, and the same for another number of rows: "x*4=?|3|5". */
export class Type_33 extends TopicViewBase_sequenceMultipleAnswer {
  currentTopicTop_node!: Node;
  currentTopicBottom_node!: Node;
  performView_node!: Node;

  override updateTopicUI(): void {
    const [template = '', first = '', second = ''] = this.topicString.split('|');
    writeRow(this, this.currentTopicTop_node, tokenize(template.replace('x', first)), SCALE);
    writeRow(this, this.currentTopicBottom_node, tokenize(template.replace('x', second)), SCALE);
    showArrays(this, this.performView_node, this.performTopicString);
    super.updateTopicUI();
  }
}
