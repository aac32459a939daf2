import { Layout, ref, Sprite } from '#engine';
import { TopicView73 } from '#script/question/views/counting/groups/TopicView73';
import { Question } from '../../pieces/level/frame.tsx';
import { BlankCell, INK } from '../../pieces/question/cells.tsx';
import { Field } from '../../pieces/question/counting.tsx';
import { things } from '../../pieces/question/things.tsx';

export default (
  <Question name="TopicView_73">
    {things}
    <TopicView73
      containers={[ref('Field/group_0'), ref('Field/group_1')]}
      lineNode={ref('Field/line')}
      sentence={ref('sentence', Layout)}
      itemSprite={ref('sentence/item', Sprite)}
      answerBoxNode={ref('sentence/AnswerBox')}
    />
    <Field>
      <node name="group_0" />
      <node name="group_1" />
      <sprite name="line" picture="Texture/art/rule-soft" angle={90} height={8} />
    </Field>
    <layout name="sentence" type="row" resize="container" spacingX={18} height={136}>
      <label text="有" size={60} color={INK.given} />
      <sprite name="item" width={96} height={96} />
      <label text="个？" size={60} color={INK.given} />
      <BlankCell name="AnswerBox" />
    </layout>
  </Question>
);
