import { ref } from '#engine';
import { Type_31 } from '#script/question/views/basic/arrays/Type_31';
import { Question, Row, rowCells, Stack } from '../pieces/frame.tsx';

export default (
  <Question name="Type_31">
    <Type_31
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
