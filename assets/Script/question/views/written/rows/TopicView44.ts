import { readOut } from '#curriculum/making/chinese';
import { Label, Node } from '#engine';
import type { FormulaFactoryHorizontal } from '../../../frame/formula/FormulaFactoryHorizontal.ts';
import { CONTENT_WIDTH } from '../../../frame/level/fitQuestion.ts';
import { TextView } from './TextView.ts';

/** A sentence with blanks. */
export class TopicView44 extends TextView {
  /** Of its rows before they are written as large as the sheet allows: rather two rows than small print. */
  protected readonly width: number = 460;

  override get story(): string {
    return readOut(this.nativeString);
  }

  protected override write(factory: FormulaFactoryHorizontal): void {
    const container = this.topicContainer!;
    container.width = this.width;
    const ruler = new Node('Ruler').addComponent(Label);
    const { strs, ...look } = factory.createMultiLine2(this.nativeString, ruler, container);
    for (const row of strs) factory.createSimpleLine(row, look);
  }
}

/** Two formulas with a comparison between them, in one row. */
export class TopicView45 extends TopicView44 {
  protected override readonly width = CONTENT_WIDTH;
}
