import type { Node, Prefab } from '#engine';
import { TopicViewBase } from '../../../frame/TopicViewBase.ts';

/** Three circles show how a number splits; an equation below says the same, with one blank. */
export class TopicViewNumResolveAcross extends TopicViewBase {
  currentTopic_node!: Node;
  /** Holds the circles. */
  currentTopic_resolve_node!: Node;
  originalNumber_resolve_prefab!: Prefab;

  override updateTopicUI(): void {
    super.updateTopicUI();
    const { topicSplit, performTopicSplit, currentTopic_node, topicJudge_sp } = this;
    currentTopic_node.destroyAllChildren();
    this.updateTopicUI_acrossBase({
      topics: topicSplit,
      currentTopic_node,
      totalWidth: 610,
      sizeScale: 1,
      answerLen: 2,
      topicJudge_sp,
    });
    this.updateTopicUI_circleBase(
      performTopicSplit,
      this.currentTopic_resolve_node,
      this.originalNumber_resolve_prefab,
    );
    this.clearAnswerUI();
  }
}
