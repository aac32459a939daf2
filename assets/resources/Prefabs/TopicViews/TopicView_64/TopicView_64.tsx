import { ref } from '#engine';
import { TopicView64 } from '#script/question/views/choosing/TopicView64';
import { numeralCard } from '../../pieces/choices.tsx';
import { Question } from '../../pieces/frame.tsx';

export default (
  <Question name="TopicView_64" height={500}>
    <TopicView64 optionPfb={numeralCard} optionContainer={ref('options')} />
    <layout name="options" type="grid" perLine={2} resize="container" spacingX={40} spacingY={40} />
  </Question>
);
