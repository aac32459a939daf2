import { Align } from '#engine';
import { LoadingBar } from './loadingBar.tsx';

/**
 * What the first seconds show: the bean on its hill, and how far the game is. Only pictures: it is on screen before
 * the program is there.
 */
export function LaunchPicture() {
  return (
    <>
      <sprite name="Background" picture="Texture/backdrop/sky">
        <Align left={-2} right={-2} top={0} bottom={0} />
      </sprite>
      <sprite name="Sun" picture="Texture/launch/sun" scale={1.3}>
        <Align right={70} top={110} />
      </sprite>
      <sprite name="Cloud1" picture="Texture/launch/cloud-1">
        <Align left={40} top={200} />
      </sprite>
      <sprite name="Cloud2" picture="Texture/launch/cloud-2">
        <Align right={-30} top={360} />
      </sprite>
      <node name="Foot" width={768} height={700}>
        <Align bottom={0} centerX={0} />
        <sprite name="HillsFar" picture="Texture/launch/hills-far" y={160} />
        <sprite name="HillsNear" picture="Texture/launch/hills-near" y={60} />
        <sprite name="Bottom" picture="Texture/backdrop/ground" width={780} height={400} y={-250} />
        <figure name="spineNode" source="Figures/loading" animation="play" y={20} scale={1.5} />
        <LoadingBar width={520} track="Texture/launch/bar-track" fill="Texture/launch/bar-fill" y={-160} />
        <label name="Tips" size={40} color="#ffffff" outlineWidth={4} outlineColor="#3d9a2b" y={-235} />
      </node>
    </>
  );
}
