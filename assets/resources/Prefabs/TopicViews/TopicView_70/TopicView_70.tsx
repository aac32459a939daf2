import { ref } from '#engine';
import { TopicView70 } from '#script/question/views/counting/formulas/TopicView70';
import { Question } from '../../pieces/level/frame.tsx';
import { TextRows } from '../../pieces/question/formula.tsx';

export default (
  <Question name="TopicView_70">
    <TopicView70 topicContainer={ref('topicContainer')} />
    <TextRows />
  </Question>
);
