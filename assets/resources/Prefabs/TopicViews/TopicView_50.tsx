import { TopicView50 } from '#script/question/views/written/products/TopicView50';
import { equalLine, PlaceRows, placeRows } from '../pieces/formula.tsx';
import { Question } from '../pieces/frame.tsx';

export default (
  <Question name="TopicView_50" height={540}>
    <TopicView50 pbEqualLine={equalLine} {...placeRows} />
    <PlaceRows />
  </Question>
);
