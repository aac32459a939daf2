import { ref } from '#engine';
import { TopicView57 } from '#script/question/views/written/fractions/TopicView57';
import { Question } from '../../pieces/level/frame.tsx';

export default (
  <Question name="TopicView_57" height={260}>
    <TopicView57 topicContainer={ref('topicContainer')} />
    <layout name="topicContainer" type="row" resize="container" spacingX={16} height={200} />
  </Question>
);
