import { Label, type Node, tween } from '#engine';
import { Blank } from '../../question/frame/cells/Blank.ts';
import { TopicViewBase } from '../../question/frame/TopicViewBase.ts';

/** Of the row, of a blank, and of every character. */
const WIDTH = { row: 610, numberBlank: 170, character: 60, chinese: 60 };

/** The formula of a battle, in one row. */
export class KingBattleTopicView extends TopicViewBase {
  currentTopic_node!: Node;

  override updateTopicUI(): void {
    const { currentTopic_node, topicSplit } = this;
    this.updateTopicUI_acrossBase({
      topics: topicSplit,
      currentTopic_node,
      totalWidth: WIDTH.row,
      sizeScale: 1,
      answerLen: 0,
      widths: WIDTH,
    });
    // Words, such as units, are wider than digits.
    for (const { text, node } of currentTopic_node.getComponentsInChildren(Label))
      if (text > '\u2e80') node.scale = 0.64;
  }

  /** The answer grows and fades, and with that it is told; then it comes back. */
  override answerCorrect(callback: () => void = () => {}): void {
    const [answer] = this.answerNodeArr;
    if (!answer?.isValid) {
      callback();
      return;
    }
    const blank = answer.getComponent(Blank);
    if (blank) blank.verdict = 'right';
    const motion = tween(answer)
      .delay(0.3)
      .to(0.3, { scale: 2, opacity: 0 }, 'cubicOut')
      .call(callback)
      .to(1, { scale: 1, opacity: 255 }, 'cubicOut');
    void this.run.play(motion);
  }
}
