import { ref } from '#engine';
import { Type_29 } from '#script/question/views/basic/arrays/Type_29';
import { Question, Row, rowCells, Stack } from '../pieces/frame.tsx';

export default (
  <Question name="Type_29">
    <Type_29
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
