import { ref } from '#engine';
import { TopicView49 } from '#script/question/views/written/rows/TopicView49';
import { Question } from '../pieces/level/frame.tsx';
import { TextRows } from '../pieces/question/formula.tsx';

export default (
  <Question name="TopicView_49" height={200}>
    <TopicView49 topicContainer={ref('topicContainer')} />
    <TextRows />
  </Question>
);
