import type { Label } from '#engine';
import { StepsView } from './StepsView.ts';

/** "13-6=?,1,3": first down to ten, then the rest; the listed steps are left to the child. */
export class TopicView89 extends StepsView {
  /** What a step shows that is not asked. */
  lblAnswerArray: readonly Label[] = [];

  override updateTopicUI(): void {
    super.updateTopicUI();
    const [, ...blanks] = this.nativeString.split(',').map((piece) => Number.parseInt(piece, 10));
    const [minuend, , subtrahend] = this.writeFormula().map(Number) as [number, number, number];
    const ones = minuend - 10;
    const steps = [ones, subtrahend - ones, minuend - subtrahend];
    const isAsked = (_: unknown, i: number) => blanks.includes(i + 1);
    for (const [i, step] of steps.entries()) {
      this.answerBoxArray[i]!.node.active = isAsked(step, i);
      this.lblAnswerArray[i]!.node.active = !isAsked(step, i);
      this.lblAnswerArray[i]!.text = `${step}`;
    }
    this.seat(this.answerBoxArray.filter(isAsked), steps.filter(isAsked));
  }
}
