/*
 * Shows one number as beads on an abacus and takes the answer in a box; a text that is no number
 * throws before any bead is laid.
 */
import type { Node } from '#engine';
import { TopicViewBaseGuideGrade1 } from '../../../frame/guide/TopicViewBaseGuideGrade1.ts';
import type { Abacus } from './Abacus.ts';

/** "37": which number is it? */
export class TopicView82 extends TopicViewBaseGuideGrade1 {
  abacus!: Abacus;
  answerBox!: Node;

  override updateTopicUI(): void {
    super.updateTopicUI();
    this.pushAnswerBox(this.answerBox);
    const number = Number(this.nativeString);
    if (Number.isNaN(number)) throw new Error(`no number: ${this.nativeString}`);
    this.abacus.setNum(number);
    this.clearAnswerUI();
  }
}
