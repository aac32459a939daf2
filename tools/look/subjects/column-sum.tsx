import { Prefab } from '#engine';
import { FormulaFactoryVertical } from '#script/question/frame/formula/FormulaFactoryVertical';
import { seatBoxes } from '#script/question/frame/formula/seatBoxes';
import { EqualLine } from '../../../assets/resources/Prefabs/pieces/formula.tsx';
import { type, written } from '../written.tsx';

const line = new Prefab('EqualLine', <EqualLine />);

export default written('从个位算起，把竖式填完整。', (container, view) => {
  const factory = new FormulaFactoryVertical();
  container.width = 300;
  container.addChild(factory.createSimpleLine4([...'35'], 1));
  container.addChild(factory.createSimpleLine4([...'+47'], 2));
  container.addChild(line.instantiate());
  container.addChild(factory.createSimpleLine4([...'??'], 4));
  seatBoxes(view, factory.fillOrder('largest'), ['2', '8']);
  type(view, '2');
  container.scale = 1.25;
});
