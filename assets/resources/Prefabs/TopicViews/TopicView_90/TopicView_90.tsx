import { Label, ref } from '#engine';
import { FormulaElementAnswerBox } from '#script/question/frame/formula/FormulaElementAnswerBox';
import { TopicView90 } from '#script/question/views/counting/steps/TopicView90';
import { Question } from '../../pieces/level/frame.tsx';
import { AnswerBox, SignCell } from '../../pieces/question/cells.tsx';
import { Line } from '../../pieces/question/circles.tsx';
import { Part, Sum, sumLabels } from '../../pieces/question/steps.tsx';

const Y = { top: 160, parts: -10, partial: -190 };
const places = [-180, -75, 30];
const parts = { left: -248, right: -70 };

export default (
  <Question name="TopicView_90" height={500}>
    <TopicView90
      lblConstArray={sumLabels(3)}
      lblLeft={ref('left/label', Label)}
      lblRight={ref('right/label', Label)}
      answerBoxArray={['Partial', 'Result'].map((name) => ref(name, FormulaElementAnswerBox))}
    />
    <Sum places={places} y={Y.top} />
    <SignCell text="=" size={86} x={124} y={Y.top} />
    {Object.entries(parts).map(([, x]) => (
      <Line from={[places[0]!, Y.top - 60]} to={[x, Y.parts]} />
    ))}
    <sprite picture="Texture/art/link" x={-20} y={Y.parts - 24} scaleX={-1} />
    <Part name="left" x={parts.left} y={Y.parts} />
    <Part name="right" isGold x={parts.right} y={Y.parts} />
    <AnswerBox name="Partial" width={136} height={112} x={-20} y={Y.partial} />
    <AnswerBox name="Result" width={140} x={246} y={Y.top} />
  </Question>
);
