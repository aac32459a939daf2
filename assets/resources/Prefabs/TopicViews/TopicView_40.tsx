import { TopicView40 } from '#script/question/views/written/division/TopicView40';
import { Question } from '../pieces/level/frame.tsx';
import { PlaceRows, placeRows } from '../pieces/question/formula.tsx';

export default (
  <Question name="TopicView_40" height={500}>
    <TopicView40 {...placeRows} />
    <PlaceRows />
  </Question>
);
