import { ref } from '#engine';
import { TopicView47 } from '#script/question/views/written/rows/TopicView47';
import { TextRows } from '../pieces/formula.tsx';
import { Question } from '../pieces/frame.tsx';

export default (
  <Question name="TopicView_47" height={200}>
    <TopicView47 topicContainer={ref('topicContainer')} />
    <TextRows />
  </Question>
);
