import { ref } from '#engine';
import { TopicView49 } from '#script/question/views/written/rows/TopicView49';
import { TextRows } from '../pieces/formula.tsx';
import { Question } from '../pieces/frame.tsx';

export default (
  <Question name="TopicView_49" height={200}>
    <TopicView49 topicContainer={ref('topicContainer')} />
    <TextRows />
  </Question>
);
