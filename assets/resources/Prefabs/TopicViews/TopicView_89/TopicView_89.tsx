import { Label, ref } from '#engine';
import { FormulaElementAnswerBox } from '#script/question/frame/formula/FormulaElementAnswerBox';
import { TopicView89 } from '#script/question/views/counting/steps/TopicView89';
import { Question } from '../../pieces/level/frame.tsx';
import { AnswerBox, INK, SignCell } from '../../pieces/question/cells.tsx';
import { Line } from '../../pieces/question/circles.tsx';
import { Part, Sum, sumLabels } from '../../pieces/question/steps.tsx';
import { GoldPlate } from '../../pieces/question/tens.tsx';

const Y = { top: 156, parts: -14, ten: -174 };
const places = [-210, -112, -22];
const parts = [-112, 68];
const RESULT = 216;
const steps = [1, 2, 3];

export default (
  <Question name="TopicView_89" height={448}>
    <TopicView89
      lblConstArray={sumLabels(3)}
      answerBoxArray={steps.map((step) => ref(`AnswerBox_${step}`, FormulaElementAnswerBox))}
      lblAnswerArray={steps.map((step) => ref(`step_${step}/label`, Label))}
    />
    <Sum places={places} y={Y.top} />
    <SignCell text="=" size={86} x={84} y={Y.top} />
    {parts.map((x) => (
      <Line from={[places[2]!, Y.top - 60]} to={[x, Y.parts]} />
    ))}
    <sprite picture="Texture/art/link" x={-161} y={Y.parts - 24} />
    <GoldPlate text="10" x={-161} y={Y.ten} />
    {parts.map((x, i) => (
      <Part name={`step_${i + 1}`} isGold={i === 0} x={x} y={Y.parts} />
    ))}
    <node name="step_3" x={RESULT} y={Y.top}>
      <label name="label" size={96} color={INK.given} />
    </node>
    {parts.map((x, i) => (
      <AnswerBox isRound name={`AnswerBox_${i + 1}`} width={104} height={104} x={x} y={Y.parts} />
    ))}
    <AnswerBox name="AnswerBox_3" x={RESULT} y={Y.top} />
  </Question>
);
