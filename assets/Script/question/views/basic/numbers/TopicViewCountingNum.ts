import type { Node, Prefab } from '#engine';
import { TopicViewBase } from '../../../frame/TopicViewBase.ts';

/** Tens and ones as beads on two rods. */
export class TopicViewCountingNum extends TopicViewBase {
  Icon_prefab!: Prefab;
  TenIcon_prefab!: Prefab;
  PictureContainer_node!: Node;
  ResultContainer_node!: Node;

  override updateTopicUI(): void {
    super.updateTopicUI();
    this.answerNodeArr[0] = this.ResultContainer_node;
    this.PictureContainer_node.destroyAllChildren();
    this.pile(this.TenIcon_prefab, Number(this.topicSplit[0]), -125);
    this.pile(this.Icon_prefab, Number(this.topicSplit[2]), 5);
    this.clearAnswerUI();
  }

  private pile(icon: Prefab, count: number, x: number): void {
    for (let i = 0; i < count; i++)
      this.PictureContainer_node.addChild(icon.instantiate()).setPosition(x, -100 + 30 * i);
  }
}
