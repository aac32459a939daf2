import type { Node } from '#engine';
import { CalculateFactory, EnumElementType } from '../../../frame/formula/CalculateFactory.ts';
import { FormulaVerticalFenshu } from '../../../frame/formula/FormulaVerticalFenshu.ts';
import { answerGroups, seatBoxes } from '../../../frame/formula/seatBoxes.ts';
import { TopicViewBase } from '../../../frame/TopicViewBase.ts';

/** Base of the questions that are answered by one fraction. */
export abstract class FractionView extends TopicViewBase {
  /** Gets the fraction to fill. */
  fenshu!: Node;

  /** Shows what the fraction is read from. The topic's last part is the fraction to fill, such as "?/4". */
  protected abstract showGiven(parts: readonly string[]): void;

  override updateTopicUI(): void {
    super.updateTopicUI();
    const parts = this.nativeString.split(',');
    this.showGiven(parts);
    this.fenshu.destroyAllChildren();
    const fraction = CalculateFactory.createElementComponent(
      EnumElementType.FenShuAnswerBox,
      FormulaVerticalFenshu,
    )!;
    this.fenshu.addChild(fraction.node);
    const boxes = fraction.bindData(parts.at(-1)!);
    const answers = answerGroups(this.topicAnswer);
    // The number below the line is filled first, but answers are kept and compared with the upper one before it.
    seatBoxes(this, [...boxes].reverse(), boxes.map((_, i) => answers[i]!).reverse());
    this.answerBoxArr.reverse();
    this.answerNodeArr.reverse();
  }
}
