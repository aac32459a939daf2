import { ref } from '#engine';
import { Abacus } from '#script/question/views/counting/abacus/Abacus';
import { TopicView82 } from '#script/question/views/counting/abacus/TopicView82';
import { Question } from '../../pieces/level/frame.tsx';
import { BlankCell } from '../../pieces/question/cells.tsx';
import { AbacusFrame } from '../../pieces/question/countingFrame.tsx';

export default (
  <Question name="TopicView_82" height={560}>
    <TopicView82 abacus={ref('Abacus', Abacus)} answerBox={ref('AnswerBox')} />
    <AbacusFrame x={-96} />
    <BlankCell name="AnswerBox" width={168} x={230} />
  </Question>
);
