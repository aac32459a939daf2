import { Layout, Prefab } from '#engine';
import { CalculateFactory, EnumElementType } from '#script/question/frame/formula/CalculateFactory';
import { FormulaCircle } from '#script/question/frame/formula/FormulaCircle';
import { formulaElement } from '#script/question/frame/formula/FormulaFactory';
import { FormulaVerticalFenshu } from '#script/question/frame/formula/FormulaVerticalFenshu';
import { FractionCell, PieCell } from '../../../assets/resources/Prefabs/pieces/cells.tsx';
import { written } from '../written.tsx';

const pie = new Prefab('Pie', <PieCell />);
const given = new Prefab('Given', <FractionCell top={3} below={4} />);

/** A fraction to read off a pie; below, one with a given number, and one that is all given. */
export default written('涂了颜色的是几分之几？', (container, view) => {
  const rows = [formulaElement('SimpleLine'), formulaElement('SimpleLine')];
  for (const row of rows) container.addChild(row);
  rows[0]!.height = 420;
  rows[1]!.height = 220;
  for (const row of rows) row.getComponent(Layout)!.spacingX = 60;
  rows[0]!.addChild(pie.instantiate()).getComponent(FormulaCircle)!.bindData(5, 8);
  for (const [i, pattern] of ['?/?', '?/8'].entries()) {
    const fraction = CalculateFactory.createElementComponent(
      EnumElementType.FenShuAnswerBox,
      FormulaVerticalFenshu,
    )!;
    rows[i]!.addChild(fraction.node);
    for (const box of fraction.bindData(pattern)) {
      box.setAnswer('5');
      box.setActive(box.activeOrder === 0);
      view.pushAnswerBox(box.node);
    }
  }
  rows[1]!.addChild(given.instantiate());
});
