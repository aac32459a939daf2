import type { Node, Prefab } from '#engine';
import { FormulaFactoryVertical, STEP, widthOf } from '../../../frame/formula/FormulaFactoryVertical.ts';
import { seatBoxes } from '../../../frame/formula/seatBoxes.ts';
import { fitSheet, layStrips } from '../../../frame/formula/sheet.ts';
import { TopicViewBase } from '../../../frame/TopicViewBase.ts';
import type { TopicBaseData } from '../../../frame/viewData.ts';

const PLACES = ['个位', '十位', '百位', '千位', '万位'];
/** Above the rows, where the places have names. */
const HEADING = 64;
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
  /** Many rows need the room above them, where the places are named. */
  protected readonly isTall: boolean = false;

  /** The weight of the box that is filled first. */
  protected get first(): 'largest' | 'smallest' {
    return this.isChain ? 'smallest' : 'largest';
  }

  override initData(data: TopicBaseData): void {
    super.initData(data);
    this.topicCharArr = this.isChain ? this.sxtendedString(data.topicString) : [...data.topicString];
    this.initialSplitLines = this.splitByLine(this.topicCharArr);
  }

  override updateTopicUI(): void {
    super.updateTopicUI();
    this.factory = new FormulaFactoryVertical();
    this.writeLines();
    seatBoxes(this, this.factory.fillOrder(this.first), this.topicAnswer.split(','));
    if (this.isChain) this.factory.widenBoxes();
  }

  /** A row for each sign, which stands before all digits. */
  splitByLine(characters: readonly string[]): string[][] {
    const lines = this.splitRows(characters, '+-');
    const [first, second] = lines;
    while (first && second && second.length <= first.length) second.splice(1, 0, '#');
    return lines;
  }

  /** Begins a row with each of the signs; an equals line below a calculation is a row of its own. */
  protected splitRows(characters: readonly string[], signs: string): string[][] {
    const lines: string[][] = [[]];
    for (const character of characters) {
      if (character === '=') lines.push(['='], []);
      else if (signs.includes(character)) lines.push([character]);
      else lines.at(-1)!.push(character);
    }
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

  /** Sets the rows below each other. They are counted from 1. */
  private writeLines(): void {
    const { topicContainer, places, initialSplitLines: lines } = this;
    const container = topicContainer!;
    container.width = Math.max(STEP, ...lines.map(widthOf));
    for (const [i, line] of lines.entries())
      container.addChild(
        line[0] === '='
          ? this.makeEqualLine(container.width, lines.slice(0, i))
          : this.writeLine(line, i + 1),
      );
    const heading = places && !this.isTall ? HEADING : 0;
    fitSheet(this, LARGEST, heading);
    if (!places) return;
    const digits = lines.map((line) => line.filter((sign) => /[\d?]/.test(sign)).length);
    const names = PLACES.slice(0, Math.max(...digits)).map((name) => (heading ? name : ''));
    layStrips(places, this.place_prefab!, container, container.height / 2 + heading, names);
  }

  protected writeLine(line: readonly string[], row: number): Node {
    const { factory, isChain } = this;
    return isChain ? factory.createSimpleLine3(line, row) : factory.createSimpleLine4(line, row);
  }

  protected makeEqualLine(width: number, _above: readonly (readonly string[])[]): Node {
    const line = this.pbEqualLine.instantiate();
    line.getChildByName('splitLine-001')!.width = width;
    return line;
  }
}
