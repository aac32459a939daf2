import { Figure, ref } from '#engine';
import { TopicView100 } from '#script/question/views/farm/fields/TopicView100';
import { Farm, farmParts, Scarecrow } from '../../pieces/scenes/farm.tsx';

export default (
  <Farm
    name="TopicView_100"
    tray={286}
    view={<TopicView100 {...farmParts('bags')} scarecrowSp={ref('Content/Scarecrow', Figure)} />}
    row={<layout name="Row" type="row" resize="container" y={-4} />}
  >
    <Scarecrow />
  </Farm>
);
