import { TopicView50 } from '#script/question/views/written/products/TopicView50';
import { Question } from '../pieces/level/frame.tsx';
import { equalLine, PlaceRows, placeRows } from '../pieces/question/formula.tsx';

export default (
  <Question name="TopicView_50" height={540}>
    <TopicView50 pbEqualLine={equalLine} {...placeRows} />
    <PlaceRows />
  </Question>
);
