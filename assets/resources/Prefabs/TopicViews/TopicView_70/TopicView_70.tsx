import { ref } from '#engine';
import { TopicView70 } from '#script/question/views/counting/formulas/TopicView70';
import { TextRows } from '../../pieces/formula.tsx';
import { Question } from '../../pieces/frame.tsx';

export default (
  <Question name="TopicView_70">
    <TopicView70 topicContainer={ref('topicContainer')} />
    <TextRows />
  </Question>
);
