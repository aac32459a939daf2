import { TopicView52 } from '#script/question/views/written/division/TopicView52';
import { Question } from '../../pieces/level/frame.tsx';
import { PlaceRows, placeRows } from '../../pieces/question/formula.tsx';

export default (
  <Question name="TopicView_52" height={500}>
    <TopicView52 {...placeRows} />
    <PlaceRows />
  </Question>
);
