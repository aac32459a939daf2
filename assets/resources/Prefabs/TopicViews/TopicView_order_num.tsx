import { Prefab, ref } from '#engine';
import { TopicViewOrderNum } from '#script/question/views/basic/numbers/TopicViewOrderNum';
import { Question } from '../pieces/level/frame.tsx';
import { BlankCell, INK } from '../pieces/question/cells.tsx';

const number = new Prefab(
  'Number',
  <layout name="Number" type="row" resize="container" height={136}>
    <label name="label" size={80} color={INK.given} />
  </layout>,
);
const blank = new Prefab('Blank', <BlankCell width={136} />);

export default (
  <Question name="TopicView_order_num" height={180}>
    <TopicViewOrderNum
      ExpressionNumber={number}
      ExpressionResult={blank}
      TopicContainer_node={ref('TopicContainer')}
    />
    <layout name="TopicContainer" type="row" resize="container" spacingX={14} />
  </Question>
);
