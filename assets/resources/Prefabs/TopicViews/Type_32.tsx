import { ref } from '#engine';
import { Type_32 } from '#script/question/views/basic/arrays/Type_32';
import { Question, Row, rowCells, Stack } from '../pieces/frame.tsx';

export default (
  <Question name="Type_32">
    <Type_32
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
