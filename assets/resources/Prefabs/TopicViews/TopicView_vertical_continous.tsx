import { ref } from '#engine';
import { TopicViewVerticalMultiNumber } from '#script/question/views/basic/columns/TopicViewVerticalMultiNumber';
import { Question } from '../pieces/level/frame.tsx';
import { equalLine } from '../pieces/question/formula.tsx';

export default (
  <Question name="TopicView_vertical_continous" height={680}>
    <TopicViewVerticalMultiNumber topicContainer={ref('topicContainer')} pbEqualLine={equalLine} isChain />
    <layout name="topicContainer" type="column" resize="container" spacingY={8} />
  </Question>
);
