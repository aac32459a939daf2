import { ref } from '#engine';
import { TopicView44 } from '#script/question/views/written/rows/TopicView44';
import { TextRows } from '../pieces/formula.tsx';
import { Question } from '../pieces/frame.tsx';

export default (
  <Question name="TopicView_44" height={200}>
    <TopicView44 topicContainer={ref('topicContainer')} />
    <TextRows />
  </Question>
);
