import { ref } from '#engine';
import { TopicView77 } from '#script/question/views/counting/cards/TopicView77';
import {
  cardGap,
  DragTray,
  dragButtons,
  EquationRow,
  numberCard,
  numberEquation,
} from '../../pieces/cards.tsx';
import { Question } from '../../pieces/frame.tsx';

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
