import { Align, Prefab, ref } from '#engine';
import { TopicViewVerticalMultiNumber } from '#script/question/views/basic/columns/TopicViewVerticalMultiNumber';
import { equalLine } from '../pieces/formula.tsx';
import { Question } from '../pieces/frame.tsx';

const place = new Prefab(
  'Place',
  <sprite name="Place" picture="Texture/art/strip" width={96}>
    <label name="label" size={34} color="#a5865f">
      <Align top={14} />
    </label>
  </sprite>,
);

export default (
  <Question name="TopicView_vertical_multiNumber" height={540}>
    <TopicViewVerticalMultiNumber
      topicContainer={ref('topicContainer')}
      pbEqualLine={equalLine}
      places={ref('places')}
      place_prefab={place}
    />
    <node name="places" />
    <layout name="topicContainer" type="column" resize="container" spacingY={8} paddingBottom={12} />
  </Question>
);
