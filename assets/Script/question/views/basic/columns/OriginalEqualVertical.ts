import { Component, type Node } from '#engine';
import { questionContext } from '../../../frame/questionContext.ts';

/** Of the borrow dot above the first row's upper edge. */
const ABOVE = 13;

/** The bar below a sum in columns. Where ones are carried or borrowed, the child can note that down; it never counts. */
export class OriginalEqualVertical extends Component {
  Button_advance!: Node;
  Button_advance_cancel!: Node;
  Button_retreat!: Node;
  Button_retreat_cancel!: Node;
  /** The carried one. */
  advance_number_node!: Node;
  /** Above the number that is borrowed from. */
  abdicate_dot_node!: Node;

  /** Called when the bar stands in its place below the first row. */
  initUI(tokens: readonly string[], answer: string, first: Node): void {
    const [a = '', sign, b = ''] = tokens.map((token) => (token === '?' ? answer : token));
    const [ones, others] = [Number(a.at(-1)), Number(b.at(-1))];
    this.noteCarry(false);
    this.noteBorrow(false);
    // On a card there is nothing to press.
    const isAsked = questionContext(this.node) !== 'preview';
    this.Button_advance.active = isAsked && sign === '+' && ones + others >= 10;
    this.Button_retreat.active = isAsked && sign === '-' && a.length > 1 && ones < others;
    this.abdicate_dot_node.setPosition(first.x, first.y + first.height / 2 - this.node.y + ABOVE);
  }

  advanceClick(): void {
    this.noteCarry(true);
  }

  advanceCancelClick(): void {
    this.noteCarry(false);
  }

  retreatClick(): void {
    this.noteBorrow(true);
  }

  retreatCancelClick(): void {
    this.noteBorrow(false);
  }

  private noteCarry(isNoted: boolean): void {
    this.Button_advance.active = !isNoted;
    this.Button_advance_cancel.active = isNoted;
    this.advance_number_node.active = isNoted;
  }

  private noteBorrow(isNoted: boolean): void {
    this.Button_retreat.active = !isNoted;
    this.Button_retreat_cancel.active = isNoted;
    this.abdicate_dot_node.active = isNoted;
  }
}
