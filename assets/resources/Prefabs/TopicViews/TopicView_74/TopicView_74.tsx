import { ref } from '#engine';
import { TopicView74 } from '#script/question/views/counting/formulas/TopicView74';
import { Question } from '../../pieces/level/frame.tsx';
import { Field } from '../../pieces/question/counting.tsx';
import { TextRows } from '../../pieces/question/formula.tsx';
import { things } from '../../pieces/question/things.tsx';

export default (
  <Question name="TopicView_74">
    {things}
    <TopicView74 containers={[ref('left'), ref('right')]} topicContainer={ref('topicContainer')} />
    <Field name="left" />
    <Field name="right" />
    <TextRows />
  </Question>
);
