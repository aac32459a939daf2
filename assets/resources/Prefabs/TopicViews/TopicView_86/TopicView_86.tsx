import { ref } from '#engine';
import { TopicView86 } from '#script/question/views/counting/formulas/TopicView86';
import { TextRows } from '../../pieces/formula.tsx';
import { Question } from '../../pieces/frame.tsx';

export default (
  <Question name="TopicView_86">
    <TopicView86 topicContainer={ref('topicContainer')} />
    <TextRows />
  </Question>
);
