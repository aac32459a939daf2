import { ref } from '#engine';
import { Type_35 } from '#script/question/views/basic/arrays/Type_35';
import { Question, Row, rowCells, Stack } from '../pieces/frame.tsx';

export default (
  <Question name="Type_35">
    <Type_35 currentTopic_node={ref('Stack/currentTopic')} {...rowCells} />
    <Stack>
      <Row />
    </Stack>
  </Question>
);
