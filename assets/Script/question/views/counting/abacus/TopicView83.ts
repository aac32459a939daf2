/*
 * Shows two numbers, each in digits and as beads on its own abacus, with an answer box for the
 * comparison.
 */
import type { Label, Node } from '#engine';
import { TopicViewBaseGuideGrade1 } from '../../../frame/guide/TopicViewBaseGuideGrade1.ts';
import { wrongTopic } from '../../../frame/wrongTopic.ts';
import type { Abacus } from './Abacus.ts';

/** "12?9": which number is larger? */
export class TopicView83 extends TopicViewBaseGuideGrade1 {
  /** The left one comes first. */
  abacuses: readonly Abacus[] = [];
  compareNums: readonly Label[] = [];
  answerBox!: Node;

  override updateTopicUI(): void {
    super.updateTopicUI();
    this.pushAnswerBox(this.answerBox);
    const numbers = this.nativeString.split('?');
    // "12?9" splits into "12" and "9", which go to entries 0 and 1 of both lists; any other count
    // of pieces throws before a label is changed.
    if (numbers.length !== 2) throw wrongTopic('TopicView83', this.nativeString);
    for (const [i, number] of numbers.entries()) {
      this.compareNums[i]!.text = number;
      this.abacuses[i]!.setNum(Number(number));
    }
    this.clearAnswerUI();
  }
}
