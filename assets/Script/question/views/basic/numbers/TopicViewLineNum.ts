import type { Node, Prefab } from '#engine';
import { TopicViewBase } from '../../../frame/TopicViewBase.ts';

/** Distance of the line's numbers; 15 stands in the middle. */
const UNIT = 57;
const placeOf = (value: number) => (value - 15) * UNIT;

/** A sum or difference as one or two jumps along the number line. */
export class TopicViewLineNum extends TopicViewBase {
  AxisContainer!: Node;
  AxisArc_prefab!: Prefab;
  TopicContainer_node!: Node;

  override updateTopicUI(): void {
    super.updateTopicUI();
    this.drawAxisArc();
    this.TopicContainer_node.destroyAllChildren();
    this.updateTopicUI_acrossBase({
      topics: this.topicSplit,
      currentTopic_node: this.TopicContainer_node,
      totalWidth: 610,
      sizeScale: 1,
      answerLen: 2,
      topicJudge_sp: this.topicJudge_sp,
    });
    this.clearAnswerUI();
  }

  private drawAxisArc(): void {
    this.AxisContainer.destroyAllChildren();
    const [start, firstSign, first, secondSign, second] = this.topicSplit;
    // The first jump back begins behind its number, so that a second one has room to begin there.
    const landing = this.drawArc(
      this.numberOf(start),
      firstSign,
      this.numberOf(first),
      firstSign === '+' ? 0 : 5,
    );
    if (secondSign === '+' || secondSign === '-') this.drawArc(landing, secondSign, this.numberOf(second), 0);
  }

  /** Gives the number on which the jump lands. */
  private drawArc(from: number, sign: string | undefined, steps: number, beyond: number): number {
    const isForward = sign === '+';
    const to = isForward ? from + steps : from - steps;
    const left = placeOf(Math.min(from, to)) - 5;
    const right = placeOf(Math.max(from, to)) + beyond;
    const arc = this.AxisContainer.addChild(this.AxisArc_prefab.instantiate());
    arc.scaleX = isForward ? -1 : 1;
    arc.setSize(right - left, 55).setPosition((left + right) / 2 + (isForward ? 8 : -8), 10);
    return to;
  }

  private numberOf(token: string | undefined): number {
    return Number(token === '?' ? this.topicAnswer : token);
  }
}
