import { ref } from '#engine';
import { TopicView51 } from '#script/question/views/written/products/TopicView51';
import { equalLine, PlaceRows, placeStrip } from '../pieces/formula.tsx';
import { Question } from '../pieces/frame.tsx';

export default (
  <Question name="TopicView_51" height={540}>
    <TopicView51
      topicContainer={ref('topicContainer')}
      pbEqualLine={equalLine}
      places={ref('places')}
      place_prefab={placeStrip}
    />
    <PlaceRows />
  </Question>
);
