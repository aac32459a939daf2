import { Layout, type Node, type Prefab } from '#engine';
import type { FormulaFactoryVerticalDivision } from '../../../frame/formula/FormulaFactoryVerticalDivision.ts';
import type { DivisionPlace } from '../../../frame/formula/longDivision.ts';
import { seatBoxes } from '../../../frame/formula/seatBoxes.ts';
import { fitSheet, layStrips } from '../../../frame/formula/sheet.ts';
import { TopicViewBase } from '../../../frame/TopicViewBase.ts';
import type { TopicBaseData } from '../../../frame/viewData.ts';

type Row = readonly DivisionPlace[];

/** Base of the divisions that are written with a bracket. */
export abstract class DivisionView extends TopicViewBase {
  /** Holds the strips behind the dividend's places. */
  places!: Node;
  place_prefab!: Prefab;

  dividend = 0;
  divisor = 1;
  quotient = 0;
  factory!: FormulaFactoryVerticalDivision;

  /** The question begins with "45/7=". */
  override initData(data: TopicBaseData): void {
    super.initData(data);
    const [, dividend, divisor] = /^(\d+)\/(\d+)=/.exec(data.nativeString) ?? [];
    this.dividend = Number(dividend);
    this.divisor = Number(divisor);
    if (!(this.divisor > 0)) throw new Error(`no division: ${data.nativeString}`);
    this.quotient = Math.floor(this.dividend / this.divisor);
  }

  /** Every second row of the working, from the first on, is taken away from what stands above it. */
  protected write(quotient: Row, divisor: Row, working: readonly Row[]): void {
    const { factory } = this;
    const dividend = [...`${this.dividend}`];
    factory.createSimpleLine(signs(quotient), 1);
    factory.createDividendAndDivisorLine(dividend, signs(divisor), 2);
    const bracket = factory.lines.at(-1)!;
    working.forEach((row, i) => {
      factory.createSimpleLine(signs(row), i + 3);
      if (i % 2 === 0) factory.createSplitLine();
    });
    const container = this.topicContainer!;
    for (const line of factory.lines) container.addChild(line);
    bracket.getComponent(Layout)!.updateLayout();
    container.width = bracket.width;
    fitSheet(this, 1);
    const top = bracket.y + bracket.height / 2;
    layStrips(
      this.places,
      this.place_prefab,
      container,
      top,
      dividend.map(() => ''),
    );

    const blanks = [quotient, divisor, ...working].flat().filter(({ isBlank }) => isBlank);
    factory.answerBoxArr.forEach((box, i) => {
      box.weight = blanks[i]!.order;
    });
    const inOrder = blanks.sort((a, b) => a.order - b.order);
    seatBoxes(
      this,
      factory.fillOrder('smallest'),
      inOrder.map(({ digit }) => digit),
    );
  }
}

const signs = (row: Row) => row.map(({ digit, isBlank }) => (isBlank ? '?' : digit));
