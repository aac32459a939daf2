import { ref } from '#engine';
import { TopicView52 } from '#script/question/views/written/division/TopicView52';
import { PlaceRows, placeStrip } from '../../pieces/formula.tsx';
import { Question } from '../../pieces/frame.tsx';

export default (
  <Question name="TopicView_52" height={500}>
    <TopicView52 topicContainer={ref('topicContainer')} places={ref('places')} place_prefab={placeStrip} />
    <PlaceRows />
  </Question>
);
