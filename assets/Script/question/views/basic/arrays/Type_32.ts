/*
 * Draws the array from the perform text first, then leaves the equation's row to the parent class.
 */
import type { Node } from '#engine';
import { showArrays } from './arrays.ts';
import { Type_35 } from './Type_35.ts';

/** The multiplication that an array shows. */
export class Type_32 extends Type_35 {
  performView_node!: Node;

  override updateTopicUI(): void {
    showArrays(this, this.performView_node, this.performTopicString);
    super.updateTopicUI();
  }
}
