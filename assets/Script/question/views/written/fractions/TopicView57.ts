import { CalculateFactory, EnumElementType } from '../../../frame/formula/CalculateFactory.ts';
import { FormulaFactoryHorizontal } from '../../../frame/formula/FormulaFactoryHorizontal.ts';
import { FormulaVerticalFenshu, type FractionBlank } from '../../../frame/formula/FormulaVerticalFenshu.ts';
import { seatBoxes } from '../../../frame/formula/seatBoxes.ts';
import { fitSheet } from '../../../frame/formula/sheet.ts';
import { TopicViewBase } from '../../../frame/TopicViewBase.ts';

/** "1-?/6=2/6": the terms and the signs between them. */
const pieces = (equation: string) => equation.split(/([-+=])/);

/** A sum of fractions with blanks. The answer lists every equation that is right. */
export class TopicView57 extends TopicViewBase {
  /** Only shown: the answer comes from a card. */
  isBattle = false;

  override updateTopicUI(): void {
    super.updateTopicUI();
    const { nativeTopic, answer } = this.config!;
    const container = this.topicContainer!;
    container.destroyAllChildren();
    const solutions = answer.split(',').map(pieces);
    const blanks: (FractionBlank & { piece: number })[] = [];
    const factory = new FormulaFactoryHorizontal();
    for (const [piece, text] of pieces(nativeTopic).entries()) {
      if (!text.includes('/')) {
        container.addChild(factory.createSimpleNode(text));
        continue;
      }
      const fraction = CalculateFactory.createElementComponent(
        EnumElementType.FenShuAnswerBox,
        FormulaVerticalFenshu,
      )!;
      container.addChild(fraction.node);
      blanks.push(...fraction.render(text).map((blank) => ({ ...blank, piece })));
    }
    fitSheet(this, 1.4);
    if (this.isBattle) return;
    // The numbers below the lines come first.
    blanks.sort((a, b) => b.pos - a.pos || a.piece - b.piece);
    seatBoxes(
      this,
      blanks.map(({ abs }) => abs),
      blanks.map(({ piece, pos }) =>
        solutions.map((solution, groupid) => ({ groupid, value: solution[piece]?.split('/')[pos] ?? '' })),
      ),
    );
  }
}
