import { FormulaFactoryVerticalDivision } from '#script/question/frame/formula/FormulaFactoryVerticalDivision';
import { seatBoxes } from '#script/question/frame/formula/seatBoxes';
import { type, written } from '../written.tsx';

export default written('从最高位除起，把竖式填完整。', (container, view) => {
  const factory = new FormulaFactoryVerticalDivision();
  container.width = 480;
  factory.createSimpleLine([...'???'], 1);
  factory.createDividendAndDivisorLine([...'798'], [...'6'], 2);
  for (const [i, row] of ['600', '???', '180', '18', '18', '0'].entries()) {
    factory.createSimpleLine([...row], i + 3);
    if (i % 2 === 0) factory.createSplitLine();
  }
  for (const line of factory.lines) container.addChild(line);
  seatBoxes(view, factory.fillOrder('largest'), [...'133198']);
  type(view, '1331');
});
