import { Label, type Node, type Prefab } from '#engine';
import { TopicViewBase } from '../../../frame/TopicViewBase.ts';
import type { TenFrame } from './TenFrame.ts';

const WIDTH = { blank: 150, token: 85, digit: 40 };
/** Height of the equation, and how far below it the rest stands. */
const TOP = 150;
const BELOW = { mark: 70, parts: 170, ten: 330 };
/** Of a part from the middle of the number that it belongs to. */
const ASIDE = 75;
/** The first number's parts reach further out than the equation, which moves aside for them. */
const OUT = 44;
/** Of the ten-frame from the middle, away from what is added to it. */
const FRAME = 124;

/** 9+5: the 5 is split so that one part fills the 9 up to ten. */
export class TopicViewRoundUpNum extends TopicViewBase {
  /** Gets all cells and lines. */
  TopicContainer_node!: Node;
  expressNumber_prefab!: Prefab;
  expressSymbol_prefab!: Prefab;
  expressResult_prefab!: Prefab;
  symbolDecompose_prefab!: Prefab;
  symbolLinkLine_prefab!: Prefab;
  /** The two parts; the one that makes ten is golden. */
  part_prefab!: Prefab;
  tenPart_prefab!: Prefab;
  partBlank_prefab!: Prefab;
  ten_prefab!: Prefab;
  tenFrame!: TenFrame;

  override updateTopicUI(): void {
    super.updateTopicUI();
    this.TopicContainer_node.destroyAllChildren();
    const cells = this.drawExpression(this.performTopicSplit, this.TopicContainer_node, TOP);
    if (cells.length && this.topicSplit.length) this.drawDecomposeExpression(cells);
    this.clearAnswerUI();
  }

  /** Lays the equation out in a row around the middle. */
  drawExpression(tokens: readonly string[], parent: Node, y: number): Node[] {
    const widths = tokens.map((token) =>
      token === '?' ? WIDTH.blank : WIDTH.token + WIDTH.digit * (token.length - 1),
    );
    let x = -widths.reduce((sum, width) => sum + width, 0) / 2;
    return tokens.map((token, i) => {
      const given = /\d/.test(token) ? this.expressNumber_prefab : this.expressSymbol_prefab;
      const cell = this.put(
        token === '?' ? this.expressResult_prefab : given,
        x + widths[i]! / 2,
        y,
        token,
        parent,
      );
      x += widths[i]!;
      return cell;
    });
  }

  /** Which number is split tells the chain in the topic: it begins with the other one, or with a part. */
  drawDecomposeExpression(cells: readonly Node[]): void {
    const { topicSplit, performTopicSplit } = this;
    const splitsSecond = topicSplit[0] === performTopicSplit[0];
    const [split, other] = splitsSecond ? [cells[2]!, cells[0]!] : [cells[0]!, cells[2]!];
    const parts = splitsSecond ? [topicSplit[2], topicSplit[4]] : [topicSplit[0], topicSplit[2]];
    const side = splitsSecond ? -1 : 1;
    this.TopicContainer_node.x = splitsSecond ? 0 : OUT;
    const { x, y } = split;
    const ten = x + side * ASIDE;
    const middle = (ten + other.x) / 2;
    this.put(this.symbolDecompose_prefab, x, y - BELOW.mark);
    this.put(this.symbolLinkLine_prefab, middle, y - BELOW.parts).scaleX = -side;
    for (const [i, part = ''] of parts.entries()) {
      const at = x + (i ? ASIDE : -ASIDE);
      const given = at === ten ? this.tenPart_prefab : this.part_prefab;
      this.put(part === '?' ? this.partBlank_prefab : given, at, y - BELOW.parts, part);
    }
    this.put(this.ten_prefab, middle, y - BELOW.ten);
    const [inside, added] = [other, split].map((cell) => this.numberAt(cells.indexOf(cell)));
    this.tenFrame.node.x = side * FRAME;
    this.tenFrame.fill(this.run, inside!, added!, -side);
  }

  private numberAt(place: number): number {
    const token = this.performTopicSplit[place];
    return Number(token === '?' ? this.topicAnswer : token);
  }

  /** A blank among the parts is the one to fill, even when the equation has one. */
  private put(prefab: Prefab, x: number, y: number, text = '', parent = this.TopicContainer_node): Node {
    const cell = parent.addChild(prefab.instantiate());
    cell.setPosition(x, y);
    const label = cell.getChildByName('label')?.getComponent(Label);
    if (text === '?') this.answerNodeArr[0] = cell;
    else if (text && label) label.text = text;
    return cell;
  }
}
