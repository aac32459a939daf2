import { ref } from '#engine';
import { Type_34 } from '#script/question/views/basic/arrays/Type_34';
import { Question, Row, rowCells, Stack } from '../pieces/frame.tsx';

export default (
  <Question name="Type_34">
    <Type_34 currentTopic_node={ref('Stack/currentTopic')} {...rowCells} />
    <Stack>
      <Row />
    </Stack>
  </Question>
);
