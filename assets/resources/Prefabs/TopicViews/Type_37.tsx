import { ref } from '#engine';
import { Type_37 } from '#script/question/views/basic/arrays/Type_37';
import { Question, Row, rowCells, Stack } from '../pieces/frame.tsx';

export default (
  <Question name="Type_37">
    <Type_37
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
