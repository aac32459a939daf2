/*
 * Empties the row, lays the question's pieces out in it over a width of 610, and clears the answer
 * last.
 */
import type { Node } from '#engine';
import { TopicViewBase } from '../../frame/TopicViewBase.ts';

/** An equation or a comparison in one row, with one blank. */
export class TopicViewAcross extends TopicViewBase {
  currentTopic_node!: Node;

  override updateTopicUI(): void {
    super.updateTopicUI();
    const { topicSplit, currentTopic_node, topicAnswer, topicJudge_sp } = this;
    // The same view can be asked again, so the last question's pieces go first.
    currentTopic_node.destroyAllChildren();
    this.updateTopicUI_acrossBase({
      topics: topicSplit,
      currentTopic_node,
      totalWidth: 610,
      sizeScale: 1,
      answerLen: topicAnswer.length,
      topicJudge_sp,
    });
    this.clearAnswerUI();
  }
}
