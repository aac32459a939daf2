import type { Label } from '#engine';
import type { FormulaElementAnswerBox } from '../../../frame/formula/FormulaElementAnswerBox.ts';
import { seatBoxes } from '../../../frame/formula/seatBoxes.ts';
import { TopicViewBaseGuideGrade1 } from '../../../frame/guide/TopicViewBaseGuideGrade1.ts';

/** A sum that is worked out step by step. */
export abstract class StepsView extends TopicViewBaseGuideGrade1 {
  /** Numbers and signs in turn. */
  lblConstArray: readonly Label[] = [];
  /** In the order of filling. */
  answerBoxArray: readonly FormulaElementAnswerBox[] = [];

  /** Writes what stands before the first "=", and gives its pieces. */
  protected writeFormula(): string[] {
    const pieces = this.nativeString.split('=')[0]!.match(/[-+]|[^-+]+/g) ?? [];
    for (const [i, label] of this.lblConstArray.entries()) label.text = pieces[i] ?? '';
    return pieces;
  }

  /** There is no key for a minus before a number. */
  protected seat(boxes: readonly FormulaElementAnswerBox[], answers: readonly (number | string)[]): void {
    if (answers.some((answer) => !/^\d+$/.test(`${answer}`)))
      throw new Error(`steps that can't be typed: ${this.nativeString} → ${answers}`);
    seatBoxes(this, boxes, answers.map(String));
  }
}
