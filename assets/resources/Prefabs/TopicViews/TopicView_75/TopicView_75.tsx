import { ref } from '#engine';
import { TopicView75 } from '#script/question/views/counting/cards/TopicView75';
import { Question } from '../../pieces/level/frame.tsx';
import { EquationRow, pictureChoice, pictureEquation } from '../../pieces/question/cards.tsx';
import { ChoiceTray } from '../../pieces/question/choices.tsx';
import { things } from '../../pieces/question/things.tsx';

export default (
  <Question name="TopicView_75">
    {things}
    <TopicView75 {...pictureEquation} optionPfb={pictureChoice} optionContainer={ref('Tray/options')} />
    <EquationRow />
    <ChoiceTray spacing={76} />
  </Question>
);
