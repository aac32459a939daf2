import { ref } from '#engine';
import { TopicView75 } from '#script/question/views/counting/cards/TopicView75';
import { EquationRow, pictureChoice, pictureEquation } from '../../pieces/cards.tsx';
import { ChoiceTray } from '../../pieces/choices.tsx';
import { Question } from '../../pieces/frame.tsx';
import { things } from '../../pieces/things.tsx';

export default (
  <Question name="TopicView_75">
    {things}
    <TopicView75 {...pictureEquation} optionPfb={pictureChoice} optionContainer={ref('Tray/options')} />
    <EquationRow />
    <ChoiceTray spacing={76} />
  </Question>
);
