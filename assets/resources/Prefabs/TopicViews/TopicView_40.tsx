import { TopicView40 } from '#script/question/views/written/division/TopicView40';
import { PlaceRows, placeRows } from '../pieces/formula.tsx';
import { Question } from '../pieces/frame.tsx';

export default (
  <Question name="TopicView_40" height={500}>
    <TopicView40 {...placeRows} />
    <PlaceRows />
  </Question>
);
