import { ref } from '#engine';
import { TopicView45 } from '#script/question/views/written/rows/TopicView44';
import { TextRows } from '../pieces/formula.tsx';
import { Question } from '../pieces/frame.tsx';

export default (
  <Question name="TopicView_45" height={200}>
    <TopicView45 topicContainer={ref('topicContainer')} />
    <TextRows />
  </Question>
);
