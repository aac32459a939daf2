import type { Label, Node } from '#engine';
import { GroupsView } from './GroupsView.ts';

/** "?,6": the same with two groups, and which of them is larger. */
export class TopicView69 extends GroupsView {
  itemNodes: readonly Node[] = [];
  operator!: Label;

  override updateTopicUI(): void {
    super.updateTopicUI();
    this.askCount(this.itemNodes);
    const [left, right] = this.counts;
    if (right === undefined) throw new Error(`TopicView69->config error ${this.nativeString}`);
    this.operator.text = left === right ? '=' : left! > right ? '>' : '<';
  }

  protected override arrange(): void {
    super.arrange();
    this.operator.node.y = this.line;
  }
}
