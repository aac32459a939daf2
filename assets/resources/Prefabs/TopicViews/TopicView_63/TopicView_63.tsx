import { ref } from '#engine';
import { TopicView63 } from '#script/question/views/choosing/TopicView63';
import { Question } from '../../pieces/level/frame.tsx';
import { groupCard } from '../../pieces/question/choices.tsx';
import { things } from '../../pieces/question/things.tsx';

export default (
  <Question name="TopicView_63" height={700}>
    <TopicView63 lines={ref('lines')} optionPfb={groupCard} optionContainer={ref('options')} />
    {things}
    <layout name="options" type="row" resize="container" spacingX={110} />
    <node name="lines" width={220} y={5} />
  </Question>
);
