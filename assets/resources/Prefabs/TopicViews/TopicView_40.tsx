import { ref } from '#engine';
import { TopicView40 } from '#script/question/views/written/division/TopicView40';
import { PlaceRows, placeStrip } from '../pieces/formula.tsx';
import { Question } from '../pieces/frame.tsx';

export default (
  <Question name="TopicView_40" height={500}>
    <TopicView40 topicContainer={ref('topicContainer')} places={ref('places')} place_prefab={placeStrip} />
    <PlaceRows />
  </Question>
);
