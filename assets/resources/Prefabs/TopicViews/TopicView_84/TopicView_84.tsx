import { ref } from '#engine';
import { Abacus } from '#script/question/views/counting/abacus/Abacus';
import { TopicView84 } from '#script/question/views/counting/abacus/TopicView84';
import { Question, Row, rowCells, Stack } from '../../pieces/level/frame.tsx';
import { OperandFrame } from '../../pieces/question/countingFrame.tsx';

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
