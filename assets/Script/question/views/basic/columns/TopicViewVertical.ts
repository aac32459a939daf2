import { Label, Node, type Prefab } from '#engine';
import { TopicViewBase } from '../../../frame/TopicViewBase.ts';
import { OriginalEqualVertical } from './OriginalEqualVertical.ts';

/** From one digit to the next; two of them stand around the middle of their row. */
const DIGIT = 64;
const SIGN_X = -120;
const BAR_X = -30;
/** Middles of two sums side by side, and of the blank between them. */
const COMPARED = { left: -160, right: 232, blank: -7 };
/** Height of the question in one line, above the column. */
const LINE = 100;

/** A sum in a column, or two of them to compare, with one blank. */
export class TopicViewVertical extends TopicViewBase {
  /** Gets the column. */
  currentTopic_node!: Node;
  /** Shows the question in one line. */
  curTopic_node!: Node;
  originalEqual_prefab!: Prefab;

  override updateTopicUI(): void {
    super.updateTopicUI();
    const { topicSplit, currentTopic_node: column } = this;
    column.destroyAllChildren();
    const height = topicSplit.includes('=')
      ? this.writeColumn(withResultLast(topicSplit), 0)
      : this.writeComparison(topicSplit);
    column.setPosition(0, (height - LINE) / 2);
    this.curTopic_node.y = height / 2;
    this.node.height = height + LINE;
    this.clearAnswerUI();
  }

  override updateVerticalUI(): void {
    const text = this.topicString.replaceAll('?', ' ? ').replace(/^ \?/gm, '?');
    this.curTopic_node.getChildByName('label')!.getComponent(Label)!.text = text;
  }

  /** From the top down, each sign beside the number below it; gives the height. */
  private writeColumn(tokens: readonly string[], x: number): number {
    let height = 0;
    let sign: Node | undefined;
    let first: Node | undefined;
    for (const token of tokens) {
      if (token === '+' || token === '-') {
        sign = this.put(this.originalSymbol_prefab!, x + SIGN_X, 0, token);
        continue;
      }
      const row = this.makeRow(token);
      row.setPosition(x + (token === '=' ? BAR_X : 0), -height - row.height / 2);
      sign?.setPosition(sign.x, row.y);
      sign = undefined;
      first ??= row;
      row.getComponent(OriginalEqualVertical)?.initUI(tokens, this.topicAnswer, first);
      height += row.height;
    }
    return height;
  }

  private writeComparison(tokens: readonly string[]): number {
    const middle = tokens.indexOf('?');
    const height = this.writeColumn(tokens.slice(0, middle), COMPARED.left);
    this.writeColumn(tokens.slice(middle + 1), COMPARED.right);
    this.answerNodeArr[0] = this.put(this.playerSymbol_prefab!, COMPARED.blank, -height / 2);
    return height;
  }

  private makeRow(token: string): Node {
    if (token === '=') return this.put(this.originalEqual_prefab);
    if (token !== '?') return this.makeNumber(token);
    this.answerNodeArr[0] = this.put(this.playerNumber_prefab!);
    return this.answerNodeArr[0];
  }

  /** Ones stand below ones. */
  private makeNumber(text: string): Node {
    const row = this.currentTopic_node.addChild(new Node('Number'));
    for (const [i, digit] of [...text].reverse().entries()) {
      const cell = this.put(this.originalNumber_prefab!, (0.5 - i) * DIGIT, 0, digit, row);
      row.height = cell.height;
    }
    return row;
  }

  private put(prefab: Prefab, x = 0, y = 0, text = '', parent = this.currentTopic_node): Node {
    const cell = parent.addChild(prefab.instantiate());
    cell.setPosition(x, y);
    const label = text ? cell.getChildByName('label')?.getComponent(Label) : null;
    if (label) label.text = text;
    return cell;
  }
}

/** 77=35+? is written as 35+?=77. */
function withResultLast(tokens: readonly string[]): readonly string[] {
  const [result = '', sign, ...sum] = tokens;
  return sign === '=' ? [...sum, sign, result] : tokens;
}
