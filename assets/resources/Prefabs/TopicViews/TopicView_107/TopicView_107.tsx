import { TopicView107 } from '#script/question/views/tree/TopicView107';
import { Climb, climbParts, signOption } from '../../pieces/scenes/climb.tsx';

export default (
  <Climb name="TopicView_107" view={<TopicView107 {...climbParts} pbSignOption={signOption} />} />
);
