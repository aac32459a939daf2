import { ref } from '#engine';
import { TopicViewVerticalMultiNumber } from '#script/question/views/basic/columns/TopicViewVerticalMultiNumber';
import { equalLine, PlaceRows, placeStrip } from '../pieces/formula.tsx';
import { Question } from '../pieces/frame.tsx';

export default (
  <Question name="TopicView_vertical_multiNumber" height={540}>
    <TopicViewVerticalMultiNumber
      topicContainer={ref('topicContainer')}
      pbEqualLine={equalLine}
      places={ref('places')}
      place_prefab={placeStrip}
    />
    <PlaceRows />
  </Question>
);
