import { Figure, ref } from '#engine';
import { TopicView102 } from '#script/question/views/farm/fields/TopicView102';
import { Farm, farmParts, Scarecrow } from '../../pieces/scenes/farm.tsx';

export default (
  <Farm
    name="TopicView_102"
    tray={338}
    view={<TopicView102 {...farmParts('tenBags')} scarecrowSp={ref('Content/Scarecrow', Figure)} />}
    row={
      <layout
        name="Row"
        type="grid"
        perLine={5}
        resize="container"
        spacingX={28}
        spacingY={4}
        useScale
        y={-8}
      />
    }
  >
    <Scarecrow />
  </Farm>
);
