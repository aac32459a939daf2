import { Layout, type Node } from '#engine';
import { tokenize } from '../../../../data/questions/formulaText.ts';
import { CONTENT_WIDTH } from '../../../frame/level/fitQuestion.ts';
import { TopicViewBase_sequenceMultipleAnswer } from '../../../frame/TopicViewBase_sequenceMultipleAnswer.ts';
import { showArrays, writeRow } from './arrays.ts';

/** Of both rows, which leaves room for the pictures. */
const SCALE = 0.7;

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

  protected override arrange(): void {
    const rows = [this.currentTopicTop_node, this.currentTopicBottom_node];
    const layout = rows[0]!.parent!.getComponent(Layout)!;
    const widths = rows.map(({ width, scale }) => width * scale);
    const isBeside = this.isLow && widths[0]! + layout.spacingX + widths[1]! <= CONTENT_WIDTH;
    layout.type = isBeside ? 'row' : 'column';
    // Each layout keeps what the other one sets.
    layout.node.height = SCALE * rows[0]!.height;
    rows.forEach((row, i) => {
      row.setPosition(-widths[i]! / 2, 0);
    });
    layout.updateLayout();
  }
}
