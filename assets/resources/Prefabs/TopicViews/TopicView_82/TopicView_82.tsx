import { ref } from '#engine';
import { Abacus } from '#script/question/views/counting/abacus/Abacus';
import { TopicView82 } from '#script/question/views/counting/abacus/TopicView82';
import { BlankCell } from '../../pieces/cells.tsx';
import { AbacusFrame } from '../../pieces/countingFrame.tsx';
import { Question } from '../../pieces/frame.tsx';

export default (
  <Question name="TopicView_82" height={560}>
    <TopicView82 abacus={ref('Abacus', Abacus)} answerBox={ref('AnswerBox')} />
    <AbacusFrame x={-96} />
    <BlankCell name="AnswerBox" width={168} x={230} />
  </Question>
);
