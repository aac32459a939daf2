import { ref } from '#engine';
import { FormulaElementAnswerBox } from '#script/question/frame/formula/FormulaElementAnswerBox';
import { FormulaElementFenShuLabel } from '#script/question/frame/formula/FormulaFenShuLabel';
import { TopicView56 } from '#script/question/views/written/fractions/TopicView56';
import { Question } from '../../pieces/level/frame.tsx';
import { BlankCell, FractionCell } from '../../pieces/question/cells.tsx';

export default (
  <Question name="TopicView_56" height={260}>
    <TopicView56
      labelFenShu1={ref('left', FormulaElementFenShuLabel)}
      labelFenShu2={ref('right', FormulaElementFenShuLabel)}
      answerBox={ref('answerBox', FormulaElementAnswerBox)}
    />
    <FractionCell name="left" size={100} x={-200} />
    <BlankCell name="answerBox">
      <FormulaElementAnswerBox />
    </BlankCell>
    <FractionCell name="right" size={100} x={200} />
  </Question>
);
