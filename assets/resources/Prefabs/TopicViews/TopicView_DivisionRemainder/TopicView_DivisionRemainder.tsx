import { ref } from '#engine';
import { TopicViewDivisionAndRemainder } from '#script/question/views/basic/division/TopicViewDivisionAndRemainder';
import { Question } from '../../pieces/level/frame.tsx';

export default (
  <Question name="TopicView_DivisionRemainder" height={180}>
    <TopicViewDivisionAndRemainder topicContainer={ref('topicContainer')} />
    <layout name="topicContainer" type="row" resize="container" spacingX={4} />
  </Question>
);
