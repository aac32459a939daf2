import { Prefab, ref } from '#engine';
import { TopicView120 } from '#script/question/views/boards/football/TopicView120';
import { Pitch, pitchParts } from '../../pieces/scenes/football.tsx';

const fire = new Prefab('Fire', <figure name="Fire" source="Figures/fire" />);

export default (
  <Pitch
    name="TopicView_120"
    gap={30}
    view={<TopicView120 {...pitchParts} spFire={fire} fireContainer={ref('Content/Pitch/Line/Fire')} />}
    behind={<node name="Fire" />}
  />
);
