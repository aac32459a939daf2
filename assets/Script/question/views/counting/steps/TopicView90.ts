import type { Label } from '#engine';
import { StepsView } from './StepsView.ts';

/** "35-8": 35 is split into 20 and 15; first 15-8, then the result. */
export class TopicView90 extends StepsView {
  /** The part that waits, and the one that meets the second number. */
  lblLeft!: Label;
  lblRight!: Label;

  override updateTopicUI(): void {
    super.updateTopicUI();
    const [first, sign, second] = this.writeFormula();
    const [a, b] = [Number(first), Number(second)];
    const right = partFor(a, b, sign === '-');
    this.lblLeft.text = `${a - right}`;
    this.lblRight.text = `${right}`;
    const results = sign === '-' ? [right - b, a - b] : [right + b, a + b];
    this.seat(this.answerBoxArray, results);
  }
}

/** Whole tens meet the tens; ones meet the ones, with a ten to take from where they are too few. */
function partFor(a: number, b: number, isMinus: boolean): number {
  const ones = a % 10;
  if (b % 10 === 0) return a - ones;
  return isMinus && ones < b ? ones + 10 : ones;
}
