import { TopicView51 } from '#script/question/views/written/products/TopicView51';
import { Question } from '../pieces/level/frame.tsx';
import { equalLine, PlaceRows, placeRows } from '../pieces/question/formula.tsx';

export default (
  <Question name="TopicView_51" height={540}>
    <TopicView51 pbEqualLine={equalLine} {...placeRows} />
    <PlaceRows />
  </Question>
);
