import type { Node } from '#engine';
import { GroupsView } from './GroupsView.ts';

/** "3,?,5": how many are in the group without a number? */
export class TopicView68 extends GroupsView {
  itemNodes2: readonly Node[] = [];

  override updateTopicUI(): void {
    super.updateTopicUI();
    this.askCount(this.itemNodes2);
  }
}
