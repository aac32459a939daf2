import { Prefab } from '#engine';
import { FormulaFactoryVertical } from '#script/question/frame/formula/FormulaFactoryVertical';
import { seatBoxes } from '#script/question/frame/formula/seatBoxes';
import { EqualLine } from '../../../assets/resources/Prefabs/pieces/formula.tsx';
import { written } from '../written.tsx';

const line = new Prefab('EqualLine', <EqualLine />);

/** Each result is typed into one blank, as wide as its digits. */
export default written('一步一步算。', (container, view) => {
  const factory = new FormulaFactoryVertical();
  container.width = 500;
  for (const [i, row] of ['12.50', '+1.34', '=', '?.00', '-3.00', '=', '?.00'].entries())
    container.addChild(row === '=' ? line.instantiate() : factory.createSimpleLine3([...row], i + 1));
  seatBoxes(view, factory.fillOrder('smallest'), ['13.84', '10.8']);
  factory.widenBoxes();
  view.answerBoxArr[0]!.updateAnswer('13.84');
});
