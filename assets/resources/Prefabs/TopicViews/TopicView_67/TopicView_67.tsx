import { Layout, ref } from '#engine';
import { TopicView67 } from '#script/question/views/counting/scattered/TopicView67';
import { Question } from '../../pieces/level/frame.tsx';
import { AnswerBox } from '../../pieces/question/cells.tsx';
import { Field } from '../../pieces/question/counting.tsx';
import { things } from '../../pieces/question/things.tsx';

const rows = [0, 1, 2].map((i) => `row_${i}`);

export default (
  <Question name="TopicView_67">
    {things}
    <TopicView67
      itemsNode={ref('Field/items')}
      answers={ref('Answers', Layout)}
      answerBoxes={rows.map((row) => ref(`Answers/${row}/AnswerBox`))}
    />
    <Field>
      <node name="items" />
    </Field>
    <layout name="Answers" type="grid" resize="container" spacingX={24} spacingY={24}>
      {rows.map((row) => (
        <node name={row} width={192} height={136}>
          <sprite name="icon" width={64} height={64} x={-64} />
          <AnswerBox x={36} />
        </node>
      ))}
    </layout>
  </Question>
);
