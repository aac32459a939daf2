import type { Layout, Node } from '#engine';
import { CONTENT_WIDTH } from '../../../frame/level/fitQuestion.ts';
import { CountingView } from '../CountingView.ts';

const HEIGHT = { below: 560, beside: 500 };
const GAP = 32;
/** Between the field's edge and what lies on it. */
const MARGIN = 36;

/** A field with things to count; the answers stand below it, or beside it where the screen is low. */
export abstract class FieldView extends CountingView {
  /** Lies on the field. */
  itemsNode!: Node;
  answerBoxes: readonly Node[] = [];
  answers!: Layout;

  /** Lays the pictures out on the field; may make it lower. */
  protected abstract spread(): void;

  protected get space(): { width: number; height: number } {
    const { width, height } = this.itemsNode.parent!;
    return { width: width - 2 * MARGIN, height: height - 2 * MARGIN };
  }

  protected override arrange(): void {
    const { answers, node } = this;
    const field = this.itemsNode.parent!;
    const { isLow } = this;
    answers.perLine = isLow ? 1 : this.answerBoxes.length;
    answers.updateLayout();
    const { width, height } = answers.node;
    field.setSize(
      isLow ? CONTENT_WIDTH - GAP - width : CONTENT_WIDTH,
      isLow ? Math.min(HEIGHT.beside, this.room) : HEIGHT.below,
    );
    this.spread();
    field.setPosition(isLow ? (field.width - CONTENT_WIDTH) / 2 : 0, isLow ? 0 : (height + GAP) / 2);
    answers.node.setPosition(isLow ? (CONTENT_WIDTH - width) / 2 : 0, isLow ? 0 : -(field.height + GAP) / 2);
    node.height = isLow ? Math.max(field.height, height) : field.height + GAP + height;
  }
}
