import { ref } from '#engine';
import { TopicView77 } from '#script/question/views/counting/cards/TopicView77';
import { Question } from '../../pieces/level/frame.tsx';
import {
  cardGap,
  DragTray,
  dragButtons,
  EquationRow,
  numberCard,
  numberEquation,
} from '../../pieces/question/cards.tsx';

export default (
  <Question name="TopicView_77">
    <TopicView77
      {...numberEquation}
      {...dragButtons}
      optionPfb={numberCard}
      gapPfb={cardGap}
      answerNodes={ref('Tray/answerNodes')}
    />
    <EquationRow spacing={18} />
    <DragTray>
      <node name="answerNodes" />
    </DragTray>
  </Question>
);
