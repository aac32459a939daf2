import { TopicView99 } from '#script/question/views/farm/fields/TopicView99';
import { Farm, farmParts } from '../../pieces/scenes/farm.tsx';

export default (
  <Farm
    name="TopicView_99"
    tray={330}
    view={<TopicView99 {...farmParts('bottles')} />}
    row={<layout name="Row" type="row" resize="container" />}
  />
);
