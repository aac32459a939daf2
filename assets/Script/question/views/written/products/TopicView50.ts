import type { Node } from '#engine';
import { STEP } from '../../../frame/formula/FormulaFactoryVertical.ts';
import { TopicViewVerticalMultiNumber } from '../../basic/columns/TopicViewVerticalMultiNumber.ts';

/** A product in columns; its rows are filled one after the other, each from the right. */
export class TopicView50 extends TopicViewVerticalMultiNumber {
  protected override get first() {
    return 'smallest' as const;
  }

  override splitByLine(characters: readonly string[]): string[][] {
    return this.splitRows(characters, '*');
  }

  protected override writeLine(line: readonly string[], row: number): Node {
    return this.factory.createSimpleLine2(
      line.filter((sign) => sign !== '*'),
      row,
    );
  }

  /** The sign stands at the line's left end, before the row above it. */
  protected override makeEqualLine(width: number, above: readonly (readonly string[])[]): Node {
    const line = super.makeEqualLine(width, above);
    const sign = line.getChildByName('symbolContainer')!;
    sign.x = (STEP - width) / 2;
    if (above.flat().includes('*')) sign.addChild(this.factory.createSimpleNode('*'));
    return line;
  }
}
