import { ref } from '#engine';
import { TopicView50 } from '#script/question/views/written/products/TopicView50';
import { equalLine, PlaceRows, placeStrip } from '../pieces/formula.tsx';
import { Question } from '../pieces/frame.tsx';

export default (
  <Question name="TopicView_50" height={540}>
    <TopicView50
      topicContainer={ref('topicContainer')}
      pbEqualLine={equalLine}
      places={ref('places')}
      place_prefab={placeStrip}
    />
    <PlaceRows />
  </Question>
);
