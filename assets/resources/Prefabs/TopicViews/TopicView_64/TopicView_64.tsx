import { ref } from '#engine';
import { TopicView64 } from '#script/question/views/choosing/TopicView64';
import { Question } from '../../pieces/level/frame.tsx';
import { numeralCard } from '../../pieces/question/choices.tsx';

export default (
  <Question name="TopicView_64" height={500}>
    <TopicView64 optionPfb={numeralCard} optionContainer={ref('options')} />
    <layout name="options" type="grid" perLine={2} resize="container" spacingX={40} spacingY={40} />
  </Question>
);
