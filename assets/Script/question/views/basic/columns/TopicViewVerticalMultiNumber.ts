import { Label, Layout, type Node, type Prefab } from '#engine';
import { FormulaFactoryVertical, STEP } from '../../../frame/formula/FormulaFactoryVertical.ts';
import { seatBoxes } from '../../../frame/formula/seatBoxes.ts';
import { TopicViewBase } from '../../../frame/TopicViewBase.ts';
import type { TopicBaseData } from '../../../frame/viewData.ts';

const PLACES = ['个位', '十位', '百位', '千位', '万位'];
/** Above the rows, where the places have names. */
const HEADING = 64;
const WIDEST = 632;
const LARGEST = 1.25;
const DECIMALS = 2;

/** A calculation in columns, a blank for each hidden digit; or a chain of them, each result in one blank. */
export class TopicViewVerticalMultiNumber extends TopicViewBase {
  pbEqualLine!: Prefab;
  /** Strip with the name of a place, behind its digits. */
  place_prefab: Prefab | null = null;
  /** Holds the strips. */
  places: Node | null = null;
  /** Each result is worked out before the next; otherwise the ones of all rows come first. */
  isChain = false;

  topicCharArr: string[] = [];
  initialSplitLines: string[][] = [];
  factory!: FormulaFactoryVertical;

  override initData(data: TopicBaseData): void {
    super.initData(data);
    this.topicCharArr = this.isChain ? this.sxtendedString(data.topicString) : [...data.topicString];
    this.initialSplitLines = this.splitByLine(this.topicCharArr);
  }

  override updateTopicUI(): void {
    super.updateTopicUI();
    const factory = new FormulaFactoryVertical();
    this.factory = factory;
    this.writeLines((line, row) =>
      this.isChain ? factory.createSimpleLine3(line, row) : factory.createSimpleLine4(line, row),
    );
    const boxes = factory.fillOrder(this.isChain ? 'smallest' : 'largest');
    seatBoxes(this, boxes, this.topicAnswer.split(','));
    if (this.isChain) factory.widenBoxes();
  }

  /** A row for each sign, with an equals line of its own below a calculation; the sign stands before all digits. */
  splitByLine(characters: readonly string[]): string[][] {
    const lines: string[][] = [[]];
    for (const character of characters) {
      if (character === '=') lines.push(['='], []);
      else if (character === '+' || character === '-') lines.push([character]);
      else lines.at(-1)!.push(character);
    }
    const [first, second] = lines;
    while (first && second && second.length <= first.length) second.splice(1, 0, '#');
    return lines;
  }

  /** Gives decimals two places, so that the points stand below each other. */
  sxtendedString(topic: string): string[] {
    if (!topic.includes('.') || !topic.includes('=')) return [...topic];
    return [...topic.replace(/[\d.?]+/g, (number) => this.addTheDecimal(number))];
  }

  addTheDecimal(number: string): string {
    const [whole, decimals = ''] = number.split('.');
    return `${whole}.${decimals.slice(0, DECIMALS).padEnd(DECIMALS, '0')}`;
  }

  /** Sets the rows below each other, as large as the sheet allows. Rows are counted from 1. */
  protected writeLines(write: (line: readonly string[], row: number) => Node): void {
    const { topicContainer, places, initialSplitLines: lines } = this;
    const container = topicContainer!;
    container.width = Math.max(1, ...lines.map(({ length }) => length)) * STEP;
    for (const [i, line] of lines.entries())
      container.addChild(line[0] === '=' ? this.makeEqualLine(container.width) : write(line, i + 1));
    container.getComponent(Layout)!.updateLayout();
    container.scale = Math.min(LARGEST, WIDEST / container.width);
    const heading = places ? HEADING : 0;
    container.y = (-heading / 2) * container.scale;
    this.node.height = (container.height + heading) * container.scale;
    if (places) this.namePlaces(places, container);
  }

  private makeEqualLine(width: number): Node {
    const line = this.pbEqualLine.instantiate();
    line.getChildByName('splitLine-001')!.width = width;
    return line;
  }

  private namePlaces(places: Node, { width, height, scale }: Node): void {
    places.destroyAllChildren();
    places.scale = scale;
    const digits = this.initialSplitLines.map((line) => line.filter((sign) => /[\d?]/.test(sign)).length);
    for (const [i, name] of PLACES.slice(0, Math.max(...digits)).entries()) {
      const strip = places.addChild(this.place_prefab!.instantiate());
      strip.height = height + HEADING;
      strip.x = width / 2 - (i + 0.5) * STEP;
      const label = strip.getChildByName('label')!.getComponent(Label)!;
      label.text = name;
    }
  }
}
