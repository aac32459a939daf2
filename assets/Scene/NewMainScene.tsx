import { Prefab } from '#engine';
import { HomeTab } from '#script/home/HomeTab';
import home from '../resources/Prefabs/Page/PageHomeNew.tsx';

/** The main scene, as long as it has no tabs: the road that the child climbs. */
export default (
  <node name="Canvas">
    <HomeTab page={new Prefab('Prefabs/Page/PageHomeNew', home)} />
  </node>
);
