import { ref } from '#engine';
import { TopicView86 } from '#script/question/views/counting/formulas/TopicView86';
import { Question } from '../../pieces/level/frame.tsx';
import { TextRows } from '../../pieces/question/formula.tsx';

export default (
  <Question name="TopicView_86">
    <TopicView86 topicContainer={ref('topicContainer')} />
    <TextRows />
  </Question>
);
