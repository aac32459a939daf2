import { ref } from '#engine';
import { TopicView43 } from '#script/question/views/written/rows/TopicView43';
import { Question } from '../pieces/level/frame.tsx';
import { TextRows } from '../pieces/question/formula.tsx';

export default (
  <Question name="TopicView_43" height={200}>
    <TopicView43 topicContainer={ref('topicContainer')} />
    <TextRows />
  </Question>
);
