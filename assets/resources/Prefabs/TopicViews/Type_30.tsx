import { ref } from '#engine';
import { Type_30 } from '#script/question/views/basic/arrays/Type_30';
import { Question, Row, rowCells, Stack } from '../pieces/frame.tsx';

export default (
  <Question name="Type_30">
    <Type_30
      currentTopic_node={ref('Stack/currentTopic')}
      performView_node={ref('Stack/PerformView')}
      {...rowCells}
    />
    <Stack>
      <node name="PerformView" />
      <Row />
    </Stack>
  </Question>
);
