import { ref } from '#engine';
import { TopicView81 } from '#script/question/views/counting/rows/TopicView81';
import { TextRows } from '../../pieces/formula.tsx';
import { Question } from '../../pieces/frame.tsx';

export default (
  <Question name="TopicView_81" height={200}>
    <TopicView81 topicContainer={ref('topicContainer')} />
    <TextRows />
  </Question>
);
