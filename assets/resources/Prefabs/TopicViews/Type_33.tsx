import { ref } from '#engine';
import { Type_33 } from '#script/question/views/basic/arrays/Type_33';
import { Question, Row, rowCells, Stack } from '../pieces/frame.tsx';

export default (
  <Question name="Type_33">
    <Type_33
      currentTopicTop_node={ref('Stack/currentTopic_top')}
      currentTopicBottom_node={ref('Stack/currentTopic_bottom')}
      performView_node={ref('Stack/PerformView')}
      {...rowCells}
    />
    <Stack>
      <node name="PerformView" />
      <Row name="currentTopic_top" />
      <Row name="currentTopic_bottom" />
    </Stack>
  </Question>
);
