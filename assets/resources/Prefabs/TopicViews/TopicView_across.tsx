import { ref } from '#engine';
import { TopicViewAcross } from '#script/question/views/basic/TopicViewAcross';
import { Question, rowCells } from '../pieces/level/frame.tsx';

export default (
  <Question name="TopicView_across" height={180}>
    <TopicViewAcross currentTopic_node={ref('currentTopic')} {...rowCells} />
    <node name="currentTopic" />
  </Question>
);
