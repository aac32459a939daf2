import { Label, Node } from '#engine';
import { formulaElement } from '../../../frame/formula/FormulaFactory.ts';
import { FormulaFactoryHorizontal } from '../../../frame/formula/FormulaFactoryHorizontal.ts';
import { seatBoxes } from '../../../frame/formula/seatBoxes.ts';
import { setRows } from '../../../frame/formula/sheet.ts';
import { TopicViewBase } from '../../../frame/TopicViewBase.ts';

/** A sentence with blanks, in rows as wide as the sheet. */
export class TopicView44 extends TopicViewBase {
  factory!: FormulaFactoryHorizontal;

  override updateTopicUI(): void {
    super.updateTopicUI();
    const factory = new FormulaFactoryHorizontal();
    this.factory = factory;
    const container = this.topicContainer!;
    container.width = this.node.width;
    const ruler = new Node('Ruler').addComponent(Label);
    const { strs, ...size } = factory.createMultiLine2(this.nativeString, ruler, container);
    const rows = strs.map((row) => {
      const line = formulaElement('SimpleLine');
      for (const token of row) line.addChild(factory.createSimpleNode(token, false, size));
      return line;
    });
    setRows(this, rows);
    seatBoxes(this, factory.answerBoxArr, this.topicAnswer.split(','));
  }
}

/** Two formulas with a comparison between them. */
export class TopicView45 extends TopicView44 {}
