import { TopicViewVerticalMultiNumber } from '#script/question/views/basic/columns/TopicViewVerticalMultiNumber';
import { Question } from '../pieces/level/frame.tsx';
import { equalLine, PlaceRows, placeRows } from '../pieces/question/formula.tsx';

export default (
  <Question name="TopicView_vertical_multiNumber" height={540}>
    <TopicViewVerticalMultiNumber pbEqualLine={equalLine} {...placeRows} />
    <PlaceRows />
  </Question>
);
