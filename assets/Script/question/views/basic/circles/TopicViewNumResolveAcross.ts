import type { Node, Prefab } from '#engine';
import { TopicViewAcross } from '../TopicViewAcross.ts';

/** Three circles show how a number splits; an equation below says the same, with one blank. */
export class TopicViewNumResolveAcross extends TopicViewAcross {
  /** Holds the circles. */
  currentTopic_resolve_node!: Node;
  originalNumber_resolve_prefab!: Prefab;

  override updateTopicUI(): void {
    super.updateTopicUI();
    const { performTopicSplit, currentTopic_resolve_node, originalNumber_resolve_prefab } = this;
    this.updateTopicUI_circleBase(
      performTopicSplit,
      currentTopic_resolve_node,
      originalNumber_resolve_prefab,
    );
  }
}
