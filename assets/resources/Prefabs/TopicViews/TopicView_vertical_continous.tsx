import { ref } from '#engine';
import { TopicViewVerticalMultiNumber } from '#script/question/views/basic/columns/TopicViewVerticalMultiNumber';
import { equalLine } from '../pieces/formula.tsx';
import { Question } from '../pieces/frame.tsx';

export default (
  <Question name="TopicView_vertical_continous" height={680}>
    <TopicViewVerticalMultiNumber topicContainer={ref('topicContainer')} pbEqualLine={equalLine} isChain />
    <layout name="topicContainer" type="column" resize="container" spacingY={8} />
  </Question>
);
