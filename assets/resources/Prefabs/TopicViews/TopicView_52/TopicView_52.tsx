import { TopicView52 } from '#script/question/views/written/division/TopicView52';
import { PlaceRows, placeRows } from '../../pieces/formula.tsx';
import { Question } from '../../pieces/frame.tsx';

export default (
  <Question name="TopicView_52" height={500}>
    <TopicView52 {...placeRows} />
    <PlaceRows />
  </Question>
);
