import { ref } from '#engine';
import { TopicView44 } from '#script/question/views/written/rows/TopicView44';
import { Question } from '../pieces/level/frame.tsx';
import { TextRows } from '../pieces/question/formula.tsx';

export default (
  <Question name="TopicView_44" height={200}>
    <TopicView44 topicContainer={ref('topicContainer')} />
    <TextRows />
  </Question>
);
