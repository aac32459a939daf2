import { ref } from '#engine';
import { Type_36 } from '#script/question/views/basic/arrays/Type_36';
import { Question, Row, rowCells, Stack } from '../pieces/frame.tsx';

export default (
  <Question name="Type_36">
    <Type_36
      currentTopic_node={ref('Stack/currentTopic')}
      performView_node={ref('Stack/currentTopic_perform')}
      {...rowCells}
    />
    <Stack>
      <Row />
      <Row name="currentTopic_perform" />
    </Stack>
  </Question>
);
