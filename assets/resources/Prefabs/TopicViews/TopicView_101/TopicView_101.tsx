import { Figure, ref } from '#engine';
import { TopicView101 } from '#script/question/views/farm/fields/TopicView101';
import { Farm, farmParts, Scarecrow } from '../../pieces/scenes/farm.tsx';

export default (
  <Farm
    name="TopicView_101"
    tray={286}
    view={<TopicView101 {...farmParts('bags')} scarecrowSp={ref('Content/Scarecrow', Figure)} />}
    row={<layout name="Row" type="row" resize="container" y={-4} />}
  >
    <Scarecrow />
  </Farm>
);
