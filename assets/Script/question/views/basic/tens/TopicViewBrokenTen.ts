import { Label, type Node } from '#engine';
import { TopicViewBase } from '../../../frame/TopicViewBase.ts';
import type { TenFrame } from './TenFrame.ts';

/** 13-5: the 13 is broken into 3 and 10, and the 5 is taken from the ten. One number of the picture is asked for. */
export class TopicViewBrokenTen extends TopicViewBase {
  /** Its children "answerNode_0" to "answerNode_5" get the numbers. */
  currentTopic_node!: Node;
  tenFrame!: TenFrame;

  override updateTopicUI(): void {
    super.updateTopicUI();
    const [a = '', , b = '', , difference = ''] = this.performTopicSplit;
    const ones = a[1] ?? '';
    for (const [i, text] of [a, b, difference, ones, '10', `${10 - Number(b)}`].entries())
      this.fillSlot(i, text);
    this.tenFrame.take(Number(b), Number(ones));
    this.clearAnswerUI();
  }

  private fillSlot(i: number, text: string): void {
    const slot = this.currentTopic_node.getChildByName(`answerNode_${i}`);
    slot?.destroyAllChildren();
    const isAsked = this.topicString === `${i}`;
    const cell = (isAsked ? this.playerNumber_prefab : this.originalNumber_prefab)!.instantiate();
    slot?.addChild(cell);
    if (isAsked) this.answerNodeArr[0] = cell;
    else cell.getChildByName('label')!.getComponent(Label)!.text = text;
  }
}
