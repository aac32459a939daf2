import { ref } from '#engine';
import { Abacus } from '#script/question/views/counting/abacus/Abacus';
import { TopicView84 } from '#script/question/views/counting/abacus/TopicView84';
import { OperandFrame } from '../../pieces/countingFrame.tsx';
import { Question, Row, rowCells, Stack } from '../../pieces/frame.tsx';

export default (
  <Question name="TopicView_84">
    <TopicView84
      formulaNode={ref('Stack/formula')}
      picture={ref('Stack/Abacus')}
      abacus={ref('Stack/Abacus', Abacus)}
      {...rowCells}
    />
    <Stack>
      <Row name="formula" />
      <OperandFrame />
    </Stack>
  </Question>
);
