import { ref } from '#engine';
import { TopicView47 } from '#script/question/views/written/rows/TopicView47';
import { Question } from '../pieces/level/frame.tsx';
import { TextRows } from '../pieces/question/formula.tsx';

export default (
  <Question name="TopicView_47" height={200}>
    <TopicView47 topicContainer={ref('topicContainer')} />
    <TextRows />
  </Question>
);
