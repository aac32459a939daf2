import { LoadingBar } from './loadingBar.tsx';
import { Meadow } from './scenes/meadow.tsx';

/**
 * What the first seconds show: the bean on its hill, and how far the game is. Only pictures: it is on screen before
 * the program is there.
 */
export function LaunchPicture() {
  return (
    <Meadow>
      <figure name="spineNode" source="Figures/loading" animation="play" y={20} scale={1.5} />
      <LoadingBar width={520} track="Texture/launch/bar-track" fill="Texture/launch/bar-fill" y={-160} />
      <label
        name="Tips"
        text="资源加载中"
        size={40}
        color="#ffffff"
        outlineWidth={4}
        outlineColor="#3d9a2b"
        y={-235}
      />
    </Meadow>
  );
}
