import { Component, Label } from '#engine';

/** One piece of a formula. */
export class FormulaElement extends Component {
  content = '';
  isAnswerNode = false;

  /** Also writes the text to the first label below the node. */
  setContent(content: string, isNewLine = false, fontSize = 0): void {
    this.content = isNewLine ? `${content}\n` : content;
    const label = this.node.getComponentsInChildren(Label).find(({ node }) => node !== this.node);
    if (!label) return;
    label.text = this.content;
    if (fontSize) label.size = fontSize;
  }

  getContent(): string {
    return this.content;
  }
}

/** A number or a text. */
export class FormulaElementNumber extends FormulaElement {}

/** An operator or a comparison. */
export class FormulaElementSymbol extends FormulaElement {}
