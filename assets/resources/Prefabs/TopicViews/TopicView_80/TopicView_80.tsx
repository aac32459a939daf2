import { ref } from '#engine';
import { FormulaElementAnswerBox } from '#script/question/frame/formula/FormulaElementAnswerBox';
import { TopicView80 } from '#script/question/views/counting/steps/TopicView80';
import { Question } from '../../pieces/level/frame.tsx';
import { AnswerBox, SignCell } from '../../pieces/question/cells.tsx';
import { Line } from '../../pieces/question/circles.tsx';
import { Sum, sumLabels } from '../../pieces/question/steps.tsx';

const TOP = 100;
const places = [-256, -178, -100, -22, 56];
const between = (places[0]! + places[2]!) / 2;

export default (
  <Question name="TopicView_80" height={340}>
    <TopicView80
      lblConstArray={sumLabels(5)}
      answerBoxArray={['FirstStep', 'Result'].map((name) => ref(name, FormulaElementAnswerBox))}
    />
    <Sum places={places} y={TOP} />
    <SignCell text="=" size={86} x={142} y={TOP} />
    <Line kind="gold" from={[places[0]!, TOP - 60]} to={[between, -50]} />
    <Line kind="gold" from={[places[2]!, TOP - 60]} to={[between, -50]} />
    <AnswerBox name="FirstStep" width={132} height={124} x={between} y={-100} />
    <AnswerBox name="Result" width={124} x={254} y={TOP} />
  </Question>
);
