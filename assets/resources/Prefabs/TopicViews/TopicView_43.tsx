import { ref } from '#engine';
import { TopicView43 } from '#script/question/views/written/rows/TopicView43';
import { TextRows } from '../pieces/formula.tsx';
import { Question } from '../pieces/frame.tsx';

export default (
  <Question name="TopicView_43" height={200}>
    <TopicView43 topicContainer={ref('topicContainer')} />
    <TextRows />
  </Question>
);
