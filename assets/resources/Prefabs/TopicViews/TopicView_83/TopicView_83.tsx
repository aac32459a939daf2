import { Label, ref } from '#engine';
import { Abacus } from '#script/question/views/counting/abacus/Abacus';
import { TopicView83 } from '#script/question/views/counting/abacus/TopicView83';
import { Question } from '../../pieces/level/frame.tsx';
import { BlankCell, INK } from '../../pieces/question/cells.tsx';
import { AbacusFrame } from '../../pieces/question/countingFrame.tsx';

const sides = ['left', 'right'];
const X = 165;

export default (
  <Question name="TopicView_83" height={560}>
    <TopicView83
      abacuses={sides.map((side) => ref(`${side}/Abacus`, Abacus))}
      compareNums={sides.map((side) => ref(`${side}/num`, Label))}
      answerBox={ref('AnswerBox')}
    />
    {sides.map((side, i) => (
      <node name={side} x={i ? X : -X}>
        <label name="num" size={112} y={212} color={INK.given} />
        <AbacusFrame scale={0.7} y={-84} />
      </node>
    ))}
    <BlankCell name="AnswerBox" y={212} />
  </Question>
);
