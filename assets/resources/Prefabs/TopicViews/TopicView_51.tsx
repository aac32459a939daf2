import { TopicView51 } from '#script/question/views/written/products/TopicView51';
import { equalLine, PlaceRows, placeRows } from '../pieces/formula.tsx';
import { Question } from '../pieces/frame.tsx';

export default (
  <Question name="TopicView_51" height={540}>
    <TopicView51 pbEqualLine={equalLine} {...placeRows} />
    <PlaceRows />
  </Question>
);
