import type { Node } from '#engine';
import { Blank } from './cells/Blank.ts';
import { TopicViewBase } from './TopicViewBase.ts';

/** Base of views with several blanks in a row that the child types as one text. */
export class TopicViewBase_sequenceMultipleAnswer extends TopicViewBase {
  /** To be called when the rows stand. */
  override updateTopicUI(): void {
    super.updateTopicUI();
    this.clearAnswerUI();
  }

  /** Spreads all that was typed over the blanks. */
  override updateAnswerUI(answer: string, _index = 0): void {
    const pieces = this.cut(answer);
    if (pieces.length < 2) {
      super.updateAnswerUI(answer);
      return;
    }
    for (const [i, { text, isReached }] of pieces.entries())
      this.updateAnswerNodeUI(this.answerNodeArr[i], isReached, text);
    if (answer.length >= pieces.reduce((sum, { length }) => sum + length, 0))
      this.handleMultipleAnswer(answer);
  }

  /** Marks the blanks of a full text that are right in no answer set. */
  handleMultipleAnswer(answer: string): void {
    if (this.context === 'placement') return;
    const sets = this.topicAnswer.split('|').map((set) => set.split(','));
    for (const [i, { text }] of this.cut(answer).entries()) {
      const blank = this.answerNodeArr[i]?.getComponent(Blank);
      if (blank && !sets.some((set) => set[i] === text)) blank.verdict = 'wrong';
    }
  }

  updateAnswerNodeUI(node: Node | undefined, active: boolean, answer = ''): void {
    const blank = node?.isValid ? node.getComponent(Blank) : null;
    if (!blank) return;
    blank.clear(active);
    blank.text = answer;
  }

  override clearAnswerUI(): void {
    for (const [i, node] of this.answerNodeArr.entries()) this.updateAnswerNodeUI(node, i === 0);
  }

  /** Each blank takes as many characters as it has in the first answer set. */
  private cut(answer: string): { text: string; length: number; isReached: boolean }[] {
    let from = 0;
    return this.topicAnswer
      .split('|')[0]!
      .split(',')
      .map(({ length }) => {
        const piece = { text: answer.slice(from, from + length), length, isReached: answer.length >= from };
        from += length;
        return piece;
      });
  }
}
