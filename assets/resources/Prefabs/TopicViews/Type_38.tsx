import { ref } from '#engine';
import { Type_38 } from '#script/question/views/basic/arrays/Type_38';
import { Question, Row, rowCells, Stack } from '../pieces/frame.tsx';

export default (
  <Question name="Type_38">
    <Type_38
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
