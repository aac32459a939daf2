import { ref } from '#engine';
import { TopicView74 } from '#script/question/views/counting/formulas/TopicView74';
import { Field } from '../../pieces/counting.tsx';
import { TextRows } from '../../pieces/formula.tsx';
import { Question } from '../../pieces/frame.tsx';
import { things } from '../../pieces/things.tsx';

export default (
  <Question name="TopicView_74">
    {things}
    <TopicView74 containers={[ref('left'), ref('right')]} topicContainer={ref('topicContainer')} />
    <Field name="left" />
    <Field name="right" />
    <TextRows />
  </Question>
);
