import { ref } from '#engine';
import { TopicView76 } from '#script/question/views/counting/cards/TopicView76';
import { Question } from '../../pieces/level/frame.tsx';
import {
  cardGap,
  DragTray,
  dragButtons,
  EquationRow,
  pictureCard,
  pictureEquation,
} from '../../pieces/question/cards.tsx';
import { things } from '../../pieces/question/things.tsx';

export default (
  <Question name="TopicView_76">
    {things}
    <TopicView76
      {...pictureEquation}
      {...dragButtons}
      optionPfb={pictureCard}
      gapPfb={cardGap}
      answerNodes={ref('Tray/answerNodes')}
    />
    <EquationRow />
    <DragTray>
      <node name="answerNodes" />
    </DragTray>
  </Question>
);
