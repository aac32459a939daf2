import type { Node, Prefab } from '#engine';
import { CalculateFactory, EnumElementType } from '../../../frame/formula/CalculateFactory.ts';
import { FormulaFactoryHorizontal } from '../../../frame/formula/FormulaFactoryHorizontal.ts';
import { FormulaVerticalFenshu, type FractionBlank } from '../../../frame/formula/FormulaVerticalFenshu.ts';
import { seatBoxes } from '../../../frame/formula/seatBoxes.ts';
import { fitSheet } from '../../../frame/formula/sheet.ts';
import { TopicViewBase } from '../../../frame/TopicViewBase.ts';

/** Width that a battle has for it. */
const ROW = 640;

/** "1-?/6=2/6": the terms and the signs between them. */
const pieces = (equation: string) => equation.split(/([-+=])/);

/** A sum of fractions with blanks. The answer lists every equation that is right. */
export class TopicView57 extends TopicViewBase {
  /** Only shown, in one row of these cells: the answer comes from a card. */
  isBattle = false;
  originalFraction_prefab: Prefab | null = null;

  override updateTopicUI(): void {
    super.updateTopicUI();
    const { nativeTopic, answer } = this.config!;
    const container = this.topicContainer!;
    container.destroyAllChildren();
    if (this.isBattle) {
      this.showRow(nativeTopic, container);
      return;
    }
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

  private showRow(equation: string, row: Node): void {
    const { originalFraction_prefab } = this;
    this.updateTopicUI_acrossBase({
      topics: pieces(equation),
      currentTopic_node: row,
      originalFraction_prefab,
      totalWidth: ROW,
      sizeScale: 1,
      answerLen: 0,
    });
    this.answerNodeArr.length = 0;
  }
}
