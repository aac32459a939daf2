import { Component } from '#engine';
import { CalculateFactory, EnumElementType } from './CalculateFactory.ts';
import { FormulaElement } from './FormulaElement.ts';
import { FormulaElementAnswerBox } from './FormulaElementAnswerBox.ts';

const BAR = 150;

/** A blank of a fraction: `pos` is 0 above the bar, 1 below it. */
export interface FractionBlank {
  abs: FormulaElementAnswerBox;
  pos: number;
}

/** A fraction whose numbers may be blanks, such as "?/5". Its node lines its children up from the top. */
export class FormulaVerticalFenshu extends Component {
  readonly _answerBox: FormulaElementAnswerBox[] = [];

  /** Of two blanks the lower one is filled first. */
  bindData(question: string): FormulaElementAnswerBox[] {
    const blanks = this.render(question);
    for (const { abs, pos } of blanks) abs.activeOrder = blanks.length > 1 && pos === 0 ? 1 : 0;
    return this._answerBox;
  }

  /** Leaves the order to the caller. */
  render(question: string): FractionBlank[] {
    const blanks: FractionBlank[] = [];
    question.split('/').forEach((part, pos) => {
      const isBlank = part === '?';
      const piece = isBlank
        ? CalculateFactory.createElementComponent(EnumElementType.AnswerBox, FormulaElementAnswerBox)!
        : CalculateFactory.createElementComponent(EnumElementType.Label, FormulaElement)!;
      piece.setContent(part);
      piece.isAnswerNode = isBlank;
      this.node.addChild(piece.node);
      if (piece instanceof FormulaElementAnswerBox) blanks.push({ abs: piece, pos });
      if (pos > 0) return;
      const bar = CalculateFactory.createElementNode(EnumElementType.Line)!;
      bar.width = BAR;
      this.node.addChild(bar);
    });
    this._answerBox.push(...blanks.map(({ abs }) => abs));
    return blanks;
  }
}
