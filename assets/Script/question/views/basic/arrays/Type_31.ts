import type { Node } from '#engine';
import { showArrays } from './arrays.ts';
import { Type_34 } from './Type_34.ts';

/** The rows of an array added up. */
export class Type_31 extends Type_34 {
  performView_node!: Node;

  override updateTopicUI(): void {
    super.updateTopicUI();
    showArrays(this, this.performView_node, this.performTopicString);
  }
}
