import { ref } from '#engine';
import { TopicView81 } from '#script/question/views/counting/rows/TopicView81';
import { Question } from '../../pieces/level/frame.tsx';
import { TextRows } from '../../pieces/question/formula.tsx';

export default (
  <Question name="TopicView_81" height={200}>
    <TopicView81 topicContainer={ref('topicContainer')} />
    <TextRows />
  </Question>
);
