import { Layout, ref } from '#engine';
import { DashFrame } from '#script/data/tools/DashFrame';
import { TopicView66 } from '#script/question/views/counting/scattered/TopicView66';
import { Question } from '../../pieces/level/frame.tsx';
import { BlankCell } from '../../pieces/question/cells.tsx';
import { Field } from '../../pieces/question/counting.tsx';
import { things } from '../../pieces/question/things.tsx';

export default (
  <Question name="TopicView_66">
    {things}
    <TopicView66
      itemsNode={ref('Field/items')}
      border={ref('Field/border')}
      answers={ref('Answers', Layout)}
      answerBoxes={[ref('Answers/AnswerBox')]}
    />
    <Field>
      <node name="border">
        <DashFrame strokeColor="#a9d57f" lineWidth={5} cornerRadius={30} segmentLen={12} />
      </node>
      <node name="items" />
    </Field>
    <layout name="Answers" type="grid" resize="container">
      <BlankCell name="AnswerBox" />
    </layout>
  </Question>
);
