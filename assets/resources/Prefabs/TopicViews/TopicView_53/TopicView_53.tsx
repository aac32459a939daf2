import { ref } from '#engine';
import { FormulaCircle } from '#script/question/frame/formula/FormulaCircle';
import { TopicView53 } from '#script/question/views/written/fractions/TopicView53';
import { Question } from '../../pieces/level/frame.tsx';
import { INK, PieCell } from '../../pieces/question/cells.tsx';

export default (
  <Question name="TopicView_53" height={500}>
    <TopicView53 circle={ref('Pie', FormulaCircle)} fenshu={ref('fenshu')} />
    <label text="用分数表示涂色部分" size={42} color={INK.given} y={222} />
    <PieCell x={-112} y={-40} />
    <node name="fenshu" x={220} y={-40} scale={1.2} />
  </Question>
);
