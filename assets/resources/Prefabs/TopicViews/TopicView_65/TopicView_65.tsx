import { Label, ref } from '#engine';
import { DashFrame } from '#script/data/tools/DashFrame';
import { TopicView65 } from '#script/question/views/choosing/TopicView65';
import { Question } from '../../pieces/level/frame.tsx';
import { SignCell } from '../../pieces/question/cells.tsx';
import { ChoiceTray, formulaCard } from '../../pieces/question/choices.tsx';
import { things } from '../../pieces/question/things.tsx';

function Box({ name, x }: { name: string; x: number }) {
  return (
    <node name={name} width={164} height={210} x={x}>
      <DashFrame strokeColor="#e3cfa6" lineWidth={5} cornerRadius={28} segmentLen={12} />
    </node>
  );
}

export default (
  <Question name="TopicView_65" height={210}>
    <TopicView65
      operand1={ref('operand1')}
      operand2={ref('operand2')}
      result={ref('result')}
      operator={ref('operator/label', Label)}
      optionPfb={formulaCard}
      optionContainer={ref('Tray/options')}
    />
    {things}
    <Box name="operand1" x={-234} />
    <SignCell name="operator" size={84} x={-117} />
    <Box name="operand2" x={0} />
    <SignCell text="=" size={84} x={117} />
    <Box name="result" x={234} />
    <ChoiceTray height={220} />
  </Question>
);
