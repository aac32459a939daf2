import { Prefab, ref } from '#engine';
import { TopicView97 } from '#script/question/views/farm/fireworks/TopicView97';
import { Question, Row, rowCells } from '../../pieces/level/frame.tsx';
import { BlankCell } from '../../pieces/question/cells.tsx';

const blank = new Prefab(
  'FireworkBlank',
  <BlankCell
    width={168}
    rest="unselected"
    above={
      <sprite name="isRightFg" picture="Texture/art/badge-right" x={78} y={62} scale={1.4} active={false} />
    }
  />,
);

export default (
  <Question name="TopicView_97" height={180}>
    <TopicView97 topicContainer={ref('currentTopic')} {...rowCells} playerNumber_prefab={blank} />
    <Row />
  </Question>
);
