import { Label, ref } from '#engine';
import { FormulaElementFenShuLabel } from '#script/question/frame/formula/FormulaFenShuLabel';
import { TopicView55 } from '#script/question/views/written/fractions/TopicView55';
import { Question } from '../../pieces/level/frame.tsx';
import { FractionCell, INK } from '../../pieces/question/cells.tsx';

export default (
  <Question name="TopicView_55" height={460}>
    <TopicView55
      labelCount={ref('row/count', Label)}
      given={ref('row/Fraction', FormulaElementFenShuLabel)}
      fenshu={ref('fenshu')}
    />
    <layout name="row" type="row" resize="container" spacingX={16} height={160} y={146}>
      <label name="count" size={72} color={INK.given} />
      <FractionCell size={66} />
      <label text="是多少？" size={64} color={INK.given} />
    </layout>
    <node name="fenshu" y={-96} scale={1.3} />
  </Question>
);
