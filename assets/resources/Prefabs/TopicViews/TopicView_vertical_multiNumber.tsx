import { TopicViewVerticalMultiNumber } from '#script/question/views/basic/columns/TopicViewVerticalMultiNumber';
import { equalLine, PlaceRows, placeRows } from '../pieces/formula.tsx';
import { Question } from '../pieces/frame.tsx';

export default (
  <Question name="TopicView_vertical_multiNumber" height={540}>
    <TopicViewVerticalMultiNumber pbEqualLine={equalLine} {...placeRows} />
    <PlaceRows />
  </Question>
);
