import { ref } from '#engine';
import { TopicView45 } from '#script/question/views/written/rows/TopicView44';
import { Question } from '../pieces/level/frame.tsx';
import { TextRows } from '../pieces/question/formula.tsx';

export default (
  <Question name="TopicView_45" height={200}>
    <TopicView45 topicContainer={ref('topicContainer')} />
    <TextRows />
  </Question>
);
